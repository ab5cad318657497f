import { View } from 'react-native'
import { ScreenName, useAppNavigation } from '@/navigation'
import type { InfluencerEnrollment } from '@/types'
import { InfluencerCashBalance } from './cash'
import { InfluencerDashboard } from './dashboard'
import { CustomLinks } from './links'
import type { Member } from './parts'
import { InfluencerProfile } from './profile'
import { Social } from './social'
import { Terms } from './terms'
import type { Program } from './useInfluencerEnrollment'

type Props = Member & { enrollment: InfluencerEnrollment; program: Program }

// Neither fingers, screen readers nor keys get there; a browser needs `inert` for the keys.
const kOutOfReach = { 'aria-hidden': true, inert: true, style: { pointerEvents: 'none' } } as const

export function MemberSections({ enrollment, program, ...member }: Props) {
  const { push } = useAppNavigation()
  const { fetchEnrollment } = program
  const mustAcceptTerms = !enrollment.cashTermsOfUse
  const manageStorefront = () => push(ScreenName.InfluencerWebView, { onClose: () => fetchEnrollment(true) })

  return (
    <View>
      <View collapsable={false} {...(mustAcceptTerms && kOutOfReach)}>
        <CustomLinks {...member} enrollmentData={enrollment} />
        <Social {...member} enrollmentData={enrollment} fetchEnrollment={fetchEnrollment} />
        <InfluencerProfile enrollmentData={enrollment} onPressManageCTA={manageStorefront} />
        <InfluencerCashBalance {...member} payouts={program} />
        <InfluencerDashboard {...member} />
      </View>
      {mustAcceptTerms && <Terms {...member} fetchEnrollment={fetchEnrollment} />}
    </View>
  )
}

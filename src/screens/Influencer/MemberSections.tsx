import { StyleSheet, View } from 'react-native'
import { ScreenName, useAppNavigation } from '@/navigation'
import { hiddenUnless } from '@/platform/focus'
import type { Member } from '@/services/ambassador'
import { colors } from '@/theme'
import type { InfluencerEnrollment } from '@/types'
import { InfluencerCashBalance } from './cash'
import { InfluencerDashboard } from './dashboard'
import { CustomLinks } from './links'
import { InfluencerProfile } from './profile'
import { Social } from './social'
import { Terms } from './terms'
import type { Program } from './useInfluencerEnrollment'

type Props = { member: Member; enrollment: InfluencerEnrollment; program: Program }

/** Neither for fingers */
const kOutOfReach = { ...hiddenUnless(false), style: { pointerEvents: 'none' } } as const

export function MemberSections({ member, enrollment, program }: Props) {
  const { push } = useAppNavigation()
  const mustAcceptTerms = !enrollment.cashTermsOfUse
  const manageStorefront = () =>
    push(ScreenName.InfluencerWebView, { onClose: () => program.fetchEnrollment(true) })

  return (
    <>
      {mustAcceptTerms && <Terms program={program} />}
      <View collapsable={false} {...(mustAcceptTerms && kOutOfReach)}>
        <CustomLinks member={member} enrollmentData={enrollment} />
        <Social enrollmentData={enrollment} program={program} />
        <InfluencerProfile enrollmentData={enrollment} onPressManageCTA={manageStorefront} />
        <InfluencerCashBalance payouts={program} />
        <InfluencerDashboard member={member} earnings={program.earnings} />
        {mustAcceptTerms && <View style={[StyleSheet.absoluteFill, $memberSections.veil]} />}
      </View>
    </>
  )
}

const $memberSections = StyleSheet.create({
  veil: { opacity: 0.6, backgroundColor: colors.systemBackgroundPrimary },
})

import { LoadFailure, Text } from '@/components'
import { ModalName, showModal } from '@/navigation'
import type { Member } from '@/services/ambassador'
import { noop } from '@/utils/async'
import { $program, Heading, Section, SectionSpinner } from '../parts'
import { DashboardCashSection } from './DashboardCashSection'
import { DashboardRewardsSection } from './DashboardRewardsSection'
import type { Earnings } from './useInfluencerCommissions'

type Props = { member: Member; earnings: Earnings }

export function InfluencerDashboard({ member, earnings }: Props) {
  const { loading, cashCommissions, rewardPoints, hasFailed, fetchEarnings } = earnings
  const points = rewardPoints?.paid || rewardPoints?.pending ? rewardPoints : undefined

  const showCommissions = () => showModal(ModalName.CashCommissionHistory).catch(noop)
  const showPoints = () => showModal(ModalName.PointHistory, { userGid: member.customerId }).catch(noop)

  const renderFigures = () => {
    if (loading) return <SectionSpinner height={236} />
    return (
      <>
        {cashCommissions && (
          <DashboardCashSection
            commission={cashCommissions}
            cashOnly={!points}
            onViewHistory={showCommissions}
          />
        )}
        {points && <DashboardRewardsSection points={points} onViewHistory={showPoints} />}
        {hasFailed && <LoadFailure onRetry={fetchEarnings} style={$program.failure} />}
      </>
    )
  }
  return (
    <Section>
      {points && (
        <>
          <Heading tx="influencer.dashboard.title" />
          <Text secondary tx="influencer.dashboard.disclaimer" />
        </>
      )}
      {renderFigures()}
    </Section>
  )
}

import { LoadFailure, Text } from '@/components'
import { ModalName, showModal } from '@/navigation'
import { noop } from '@/utils/async'
import { useComponentDidMount } from '@/utils/hooks'
import { $program, Heading, type Member, Section, SectionSpinner } from '../parts'
import { DashboardCashSection } from './DashboardCashSection'
import { DashboardRewardsSection } from './DashboardRewardsSection'
import { useInfluencerCommissions } from './useInfluencerCommissions'

export function InfluencerDashboard(member: Member) {
  const { loading, cashCommissions, rewardPoints, fetchEarnings } = useInfluencerCommissions(member)
  useComponentDidMount(fetchEarnings)
  const allTime = rewardPoints?.allTime
  const points = allTime?.paid || allTime?.pending ? allTime : undefined

  const { customerId: userGid, shopifyToken } = member
  const showCommissions = () =>
    showModal(ModalName.CashCommissionHistory, { userGid, shopifyToken }).catch(noop)
  const showPoints = () => showModal(ModalName.PointHistory, { userGid }).catch(noop)

  const renderFigures = () => {
    if (loading) return <SectionSpinner height={236} />
    if (!cashCommissions) return <LoadFailure onRetry={fetchEarnings} style={$program.failure} />
    return (
      <>
        <DashboardCashSection
          commission={cashCommissions}
          cashOnly={!points}
          onViewHistory={showCommissions}
        />
        {points && <DashboardRewardsSection points={points} onViewHistory={showPoints} />}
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

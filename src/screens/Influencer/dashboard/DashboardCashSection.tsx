import { View } from 'react-native'
import { cashText } from '@/features/ambassador'
import type { CashCommissions } from '@/types'
import { $program, Heading, TextAction } from '../parts'
import { MetricItem } from './MetricItem'
import { $influencerDashboard } from './styles'

type Props = {
  commission: CashCommissions
  /** The member has no points: this part's heading is the whole section's. */
  cashOnly: boolean
  onViewHistory: () => void
}

export const DashboardCashSection = ({ commission, cashOnly, onViewHistory }: Props) => (
  <>
    <View style={[$program.row, $influencerDashboard.headingRow, !cashOnly && $influencerDashboard.spaced]}>
      <Heading type={cashOnly ? 'h3' : 'subtitle'} tx="influencer.dashboard.cashCommission" />
      <TextAction type="bodySm" tx="influencer.dashboard.viewHistory" onPress={onViewHistory} />
    </View>
    <View style={$influencerDashboard.figures}>
      <MetricItem
        amount={cashText(commission.paid)}
        subtitleTx="influencer.dashboard.allTime"
        tooltipTx="influencer.dashboard.tooltip.cashAllTime"
      />
      <MetricItem
        amount={cashText(commission.total)}
        subtitleTx="influencer.dashboard.earnedThisMonth"
        tooltipTx="influencer.dashboard.tooltip.cashThisMonth"
      />
    </View>
    <View style={$influencerDashboard.figures}>
      <MetricItem
        amount={cashText(commission.pending)}
        subtitleTx="influencer.dashboard.pendingPoints"
        tooltipTx="influencer.dashboard.tooltip.cashPending"
      />
    </View>
  </>
)

import { View } from 'react-native'
import { translate } from '@/i18n'
import type { RewardPoints } from '@/types'
import { $program, Heading, TextAction } from '../parts'
import { MetricItem } from './MetricItem'
import { $influencerDashboard } from './styles'

type Props = { points: RewardPoints; onViewHistory: () => void }

const pointsText = (amount: number) => translate('influencer.dashboard.points', { amount })

export const DashboardRewardsSection = ({ points, onViewHistory }: Props) => (
  <>
    <View style={[$program.row, $influencerDashboard.headingRow, $influencerDashboard.spaced]}>
      <Heading type="subtitle" tx="influencer.dashboard.rewards" />
      <TextAction type="bodySm" tx="influencer.dashboard.viewPointsHistory" onPress={onViewHistory} />
    </View>
    <View style={$influencerDashboard.figures}>
      <MetricItem
        amount={pointsText(points.paid)}
        subtitleTx="influencer.dashboard.allTime"
        tooltipTx="influencer.dashboard.tooltip.allTimePoints"
      />
      <MetricItem
        amount={pointsText(points.pending)}
        subtitleTx="influencer.dashboard.pendingPoints"
        tooltipTx="influencer.dashboard.tooltip.pendingPoints"
      />
    </View>
  </>
)

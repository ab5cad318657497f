import { View } from 'react-native'
import { Text } from '@/components'
import { useRewardsActivities } from '@/features/rewardsActivities'
import { TermsNote } from '@/features/rewardsProgram'
import { ActivityCard } from './ActivityCard'
import { $rewards } from './styles'

export function RewardsActivities() {
  const activities = useRewardsActivities()
  return (
    <View style={$rewards.section}>
      <Text type="subtitleSemiBold" accessibilityRole="header" tx="rewardsActivities.title" />
      <Text type="bodySm" tx="rewardsActivities.description" txOptions={{ discount: '$10', points: 500 }} />
      <View style={$rewards.cards}>
        {activities.map((activity) => (
          <ActivityCard key={activity.id} activity={activity} />
        ))}
      </View>
      <View>
        <Text type="caption" secondary tx="rewardsActivities.disclaimer.ln1" />
        <TermsNote to="/pages/kvo-rewards-program-terms" state={{ title: '' }} />
      </View>
    </View>
  )
}

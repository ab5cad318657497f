import { Image, View } from 'react-native'
import { Text } from '@/components/Text'
import { useAppSize } from '@/platform/appSize'
import { activitiesInfo } from './activitiesInfo'
import { $activityBox, $rewardsInfoActivities, $rewardsInformationContent } from './styles'
import { TermsNote } from './TermsNote'

export const RewardsInfoActivities = ({ onTermsPress }: { onTermsPress: () => void }) => (
  <View style={$rewardsInformationContent.section}>
    <Text
      type="subtitleSemiBold"
      center
      accessibilityRole="header"
      tx="rewardsInformation.activitiesTitle"
      style={$rewardsInformationContent.title}
    />
    <View style={$rewardsInfoActivities.grid}>
      {activitiesInfo.map((activity) => (
        <ActivityBox key={activity.description} {...activity} />
      ))}
    </View>
    <Text type="caption" secondary tx="rewardsInformation.legalText" />
    <TermsNote onPress={() => onTermsPress()} />
  </View>
)

function ActivityBox({ iconUrl, points, description, frequency }: (typeof activitiesInfo)[number]) {
  const { fontScale } = useAppSize()
  return (
    <View style={$activityBox.cell}>
      <View style={[$activityBox.box, { minHeight: 170 * fontScale, paddingTop: 32 * fontScale }]}>
        <Image source={iconUrl} resizeMode="contain" style={$activityBox.icon} />
        <Text type="bodyMedium" center text={points} />
        <Text type="bodySm" center text={description} />
        {frequency ? <Text type="bodySm" center secondary text={frequency} /> : null}
      </View>
    </View>
  )
}

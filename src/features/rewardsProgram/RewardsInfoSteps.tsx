import { Image, StyleSheet, View } from 'react-native'
import { Text } from '@/components/Text'
import { translate } from '@/i18n'
import { rewardsAssets } from '@/theme/generated/pictures'
import { $rewardsInformationContent, $steps } from './styles'

const kSteps = ['one', 'two', 'three'] as const

export const RewardsInfoSteps = () => (
  <View style={[$rewardsInformationContent.section, $rewardsInformationContent.separated, $steps.list]}>
    {kSteps.map((name, index) => (
      <Step
        key={name}
        step={index + 1}
        title={translate(`rewardsInformation.steps.${name}.title`)}
        description={translate(`rewardsInformation.steps.${name}.description`)}
      />
    ))}
  </View>
)

const Step = ({ step, title, description }: { step: number; title: string; description: string }) => (
  <View style={$steps.step}>
    <View style={$steps.badge}>
      <Image source={rewardsAssets.squareIcon} style={StyleSheet.absoluteFill} />
      <Text type="subtitleSemiBold" text={String(step)} style={$steps.number} />
    </View>
    <Text type="subtitleSemiBold" center accessibilityRole="header" text={title} />
    <Text center secondary text={description} style={$steps.description} />
  </View>
)

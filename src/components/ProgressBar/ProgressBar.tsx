/*
 * Draws a bar filled in proportion to the steps done and gives the same numbers to screen readers.
 */
import { StyleSheet, View } from 'react-native'
import { translate } from '@/i18n'
import { colors } from '@/theme/colors'

/**
 * The fill is `currentStep` as a share of `amountOfSteps`: step 3 of 4 gives 75%. The amount must
 * be above 0, since it is the divisor.
 */
type Props = { amountOfSteps: number; currentStep: number }

export const ProgressBar = ({ amountOfSteps, currentStep }: Props) => (
  <View
    accessibilityRole="progressbar"
    accessibilityLabel={translate('a11y.quiz.progress')}
    aria-valuemin={0}
    aria-valuemax={amountOfSteps}
    aria-valuenow={currentStep}
    style={$progressBar.track}
  >
    <View style={[$progressBar.fill, { width: `${(currentStep * 100) / amountOfSteps}%` }]} />
  </View>
)

export const $progressBar = StyleSheet.create({
  track: { width: '100%', height: 5, backgroundColor: colors.progressBarBackgroundInactive },
  fill: { height: '100%', backgroundColor: colors.progressBarBackgroundActive },
})

import { View } from 'react-native'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { ScreenName, useAppNavigation } from '@/navigation'
import { selectQuizReward } from '@/store/loyalty'
import { selectHasPreferences, selectIsLoggedIn } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import { utilityStyles } from '@/theme/layout'
import { QuizEndScreenCode } from '@/types'
import { $homeScreen } from '../styles'

export function QuizBanner() {
  const hasPreferences = useAppSelector(selectHasPreferences)
  // A guest earns them by joining.
  const earnsPoints = useAppSelector((state) => !selectIsLoggedIn(state) || Boolean(selectQuizReward(state)))
  const { push } = useAppNavigation()
  const invitation = earnsPoints
    ? 'shoppingPreferences.takeForPoints'
    : 'shoppingPreferences.personalizeYourShopping'
  return (
    <View style={$homeScreen.quizBanner}>
      <Text
        type="bodySm"
        allowFontScaling={false}
        tx={hasPreferences ? 'shoppingPreferences.stylesBasedOnPreferences' : invitation}
        style={utilityStyles.flex}
      />
      <Touchable
        hitSlop="auto"
        onPress={() => push(ScreenName.Quiz, { quizEndScreenCode: QuizEndScreenCode.DISCOVER })}
      >
        <Text
          type="bodySmMedium"
          allowFontScaling={false}
          tx={hasPreferences ? 'shoppingPreferences.retakeQuiz' : 'shoppingPreferences.startQuiz'}
        />
      </Touchable>
    </View>
  )
}

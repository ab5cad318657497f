import { View } from 'react-native'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { ScreenName, useAppNavigation } from '@/navigation'
import { selectHasPreferences } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import { utilityStyles } from '@/theme/layout'
import { QuizEndScreenCode } from '@/types'
import { $homeScreen } from '../styles'

export function QuizBanner() {
  const hasPreferences = useAppSelector(selectHasPreferences)
  const { push } = useAppNavigation()
  return (
    <View style={$homeScreen.quizBanner}>
      <Text
        type="bodySm"
        allowFontScaling={false}
        tx={
          hasPreferences
            ? 'shoppingPreferences.stylesBasedOnPreferences'
            : 'shoppingPreferences.takeForPoints'
        }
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

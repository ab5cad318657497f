import { View } from 'react-native'
import { Ghost, GhostChild } from '@/components/Ghost'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { useStylePreferences } from '@/features/quiz/useStylePreferences'
import type { TxKey } from '@/i18n'
import { ScreenName, useAppNavigation } from '@/navigation'
import { selectQuizReward } from '@/store/loyalty'
import { selectIsLoggedIn } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import { utilityStyles } from '@/theme/layout'
import { QuizEndScreenCode } from '@/types'
import { $homeScreen } from '../styles'

export function QuizBanner() {
  const { preferences, hasFailed, retry } = useStylePreferences()
  // A guest earns them by joining.
  const earnsPoints = useAppSelector((state) => !selectIsLoggedIn(state) || Boolean(selectQuizReward(state)))
  const { push } = useAppNavigation()
  const openQuiz = () => push(ScreenName.Quiz, { quizEndScreenCode: QuizEndScreenCode.DISCOVER })

  if (hasFailed) return <Row tx="errorScreen.title" actionTx="profileForm.tryAgain" onPress={retry} />
  if (!preferences) return <RowGhost />
  if (preferences.hasPreferences) {
    return (
      <Row
        tx="shoppingPreferences.stylesBasedOnPreferences"
        actionTx="shoppingPreferences.retakeQuiz"
        onPress={openQuiz}
      />
    )
  }
  return (
    <Row
      tx={earnsPoints ? 'shoppingPreferences.takeForPoints' : 'shoppingPreferences.personalizeYourShopping'}
      actionTx="shoppingPreferences.startQuiz"
      onPress={openQuiz}
    />
  )
}

const Row = ({ tx, actionTx, onPress }: { tx: TxKey; actionTx: TxKey; onPress: () => unknown }) => (
  <View style={$homeScreen.quizBanner}>
    <Text type="bodySm" allowFontScaling={false} tx={tx} style={utilityStyles.flex} />
    <Touchable hitSlop="auto" onPress={onPress}>
      <Text type="bodySmMedium" allowFontScaling={false} tx={actionTx} />
    </Touchable>
  </View>
)

const RowGhost = () => (
  <Ghost containerStyle={$homeScreen.quizBanner}>
    <GhostChild height={22} width="60%" />
  </Ghost>
)

import { ScrollView, View } from 'react-native'
import { ErrorAlertMessage, LoadFailure, ScreenWrapper, Spinner, SpinnerColorType, Text } from '@/components'
import type { QuizRouteParams } from '@/features/quiz'
import { makeScreen, ScreenName, useAppNavigation } from '@/navigation'
import { selectQuizReward } from '@/store/loyalty'
import { useAppSelector } from '@/store/store'
import { utilityStyles } from '@/theme'
import { QuizEndScreenCode } from '@/types'
import { ShoppingPrefsEdit } from './ShoppingPrefsEdit'
import { ShoppingPrefsQuiz } from './ShoppingPrefsQuiz'
import { $shoppingPreferences } from './styles'
import { useResetPreferences } from './useResetPreferences'
import { useShoppingPreferences } from './useShoppingPreferences'

function ShoppingPreferencesScreen() {
  const { isLoading, hasFailed, hasPreferences, editData, retry } = useShoppingPreferences()
  const { askToReset, hasResetFailed } = useResetPreferences()
  const reward = useAppSelector(selectQuizReward)
  const { push } = useAppNavigation()

  const openQuiz = (edit?: QuizRouteParams) =>
    push(ScreenName.Quiz, { ...edit, quizEndScreenCode: QuizEndScreenCode.SHOPPING_PREFERENCES })
  const takeQuiz = () => openQuiz()

  const renderBody = () => {
    if (isLoading) return <Loading />
    if (hasFailed) return <LoadFailure onRetry={retry} />
    if (!hasPreferences) {
      return (
        <ShoppingPrefsQuiz
          showRewardMessage={Boolean(reward?.points)}
          points={reward?.points}
          takeQuiz={takeQuiz}
        />
      )
    }
    if (editData.length === 0) return null
    return (
      <ShoppingPrefsEdit
        editData={editData}
        onPressEdit={(editQuestions, editStepIndex) => openQuiz({ editQuestions, editStepIndex })}
        onReset={askToReset}
        retakeQuiz={takeQuiz}
      />
    )
  }

  return (
    <ScreenWrapper disableScroll>
      <ScrollView contentContainerStyle={utilityStyles.flexGrow}>
        <ShopPrefsHeader />
        {renderBody()}
      </ScrollView>
      {/* Outside of what scrolls: the list comes back at its top, far from the link that was pressed. */}
      {hasResetFailed && <ErrorAlertMessage containerStyle={$shoppingPreferences.failure} />}
    </ScreenWrapper>
  )
}

export const ShoppingPreferences = makeScreen(ShoppingPreferencesScreen, [], true)

const ShopPrefsHeader = () => (
  <Text tx="shoppingPreferences.instructions" style={$shoppingPreferences.header} />
)

const Loading = () => (
  <View style={$shoppingPreferences.loading}>
    <Spinner color={SpinnerColorType.dark} containerStyle={$shoppingPreferences.spinner} />
  </View>
)

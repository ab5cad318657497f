import { LoadFailure, ScreenWrapper } from '@/components'
import { isPlayable, type QuizRouteParams } from '@/features/quiz'
import { makeScreen, type ScreenName, useRouteData } from '@/navigation'
import { useQuizCms } from '@/services/dato'
import { isValueOf, QuizEndScreenCode } from '@/types'
import { QuizComponent } from './QuizComponent'
import { QuizGhost } from './QuizGhost'
import { usePrefetchedPictures } from './usePrefetchedPictures'

declare module '@/navigation/params' {
  interface Screens {
    [ScreenName.Quiz]: QuizRouteParams
  }
}

function QuizScreen() {
  const { quizEndScreenCode: code, editStepIndex, editQuestions } = useRouteData<QuizRouteParams>()
  const { value: quiz, error, refetch } = useQuizCms()
  const isReady = usePrefetchedPictures(quiz?.imageUrls)

  const renderBody = () => {
    if (error && !quiz) return <LoadFailure onRetry={refetch} />
    if (!isReady) return <QuizGhost />
    if (!isPlayable(quiz)) return null
    return (
      <QuizComponent
        quiz={quiz}
        editStepIndex={editStepIndex}
        editQuestions={editQuestions}
        // A link can name any code.
        endScreenCode={isValueOf(QuizEndScreenCode, code) ? code : undefined}
      />
    )
  }

  return (
    <ScreenWrapper disableScroll safeAreaEdges={['bottom']}>
      {renderBody()}
    </ScreenWrapper>
  )
}

export const Quiz = makeScreen(QuizScreen)

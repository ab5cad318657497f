import { useNavigation } from '@react-navigation/native'
import { useEffectEvent, useLayoutEffect } from 'react'
import { ProgressBar } from '@/components'
import type { PlayableQuiz, StepSelections } from '@/features/quiz'
import { translate } from '@/i18n'
import {
  ScreenName,
  useAppNavigation,
  useHardwareBackButton,
  useHeaderLeftUpdater,
  useHeaderRightUpdater,
  useTitleUpdater,
} from '@/navigation'
import { hardwareBack } from '@/platform/hardwareBack'
import { selectIsGuest, selectStylePreferences } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import { QuizEndScreenCode } from '@/types'
import { noop } from '@/utils/async'
import { ExitQuizButton, QuizGoBack } from './headerButtons'
import { QuizDone } from './QuizDone'
import { QuizStep } from './QuizStep'
import { useQuiz } from './useQuiz'
import { useSaveAnswers } from './useSaveAnswers'

type Props = {
  quiz: PlayableQuiz
  editStepIndex?: number
  editQuestions?: StepSelections
  endScreenCode?: QuizEndScreenCode
}

export function QuizComponent({ quiz, editStepIndex, editQuestions, endScreenCode }: Props) {
  const navigation = useNavigation()
  const { pop, replace } = useAppNavigation()
  const isGuest = useAppSelector(selectIsGuest)
  const stored = useAppSelector(selectStylePreferences)
  const run = useQuiz(quiz, editStepIndex, editQuestions, stored.value?.path)
  const { saving, completeQuiz, updatePreferences, forgetFailure } = useSaveAnswers()

  const { isEditing, currentPath, currentStepIdx, previousStepIdx, nextStepIdx } = run
  const step = currentPath[currentStepIdx]
  const quizCompleted = !isEditing && saving.value !== undefined

  const goBack = () => {
    if (quizCompleted || previousStepIdx === undefined) {
      pop()
      return
    }
    forgetFailure()
    run.setCurrentStepIdx(previousStepIdx)
  }

  const onSubmitStep = () => {
    if (isEditing) updatePreferences(currentPath, pop)
    else if (nextStepIdx === undefined) completeQuiz(currentPath)
    else run.setCurrentStepIdx(nextStepIdx)
  }

  const hasStepBefore = !quizCompleted && previousStepIdx !== undefined
  const goToStepBefore = useEffectEvent(goBack)
  // In a browser only a layer hears its "back".
  useLayoutEffect(
    () => (hasStepBefore ? hardwareBack.addLayer(() => goToStepBefore()) : undefined),
    [hasStepBefore],
  )

  useTitleUpdater(quizCompleted ? '' : translate('screenTitles.quiz'))
  useHeaderLeftUpdater(<QuizGoBack onPress={goBack} completed={quizCompleted} />)
  useHeaderRightUpdater(quizCompleted ? undefined : <ExitQuizButton onPress={pop} />)
  useHardwareBackButton(undefined, undefined, () => {
    // A link may have opened another screen over the quiz.
    if (!navigation.isFocused()) return false
    goBack()
    return true
  })

  if (quizCompleted) {
    const code = isGuest ? QuizEndScreenCode.GUEST : (endScreenCode ?? QuizEndScreenCode.HOME)
    const quizDoneAction = isGuest ? () => replace(ScreenName.SignIn) : pop
    return <QuizDone endScreen={quiz.endScreens[code]} onPress={quizDoneAction} onLeave={pop} />
  }
  return (
    <>
      {!isEditing && <ProgressBar amountOfSteps={run.stepsLength} currentStep={currentStepIdx + 1} />}
      {step && (
        <QuizStep
          // Each step begins at its top, without the message of the one before.
          key={currentStepIdx}
          step={step}
          saveSelections={saving.loading ? noop : run.saveSelections}
          onSubmitStep={onSubmitStep}
          isEditing={isEditing}
          loading={(isEditing && stored.loading) || saving.loading}
          hasFailed={Boolean(saving.error)}
          initialEditQuestions={editQuestions}
        />
      )}
    </>
  )
}

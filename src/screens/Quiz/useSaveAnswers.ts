import { createStylePreferencesData, type QuizPath } from '@/features/quiz'
import {
  createStylePreferences,
  updateStylePreferences,
} from '@/store/personalization/personalizationActionFunctions'
import { selectCustomerId } from '@/store/selectors'
import { useAppDispatch, useAppSelector } from '@/store/store'
import { reportError } from '@/utils/errors'
import { useIsMounted } from '@/utils/hooks'
import { useAPIResultState } from '@/utils/results'

/** Saves a whole run in place of all earlier answers, or one edited step among them. */
export function useSaveAnswers() {
  const dispatch = useAppDispatch()
  const customerId = useAppSelector(selectCustomerId)
  const isMounted = useIsMounted()
  const [saving, track, reset] = useAPIResultState<true>()

  const save = (writing: Promise<unknown>) => track(writing.then(() => true))

  const completeQuiz = (path: QuizPath) => {
    save(createStylePreferences(dispatch, createStylePreferencesData(path), customerId)).catch(reportError)
  }

  const updatePreferences = (path: QuizPath, onSaved: () => void) => {
    if (!customerId) return
    save(updateStylePreferences(dispatch, createStylePreferencesData(path), customerId))
      // Whoever has left during the save stands on another screen by now.
      .then(() => isMounted.current && onSaved())
      .catch(reportError)
  }

  return { saving, completeQuiz, updatePreferences, forgetFailure: () => reset(undefined) }
}

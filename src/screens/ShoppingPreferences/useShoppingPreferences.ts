import { useEffect, useEffectEvent } from 'react'
import { createEditablePreferences } from '@/features/quiz'
import { useQuizCms } from '@/services/dato'
import { fetchStylePreferences } from '@/store/personalization/personalizationActionFunctions'
import { selectCustomerId, selectStylePreferences } from '@/store/selectors'
import { useAppDispatch, useAppSelector } from '@/store/store'
import { reportError } from '@/utils/errors'
import { usePointsForQuiz } from './usePointsForQuiz'

/** The member's answers in the words of the quiz, and how far their loading has come. */
export function useShoppingPreferences() {
  const dispatch = useAppDispatch()
  const customerId = useAppSelector(selectCustomerId)
  const preferences = useAppSelector(selectStylePreferences)
  const quiz = useQuizCms()

  const hasPreferences = Boolean(preferences.value?.hasPreferences)
  const editData =
    customerId && preferences.value && quiz.value
      ? createEditablePreferences(quiz.value, preferences.value)
      : []

  const load = () => fetchStylePreferences(dispatch, customerId).catch(reportError)
  const loadIfMissing = useEffectEvent(() => {
    if (editData.length === 0) load()
  })
  useEffect(() => loadIfMissing(), [])

  // Without preferences there is nothing to put into words, so the quiz's content is not waited for.
  const isMissing = !preferences.value || (hasPreferences && !quiz.value)
  const hasFailed =
    isMissing && !preferences.loading && Boolean(preferences.value ? quiz.error : preferences.error)
  const isLoading = preferences.loading || (isMissing && !hasFailed)

  usePointsForQuiz(!preferences.loading && hasPreferences)

  const retry = () => Promise.all([!preferences.value && load(), quiz.error && quiz.refetch()])
  return { isLoading, hasFailed, hasPreferences, editData, retry }
}

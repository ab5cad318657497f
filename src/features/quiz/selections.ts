import type { QuestionSelections, QuizQuestionContent } from '@/types'
import type { StepSelections } from './types'

export const markedOptions = (selections: QuestionSelections = {}) =>
  Object.keys(selections).filter((optionId) => selections[optionId])

export const isAnySelected = (step: StepSelections) =>
  Object.values(step).some((selections) => markedOptions(selections).length > 0)

/** The selections after a press on an option; nothing when that would be one more than the question allows. */
export function selectionsAfterPress(
  { multipleChoice, selectionLimit }: Pick<QuizQuestionContent, 'multipleChoice' | 'selectionLimit'>,
  selections: QuestionSelections | undefined,
  optionId: string,
): QuestionSelections | undefined {
  if (!multipleChoice) return { [optionId]: true }
  const marked = markedOptions(selections)
  const isMarked = marked.includes(optionId)
  if (!isMarked && selectionLimit && marked.length >= selectionLimit) return undefined
  return { ...selections, [optionId]: !isMarked }
}

/** Stored answers need not list every option, so one that is marked for the first time counts too. */
export function areQuestionSelectionsEqual(current: StepSelections, initial: StepSelections) {
  const keepsFlags = Object.entries(initial).every(([promptId, selections = {}]) =>
    Object.entries(selections).every(([optionId, flag]) => current[promptId]?.[optionId] === flag),
  )
  const marksMore = Object.entries(current).some(([promptId, selections]) =>
    markedOptions(selections).some((optionId) => !initial[promptId]?.[optionId]),
  )
  return keepsFlags && !marksMore
}

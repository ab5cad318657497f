import type { QuestionSelections, QuizContent, QuizQuestionContent, StylePreferences } from '@/types'
import { kFallbackPath, questionsOnPath } from './quizPaths'
import type { EditablePreferenceStep } from './types'

/** What a member has answered, step by step and in the words of the quiz. */
export const createEditablePreferences = (
  { steps = [] }: QuizContent,
  { path, options }: StylePreferences,
): EditablePreferenceStep[] =>
  steps.map((step) => {
    const questions = questionsOnPath(step, path)
    const answers = questions
      .map((question) => ({
        title: question.editingTitle ?? '',
        value: answerText(question, options[question.stylePreference]),
      }))
      .filter(({ value }) => value)
    const titles = answers.map(({ title }) => title)
    return {
      title: step.editingTitle,
      preferenceValues: {
        values: answers.map(({ value }) => value),
        titles: titles.some(Boolean) ? titles : [],
      },
      preferences: Object.fromEntries(
        questions.map((question) => [question.stylePreference, offeredSelections(question, options)]),
      ),
      hasQuestions: questionsOnPath(step, path ?? kFallbackPath).length > 0,
    }
  })

/** A stored answer that the quiz no longer offers would take the place of another one, and could not be taken back. */
function offeredSelections(question: QuizQuestionContent, stored: StylePreferences['options']) {
  const selections = Object.entries(stored[question.stylePreference] ?? {}).filter(([optionId]) =>
    question.options.some(({ value }) => value === optionId),
  )
  return selections.length ? Object.fromEntries(selections) : undefined
}

const answerText = ({ options }: QuizQuestionContent, selections?: QuestionSelections) =>
  options
    .filter(({ value }) => selections?.[value])
    .map(({ label, value }) => label || value)
    .join(', ')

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
        questions.map(({ stylePreference }) => [stylePreference, options[stylePreference]]),
      ),
      hasQuestions: questionsOnPath(step, path ?? kFallbackPath).length > 0,
    }
  })

const answerText = ({ options }: QuizQuestionContent, selections?: QuestionSelections) =>
  options
    .filter(({ value }) => selections?.[value])
    .map(({ label, value }) => label || value)
    .join(', ')

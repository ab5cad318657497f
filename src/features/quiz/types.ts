import type { QuestionSelections, QuizEndScreenCode, QuizGenderPaths, QuizStepContent } from '@/types'

/** By the prompt ids of the step's questions; nothing for a question to which no answer is stored. */
export type StepSelections = Record<string, QuestionSelections | undefined>

export type QuizPathStep = {
  /** With the questions of one path alone */
  cmsStep: QuizStepContent
  /** The answers so far */
  questions: StepSelections
}

/** By the index of the step. The path of an edit holds the edited step alone. */
export type QuizPath = Record<number, QuizPathStep>

/** Both paths are kept, so that the answers on one survive while the shopper tries the other. */
export type QuizPaths = Record<QuizGenderPaths, QuizPath>

export type EditablePreferenceStep = {
  title: string | null
  /** One value for each answered question. `titles` is empty, or has one for each value. */
  preferenceValues: { values: string[]; titles: string[] }
  preferences: StepSelections
  /** False for a step that belongs to the other path. */
  hasQuestions: boolean
}

export type QuizRouteParams = {
  quizEndScreenCode?: QuizEndScreenCode
  /** The first step decides about all others, so 0 is a whole run. */
  editStepIndex?: number
  editQuestions?: StepSelections
}

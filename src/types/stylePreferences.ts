import type { QuizGenderPaths } from './partnerEnums'

/** The answer to one question of the style quiz, as the services and the device keep it. */
export type StylePreferenceEntry = {
  promptId: string
  values: { optionId: string; selected: boolean }[]
}

/** Option id to whether it is chosen. */
export type QuestionSelections = Record<string, boolean>

export type StylePreferences = {
  path?: QuizGenderPaths
  /** By the id of the question */
  options: Record<string, QuestionSelections>
  /** Whether anything was answered at all */
  hasPreferences: boolean
}

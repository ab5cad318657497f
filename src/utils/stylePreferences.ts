import { QuizGenderPaths, type StylePreferenceEntry, type StylePreferences } from '@/types'

/** Reads a stored list of answers; of two answers to one question the later one holds. */
export function stylePreferences(entries: readonly StylePreferenceEntry[]): StylePreferences {
  const options = Object.fromEntries(
    entries.map(({ promptId, values }) => [
      promptId,
      Object.fromEntries(values.map(({ optionId, selected }) => [optionId, Boolean(selected)])),
    ]),
  )
  return {
    path: Object.values(QuizGenderPaths).find((path) => options.gender?.[path]),
    options,
    hasPreferences: entries.length > 0,
  }
}

import { QuizGenderPaths, type StylePreferenceEntry, type StylePreferences } from '@/types'
import { asText, readList, required } from './answers'

const selections = ({ promptId, values }: StylePreferenceEntry) => [
  required(asText(promptId), 'question'),
  Object.fromEntries(
    readList(values, ({ optionId, selected }) => [required(asText(optionId), 'option'), selected === true]),
  ),
]

/** Reads a stored list of answers; of two answers to one question the later one holds. */
export function stylePreferences(entries: readonly StylePreferenceEntry[]): StylePreferences {
  const answers = readList(entries, selections)
  const options: StylePreferences['options'] = Object.fromEntries(answers)
  return {
    path: Object.values(QuizGenderPaths).find((path) => options.gender?.[path]),
    options,
    hasPreferences: answers.length > 0,
  }
}

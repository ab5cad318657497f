import type { QuizOption } from '@/types'

/** What each layout of a question is given. */
export type ChoiceProps = {
  options: QuizOption[]
  checkSelected: (optionId: string) => boolean
  onPress: (optionId: string) => void
}

export type QuizCardProps = { item: QuizOption; selected: boolean; onPress: (optionId: string) => void }

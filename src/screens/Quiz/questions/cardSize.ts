import { useAppSize } from '@/platform/appSize'
import { spacing } from '@/theme'

export type CardMeasures = { columns: number; size: number }

export const kCardGap = spacing.extraSmall
export const kLargeCards: CardMeasures = { columns: 2, size: 167 }
export const kSmallCards: CardMeasures = { columns: 3, size: 110 }
export const kColorCards: CardMeasures = { columns: 5, size: 63 }

/** The width of one card: on a narrow phone the cards shrink, and the columns stay. */
export function useCardSize({ columns, size }: CardMeasures) {
  const { width } = useAppSize()
  const room = width - 2 * spacing.medium - (columns - 1) * kCardGap
  return Math.min(size, Math.floor(room / columns))
}

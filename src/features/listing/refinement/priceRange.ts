import type { RangeRefinement } from '@/types'

/** The ends of the price scale. The top stands for that price and everything above it. */
export type PriceScale = { lowest: number; highest: number }

/** Higher than any price */
const kNoLimit = 100_000_000_000

const clamp = (value: number, { lowest, highest }: PriceScale) => Math.min(Math.max(value, lowest), highest)

export const clampPriceRange = ({ from, to }: RangeRefinement, scale: PriceScale): RangeRefinement => ({
  from: from === undefined ? undefined : clamp(from, scale),
  to: to === undefined ? undefined : clamp(to, scale),
})

/** What a field says, as far as it begins with a whole number. */
export function toPriceFilterValue(text: string, scale: PriceScale) {
  const value = Number.parseInt(text, 10)
  return Number.isNaN(value) ? undefined : clamp(value, scale)
}

export const getPriceMaxStr = (max: number, { highest }: PriceScale) =>
  max === highest ? `${max}+` : String(max)

/** Reads the field of the highest price, which showed `max` before the shopper changed it to `text`. */
export function readMaxPrice(text: string, max: number | undefined, scale: PriceScale) {
  // Only the "+" was erased: the shopper means to erase from the number.
  const isPlusErased = max === scale.highest && text === String(max)
  return toPriceFilterValue(isPlusErased ? text.slice(0, -1) : text.replace('+', ''), scale)
}

/** Both ends in order; an empty one leaves its side open. */
export function orderedRange({ from, to }: RangeRefinement, { lowest, highest }: PriceScale) {
  const [low, high] = [from ?? lowest, to ?? highest]
  return { from: Math.min(low, high), to: Math.max(low, high) }
}

/** The ends to filter by. */
export function getPriceFilter(range: RangeRefinement, scale: PriceScale) {
  const { from, to } = orderedRange(range, scale)
  return { from, to: to === scale.highest ? kNoLimit : to }
}

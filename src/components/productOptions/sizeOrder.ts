import type { OptionValue } from '@/types'

const kWords = [
  { word: 'small', rank: (x: number) => 99 - x },
  { word: 'medium', rank: () => 100 },
  { word: 'large', rank: (x: number) => 101 + x },
]

/** Orders "X-Small" to "XX-Large" by their words, and other sizes by the first number in them. */
export function sizeRank(size: string): number | undefined {
  const text = size.toLowerCase()
  const named = kWords.find(({ word }) => text.includes(word))
  if (named) return named.rank(text.split('x').length - 1)
  const number = Number(/[\d.]+/.exec(text)?.[0])
  return Number.isNaN(number) ? undefined : number
}

/** Sizes with a rank come first, from the smallest to the largest, then the others by name. */
export const sortBySize = (values: readonly OptionValue[]): OptionValue[] =>
  values
    .map((value) => ({ value, rank: sizeRank(value.value) ?? Number.POSITIVE_INFINITY }))
    .sort((a, b) => (a.rank === b.rank ? compareNames(a.value, b.value) : a.rank - b.rank))
    .map(({ value }) => value)

const compareNames = (a: OptionValue, b: OptionValue) => (a.name > b.name ? 1 : a.name < b.name ? -1 : 0)

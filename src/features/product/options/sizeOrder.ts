import type { OptionValue } from '@/types'

type Rank = (extra: number) => number

const kWords: [word: string, rank: Rank][] = [
  ['small', (extra) => 99 - extra],
  ['medium', () => 100],
  ['large', (extra) => 101 + extra],
]

const countExtra = (text: string) => text.split('x').length - 1

/** Ranks "X-Small" to "XX-Large" by their words, and other sizes by the first number in them. */
function sizeRank(size: string): number | undefined {
  const text = size.toLowerCase()
  const [, rank] = kWords.find(([word]) => text.includes(word)) ?? []
  if (rank) return rank(countExtra(text))
  const number = Number(/[\d.]+/.exec(text)?.[0])
  return Number.isNaN(number) ? undefined : number
}

/** "XS" to "XXL" stand for words, but behind all sizes that have a rank of their own. */
function letterRank(size: string) {
  const [, extra = '', letter] = /^(x*)([sml])$/.exec(size.toLowerCase()) ?? []
  const [, rank] = kWords.find(([word]) => letter && word.startsWith(letter)) ?? []
  return rank && 1e6 + rank(extra.length)
}

/** "2XL" is another way to write "XXL", as "2X-Large" is for "XX-Large". */
const spellOut = (size: string) =>
  size.replace(/(\d)x(?=[\s-]*(s|l|small|large)\b)/gi, (_, times) => 'x'.repeat(Number(times)))

function place({ value }: OptionValue) {
  const size = spellOut(value)
  return sizeRank(size) ?? letterRank(size) ?? Number.POSITIVE_INFINITY
}

const compareNames = (a: string, b: string) => (a > b ? 1 : a < b ? -1 : 0)

/** From the smallest to the largest; what is no size comes last, by name. */
export const sortBySize = (values: readonly OptionValue[]): OptionValue[] =>
  values
    .map((value) => ({ value, place: place(value) }))
    .sort((a, b) => (a.place === b.place ? compareNames(a.value.name, b.value.name) : a.place - b.place))
    .map(({ value }) => value)

import { colorDistance, colorsOf } from '../images/compare.ts'
import { catalogColors } from '../world/goods.ts'
import type { Entry } from './entry.ts'
import { readPrice } from './price.ts'
import { relatedWords, singular, suitableWords, wordsOf } from './words.ts'

/** Entries with a number: the lower, the better. */
export type Match = { entry: Entry; distance: number }

const kNone = Number.POSITIVE_INFINITY

/** A word of the title says more than one of brand, category or color, a whole word more than its beginning. */
function wordDistance({ titleWords, otherWords }: Entry, term: string): number {
  let least = kNone
  for (const { word, singular } of titleWords) {
    if (singular === term) return 0
    if (word.startsWith(term)) least = 1
  }
  for (const { word, singular } of otherWords) {
    if (word.startsWith(term)) least = Math.min(least, singular === term ? 1 : 2)
  }
  return least
}

/** Every word must begin a word of the product. */
export function matchWords(entries: Entry[], term: string): Match[] {
  const words = wordsOf(term).map(singular)
  if (words.length === 0) return []
  return entries
    .map((entry) => ({ entry, distance: words.reduce((sum, word) => sum + wordDistance(entry, word), 0) }))
    .filter(({ distance }) => distance < kNone)
}

const kRelatedDistance = 3
/** More than all words of a question can bring together */
const kMissingDistance = 100

/**
 * One word is enough, and another name for the same kind of thing will do, or a plan that the thing suits. A price that
 * the term names is kept to.
 */
export function matchRelated(entries: Entry[], term: string): Match[] {
  const { rest, price } = readPrice(term)
  const words = wordsOf(rest).map((word) => {
    const own = singular(word)
    return { own, related: relatedWords(own), suitable: suitableWords(own) }
  })
  const distanceOf = (entry: Entry) =>
    words.reduce((sum, { own, related, suitable }) => {
      // The beginning of a brand will not do for a color.
      if (catalogColors.includes(own)) return sum + (entry.values.color!.includes(own) ? 1 : kMissingDistance)
      const place = entry.kinds.findIndex((kind) => related.includes(kind))
      const relatedDistance = place < 0 ? kMissingDistance : kRelatedDistance + place
      // The word may name another kind of thing: a "Dress Shirt" is no dress.
      const ownDistance = wordDistance(entry, own) + (place < 0 && related.length > 0 ? kRelatedDistance : 0)
      const suitableDistance = suitable.some((word) => isAbout(entry, word))
        ? kRelatedDistance
        : kMissingDistance
      return sum + Math.min(ownDistance, relatedDistance, suitableDistance)
    }, 0)
  return entries
    .filter(({ numbers }) => !price || (numbers.Price! >= price.from && numbers.Price! <= price.to))
    .map((entry) => ({ entry, distance: distanceOf(entry) }))
    .filter(({ distance }) => distance < kMissingDistance * words.length || (price && words.length === 0))
}

/** Whether it is such a thing, or of such a kind or material. */
const isAbout = ({ kinds, titleWords, otherWords }: Entry, word: string) =>
  relatedWords(word).length > 0
    ? kinds.includes(word)
    : [...titleWords, ...otherWords].some(({ singular }) => singular === word)

/** Those that miss the fewest words. */
export function withoutWorse(matches: Match[]): Match[] {
  const missing = ({ distance }: Match) => Math.floor(distance / kMissingDistance)
  const least = Math.min(...matches.map(missing))
  return matches.filter((match) => missing(match) === least)
}

/** So much farther than the nearest color may another one be. */
const kColorLeeway = 0.06

export function matchColor(entries: Entry[], hex: string): Match[] {
  const known = new Map<string, number>()
  const distanceTo = (color: string) => {
    const distance = known.get(color) ?? colorDistance(color, hex)
    known.set(color, distance)
    return distance
  }
  const matches = entries.map((entry) => {
    entry.colors ??= colorsOf(entry.product)
    return { entry, distance: Math.min(...entry.colors.map((color) => distanceTo(color.hex))) }
  })
  const nearest = matches.reduce((least, { distance }) => Math.min(least, distance), Number.POSITIVE_INFINITY)
  return matches.filter(({ distance }) => distance <= nearest + kColorLeeway)
}

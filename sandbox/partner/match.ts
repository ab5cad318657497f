import { colorDistance, colorsOf } from '../images/compare.ts'
import type { Entry } from './entry.ts'
import { relatedWords, singular, wordsOf } from './words.ts'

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
const kMissingDistance = 10

/** One word is enough, and another name for the same kind of thing will do. */
export function matchRelated(entries: Entry[], term: string): Match[] {
  const words = wordsOf(term).map((word) => ({ own: singular(word), related: relatedWords(singular(word)) }))
  const relatedDistance = ({ kinds }: Entry, related: string[]) => {
    const place = kinds.findIndex((kind) => related.includes(kind))
    return place < 0 ? kMissingDistance : kRelatedDistance + place
  }
  const distanceOf = (entry: Entry) =>
    words.reduce(
      (sum, { own, related }) => sum + Math.min(wordDistance(entry, own), relatedDistance(entry, related)),
      0,
    )
  return entries
    .map((entry) => ({ entry, distance: distanceOf(entry) }))
    .filter(({ distance }) => distance < kMissingDistance * words.length)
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

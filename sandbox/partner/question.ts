/*
 * Reduces a question in everyday language to search words, and finds a line of advice to go with
 * it. The price is lifted out first, the remaining words are checked against the catalog and the
 * word lists, and the price phrase is put back at the end as it was said. Advice is looked up
 * separately, in the question as asked.
 */
import type { Entry } from './entry.ts'
import { readPrice } from './price.ts'
import { relatedWords, singular, suitableWords, wordsOf } from './words.ts'

/** Words of a question that are names of goods too, and do not mean them. */
const kFiller = new Set(
  wordsOf(
    'a an i it is are am be do can could me my we our you your on in at of to or not no any some all good still night day',
  ),
)

const kAge = /\S+[ -]years?[ -]old/i

/** "What goes well with jeans?" asks for something else than jeans, "Which boots go with jeans?" for boots. */
const kCompanion = /^(.*)\b(?:go(?:es)?|looks?|pairs?|match(?:es)?|wear|combine)\b.*\bwith\b(.*)/i
/**
 * Keys are singular because they are looked up by the singular of the word asked about.
 */
const companions: Record<string, string> = {
  jean: 'blouses',
  short: 'blouses',
  suit: 'dress shirts',
  dress: 'heels',
  coat: 'scarf',
  jacket: 'jeans',
  blouse: 'jeans',
  shirt: 'jeans',
  sweater: 'jeans',
  boot: 'jeans',
  heel: 'dresses',
}

/**
 * The first pattern that fits wins, so the order matters: a question about a winter wedding gets
 * the wedding advice.
 */
const advice: [about: RegExp, text: string][] = [
  [/wedding/i, 'For a wedding I would wear something light that moves well.'],
  [/cook/i, 'Anyone who loves to cook is happy about a good pot, and about mugs for everybody else.'],
  [/linen/i, 'Hang linen up while it is damp, and it hardly needs an iron.'],
  [/warm|winter/i, 'Wool keeps you warm the longest.'],
  [/with.*jeans/i, 'Jeans like a top that ends at the waist.'],
  [/laptop/i, 'A tote takes a laptop and still looks like a day off.'],
  [/co[sz]y/i, 'A blanket and some soft light change a room in a minute.'],
  [/sneakers.*work/i, 'Plain sneakers in one color pass in most offices.'],
  [
    /first suit/i,
    'A first suit is best in navy or gray: it works for the interview and for the party after it.',
  ],
  [/danc/i, 'A block heel lasts until the final song.'],
  [/rain/i, 'A hood beats an umbrella.'],
]

/** The words of a question that the shop can do something with. */
export function understand(question: string, entries: Entry[]): string {
  // The age has to go before the price is read: readPrice drops "5-year" as an amount of something
  // else, and the hint at a child would be lost. "For my 5-year-old" becomes "For my kids".
  const { rest, said } = readPrice(question.replace(kAge, 'kids'))
  const known = new Set(
    entries.flatMap(({ titleWords, otherWords }) =>
      [...titleWords, ...otherWords].map((word) => word.singular),
    ),
  )
  // Expects the singular, which is how the words of the catalog are collected in known.
  const isKnown = (word: string) =>
    known.has(word) || relatedWords(word).length > 0 || suitableWords(word).length > 0
  const knownWords = (text: string) =>
    wordsOf(text).filter((word) => !kFiller.has(word) && isKnown(singular(word)))

  const [, before = '', after = ''] = kCompanion.exec(rest) ?? []
  // The first word after "with" that has a companion counts. Without any, the question is treated
  // like an ordinary one.
  const companion = wordsOf(after).flatMap((word) => companions[singular(word)] ?? [])[0]
  // With a companion, the words after "with" are left out, or else the search would look for the
  // very thing the customer already has.
  const things = companion ? knownWords(before) : knownWords(rest)
  // In "Which boots go with jeans?" the boots come first and the companion is unused; it steps in
  // when nothing known stands before the verb.
  return [things.join(' ') || companion, said].filter(Boolean).join(' ')
}

export const adviceOn = (question: string) => advice.find(([about]) => about.test(question))?.[1]

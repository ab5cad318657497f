/*
 * Completes what is being typed in the search field. Categories, titles and brands are gathered
 * from the entries that fit the filter, so a suggestion stems from goods that are there. Each
 * group then keeps the texts that match the term, without duplicates and up to the requested
 * count.
 */
import { queryNumber, queryText, refuse, requireQuery } from '../check.ts'
import type { Answer, Sandbox, SandboxRequest } from '../types.ts'
import { categories, departments } from '../world/index.ts'
import { catalogOf } from './catalog.ts'
import { readFilter } from './filter.ts'
import { toWords, type Word } from './words.ts'

/** `context` are words that describe the same thing but stand elsewhere, such as its color. */
type Suggestion = { text: string; words: Word[]; context?: Word[] }

const toSuggestion = (text: string): Suggestion => ({ text, words: toWords(text) })

/** One word begins with the term, or with its last word when the others are there in full. */
function matches({ words, context = [] }: Suggestion, term: Word[], onlyFromStart: boolean): boolean {
  const last = term.at(-1)
  // A term without words matches nothing, so the groups come back empty.
  if (!last) return false
  // Compares word by word from the beginning: "bl dr" fits "Blue Dress", but "dress" does not. A
  // term with more words than the text fails, as there is nothing left to compare with.
  if (onlyFromStart) return term.every(({ word }, index) => words[index]?.word.startsWith(word))
  // The last word may be half typed, so a beginning is enough, but it has to stand in the text
  // itself. Earlier words must be complete, in singular or plural, and may come from the context:
  // "black dre" fits "Wrap Dress" if black is among its other words.
  return (
    words.some(({ word }) => word.startsWith(last.word)) &&
    term
      .slice(0, -1)
      .every(({ singular }) => [...words, ...context].some((other) => other.singular === singular))
  )
}

export function suggest(request: SandboxRequest, sandbox: Sandbox): Answer {
  requireQuery(request, ['term', 'count', 'mode?', 'filter?'])
  const mode = queryText(request, 'mode')
  if (mode !== undefined && mode !== 'oneTerm' && mode !== 'oneTermWithContext')
    refuse(`Unknown mode ${mode}`)
  const count = queryNumber(request, 'count', 25, 1)
  const term = toWords(queryText(request, 'term') ?? '')
  const pieces = readFilter(queryText(request, 'filter'))

  // Entries for members stay out whatever the filter says, unlike in the search, where a
  // SiteDisplay filter lets them in.
  const entries = catalogOf(sandbox).entries.filter(
    (entry) => !entry.membersOnly && pieces.every((piece) => piece.holds(entry)),
  )
  // Keeps categories and departments without a fitting entry from being suggested.
  const handles = new Set(entries.flatMap(({ product }) => product.categories))
  const titlesOf = (nodes: Iterable<{ handle: string; title: string }>) =>
    [...nodes].filter(({ handle }) => handles.has(handle)).map(({ title }) => toSuggestion(title))
  const brands = [...new Set(entries.map(({ product }) => product.brand))].sort()
  const titles = entries.map(({ product, titleWords, otherWords }) => ({
    text: product.title,
    words: titleWords,
    context: otherWords,
  }))

  const group = (searchField: string, suggestions: Suggestion[]) => {
    // Only oneTerm ties the match to the beginning; oneTermWithContext works like no mode at all.
    const fitting = suggestions.filter((suggestion) => matches(suggestion, term, mode === 'oneTerm'))
    // Duplicates go before the cut, so that count means different texts. The first occurrence
    // keeps its place, which makes the order of the suggestions decide what is left after the cut.
    const texts = [...new Set(fitting.map(({ text }) => text))]
    return { searchField, value: texts.slice(0, count).map((text) => ({ text })) }
  }
  return {
    body: [
      group('BrandCategory', titlesOf(categories.values())),
      group('Category/Title', [...titlesOf(departments), ...titlesOf(categories.values())]),
      // The plainest first
      group(
        'Title',
        titles.sort((one, other) => one.text.length - other.text.length),
      ),
      group('Brand', brands.map(toSuggestion)),
    ],
  }
}

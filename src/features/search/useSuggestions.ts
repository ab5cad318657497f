import { useEffect, useEffectEvent, useState } from 'react'
import { partnerDataSource } from '@/services/partner/PartnerDataSource'
import type { PagedSearchQuery, SearchSuggestions } from '@/types'
import { reportError } from '@/utils/errors'
import { createNewest, useRenewal } from '@/utils/results'
import { hasHttpPrefix } from '@/utils/text'
import { useDebounceCallback } from '@/utils/useDebounceCallback'
import { findAlternatives } from './findAlternatives'

const kPause = 300

type Options = { onlyLuxe: boolean; brandScreenSearch: boolean }
type Answer = SearchSuggestions & {
  /** Other searches to offer. Only where the search itself finds nothing. */
  alternatives?: string[]
}

const hasAny = ({ categorySuggestions, brandSuggestions }: SearchSuggestions) =>
  categorySuggestions.categories.length + brandSuggestions.brands.length > 0

async function findsProducts(query: PagedSearchQuery) {
  const { total, categoryRedirect } = await partnerDataSource.fetchProductIndex({ ...query, limit: 1 })
  return Boolean(total || categoryRedirect)
}

/**
 * Looks for a text that nothing begins with. It may still name products or stand for a category. What merely comes close
 * counts when there is nothing better to offer.
 */
async function lookFurther(keyword: string): Promise<string[] | undefined> {
  if (await findsProducts({ keyword })) return undefined
  const alternatives = await findAlternatives(keyword)
  const isClose = !alternatives.length && (await findsProducts({ keyword, vectorizeTerm: true }))
  return isClose ? undefined : alternatives
}

async function suggest(term: string, { onlyLuxe, brandScreenSearch }: Options): Promise<Answer> {
  const suggestions = await partnerDataSource.searchSuggestion(term, onlyLuxe, brandScreenSearch)
  if (hasAny(suggestions)) return suggestions
  // The search for a brand knows no other products than those of the brands suggested.
  const alternatives = await (brandScreenSearch ? findAlternatives(term) : lookFurther(term))
  return { ...suggestions, alternatives }
}

/** What the shop suggests for a text, asked for when the typing pauses. Until then the last answer stays. */
export function useSuggestions(input: string, options: Options) {
  const { onlyLuxe, brandScreenSearch } = options
  const [newest] = useState(createNewest)
  const [answer, setAnswer] = useState<Answer>()
  const [failedTerm, setFailedTerm] = useState<string>()

  const ask = async (term: string) => {
    if (!term.trim() || hasHttpPrefix(term)) return
    const isNewest = newest.start()
    try {
      const found = await suggest(term, options)
      if (!isNewest()) return
      setAnswer(found)
      setFailedTerm(undefined)
    } catch (error) {
      reportError(error)
      if (isNewest()) setFailedTerm(term)
    }
  }
  const askSoon = useDebounceCallback(ask, [onlyLuxe, brandScreenSearch], kPause)

  const change = useEffectEvent((text: string) => {
    newest.start() // the answer to an earlier text would come too late
    setFailedTerm(undefined)
    if (text) return askSoon(text)
    askSoon.cancel()
    setAnswer(undefined)
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: other settings ask for other suggestions
  useEffect(() => change(input), [input, onlyLuxe, brandScreenSearch])

  const hasFailed = failedTerm !== undefined && failedTerm === input
  useRenewal(() => hasFailed && ask(input))

  const categories = answer?.categorySuggestions.categories ?? []
  const brands = answer?.brandSuggestions.brands ?? []
  const isCurrent = answer !== undefined && answer.query === input
  return {
    categories,
    brands,
    /** Nothing is suggested for the text as it stands now, but a search for it shows products. */
    hasOnlyProducts: isCurrent && !hasAny(answer) && !answer.alternatives,
    /** Other searches, where the one for the text as it stands now finds nothing */
    alternatives: isCurrent ? answer.alternatives : undefined,
    /** The shop did not answer: what is shown, if anything, belongs to an earlier text. */
    hasFailed,
    retry: () => ask(input),
  }
}

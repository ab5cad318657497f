import { useEffect, useEffectEvent, useState } from 'react'
import { partnerDataSource } from '@/services/partner/PartnerDataSource'
import type { SearchSuggestions } from '@/types'
import { reportError } from '@/utils/errors'
import { createNewest } from '@/utils/results/newest'
import { hasHttpPrefix } from '@/utils/text'
import { useDebounceCallback } from '@/utils/useDebounceCallback'

const kPause = 300

type Options = { onlyLuxe: boolean; brandScreenSearch: boolean }

/** What the shop suggests for a text, asked for when the typing pauses. Until then the last answer stays. */
export function useSuggestions(input: string, { onlyLuxe, brandScreenSearch }: Options) {
  const [newest] = useState(createNewest)
  const [answer, setAnswer] = useState<SearchSuggestions>()
  const [failedTerm, setFailedTerm] = useState<string>()

  const ask = async (term: string) => {
    if (!term.trim() || hasHttpPrefix(term)) return
    const isNewest = newest.start()
    try {
      const suggestions = await partnerDataSource.searchSuggestion(term, onlyLuxe, brandScreenSearch)
      if (!isNewest()) return
      setAnswer(suggestions)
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

  const categories = answer?.categorySuggestions.categories ?? []
  const brands = answer?.brandSuggestions.brands ?? []
  const isEmpty = !categories.length && !brands.length
  return {
    categories,
    brands,
    /** The shop knows nothing that fits the text as it stands now. */
    hasNone: isEmpty && answer !== undefined && answer.query === input,
    /** The shop did not answer: what is shown, if anything, belongs to an earlier text. */
    hasFailed: failedTerm !== undefined && failedTerm === input,
    retry: () => ask(input),
  }
}

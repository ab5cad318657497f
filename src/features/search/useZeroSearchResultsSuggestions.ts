import { useEffect, useState } from 'react'
import { findAlternatives } from './findAlternatives'

/** Other searches to offer for a keyword that found nothing. */
export function useZeroSearchResultsSuggestions(keyword = '') {
  const [found, setFound] = useState<{ keyword: string; suggestions: string[] }>()
  useEffect(() => {
    let isOver = false
    findAlternatives(keyword).then((suggestions) => {
      if (!isOver) setFound({ keyword, suggestions })
    })
    return () => {
      isOver = true
    }
  }, [keyword])
  const isLoading = found?.keyword !== keyword
  return { suggestions: isLoading ? [] : found.suggestions, isLoading }
}

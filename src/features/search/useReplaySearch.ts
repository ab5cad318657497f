import { branch } from '@/analytics/branch'
import { ScreenName } from '@/navigation/names'
import { useFindSimilarNavigator, useSearchByColorHex, useSearchByColorPreset } from '@/navigation/openers'
import { useAppNavigation } from '@/navigation/useAppNavigation'
import type { ImageSearchQuery } from '@/types'
import { reportError } from '@/utils/errors'
import type { SearchHistoryEntry } from '@/utils/searchHistory'

/** Repeats a search in the way in which it was made. */
export function useReplaySearch() {
  const { push } = useAppNavigation()
  const searchByPreset = useSearchByColorPreset()
  const searchByHex = useSearchByColorHex()
  const findSimilar = useFindSimilarNavigator()

  return ({ title, swatch, image, query }: SearchHistoryEntry) => {
    if (swatch?.value) return searchByPreset([swatch])
    if (swatch?.hexCode) return searchByHex(swatch.hexCode)
    if (image) return findSimilar(image as ImageSearchQuery)
    if (!query) return undefined
    push(ScreenName.ProductIndex, { title, query })
    return branch.search(title).catch(reportError)
  }
}

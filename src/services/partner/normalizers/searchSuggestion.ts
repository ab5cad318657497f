import type { SearchSuggestions } from '@/types'
import { asText, readList, required } from '@/utils/answers'
import { uniqBy } from '@/utils/lists'

type Suggestion = { text: string }
/** The answer itself: a list of groups. */
type SuggestionAnswer = { data?: { searchField: string; value?: Suggestion[] }[] }

export function getSearchSuggestionValues({ data }: SuggestionAnswer, field: string): Suggestion[] {
  const group = Array.isArray(data) ? data.find(({ searchField }) => searchField === field) : undefined
  if (!group?.value) throw new Error('Search Suggestion API searchField not found')
  return readList(group.value, ({ text }) => ({ text: required(asText(text), 'text of a suggestion') }))
}

export const getCategorySuggestions = (suggestions: Suggestion[]) => ({
  categories: uniqBy(suggestions, 'text').map(({ text }) => ({ categoryId: '', title: text })),
})

export const getBrandSuggestions = (suggestions: Suggestion[]) => ({
  brands: uniqBy(suggestions, 'text').map(({ text }) => ({ title: text })),
})

export function searchSuggestion(response: SuggestionAnswer, term: string): SearchSuggestions {
  const products = ['BrandCategory', 'Category/Title', 'Title'].flatMap((field) =>
    getSearchSuggestionValues(response, field),
  )
  return {
    query: term,
    categorySuggestions: getCategorySuggestions(products),
    brandSuggestions: getBrandSuggestions(getSearchSuggestionValues(response, 'Brand')),
  }
}

import type { SearchSuggestions } from '@/types'
import { asList, asText, readList, required, type Served } from '@/utils/answers'

/** The texts of some groups, each named once. What a group lacks, the others still suggest. */
function suggestedTitles(groups: Served[], ...fields: string[]): string[] {
  const suggestions = fields.flatMap((field) =>
    readList(groups.find((group) => group?.searchField === field)?.value as Served[], ({ text }) =>
      required(asText(text), 'text of a suggestion'),
    ),
  )
  return [...new Set(suggestions)]
}

export function searchSuggestion(answer: unknown, term: string): SearchSuggestions {
  const groups = required(asList(answer), 'groups of suggestions')
  const products = suggestedTitles(groups, 'BrandCategory', 'Category/Title', 'Title')
  return {
    query: term,
    categorySuggestions: { categories: products.map((title) => ({ categoryId: '', title })) },
    brandSuggestions: { brands: suggestedTitles(groups, 'Brand').map((title) => ({ title })) },
  }
}

import { Fragment, type ReactNode } from 'react'
import { View } from 'react-native'
import { Text } from '@/components/Text'
import type { SearchSuggestions } from '@/types'
import { $search } from './styles'
import type { SearchResultItem } from './types'

const kMaxCategories = 10

type Props = {
  categorySuggestions: SearchSuggestions['categorySuggestions']['categories']
  inputValue: string
  renderItem: (item: SearchResultItem) => ReactNode
}

/** The best categories, and the way to everything that fits the typed text. */
export function SearchScreenCategories({ categorySuggestions, inputValue, renderItem }: Props) {
  const items: SearchResultItem[] = [
    ...categorySuggestions
      .slice(0, kMaxCategories)
      .map((category) => ({ ...category, type: 'category' as const, query: { keyword: category.title } })),
    { title: inputValue, viewAll: true, query: { keyword: inputValue } },
  ]
  return (
    <View style={$search.block}>
      {categorySuggestions.length > 0 && (
        <Text type="bodySmMedium" secondary tx="search.categoriesLabel" style={$search.label} />
      )}
      {items.map((item, index) => (
        <Fragment key={index}>{renderItem(item)}</Fragment>
      ))}
    </View>
  )
}

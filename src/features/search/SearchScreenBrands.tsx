import { type StyleProp, View, type ViewStyle } from 'react-native'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { buildRefinementQueryValue } from '@/services/partner/query'
import { SearchFacet, type SearchSuggestions } from '@/types'
import { $search } from './styles'
import type { SearchResultItem } from './types'

type Props = {
  brandSuggestions: SearchSuggestions['brandSuggestions']['brands']
  onResultPress: (item: SearchResultItem) => void
  showCategoryResult?: boolean
  showStoreResult?: boolean
  itemStyle?: StyleProp<ViewStyle>
}

const toResult = (title: string): SearchResultItem => ({
  title,
  type: 'store',
  query: { refinements: { [SearchFacet.brand]: { values: buildRefinementQueryValue([title]) } } },
})

export function SearchScreenBrands({
  brandSuggestions,
  onResultPress,
  showCategoryResult = true,
  showStoreResult = true,
  itemStyle,
}: Props) {
  const isOnlyBlock = showStoreResult && !showCategoryResult
  return (
    <View style={$search.block}>
      {!isOnlyBlock && <Text type="bodySmMedium" secondary tx="search.brandsLabel" style={$search.label} />}
      {brandSuggestions.map(
        ({ title }) =>
          title && (
            <Touchable
              key={title}
              accessibilityLabel={title}
              onPress={() => onResultPress(toResult(title))}
              style={[$search.row, itemStyle]}
            >
              <Text type="brandLgMedium" uppercase numberOfLines={1} text={title} style={$search.brand} />
            </Touchable>
          ),
      )}
    </View>
  )
}

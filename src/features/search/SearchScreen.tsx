import { use } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { LoadFailure } from '@/components/LoadFailure'
import { useDidAppearEvent } from '@/navigation/focus'
import { utilityStyles } from '@/theme/layout'
import { reportError } from '@/utils/errors'
import { SearchMethodRow } from './SearchMethodRow'
import { SearchResultRow } from './SearchResultRow'
import { SearchScreenBrands } from './SearchScreenBrands'
import { SearchScreenCategories } from './SearchScreenCategories'
import { SearchScreenContext } from './SearchScreenContext'
import { SearchScreenHistory } from './SearchScreenHistory'
import { $search } from './styles'
import type { SearchResultItem } from './types'
import { useSearchHistory } from './useSearchHistory'
import { useSuggestions } from './useSuggestions'
import { ZeroSearchResultsCallout } from './ZeroSearchResultsCallout'

export type SearchScreenProps = {
  /** Each way to search has a row when it has a handler. */
  onImageSearchPress?: () => void
  onAssistantSearchPress?: () => void
  onColorSearchPress?: () => void
  onResultPress?: (item: SearchResultItem) => void
  /** Suggests luxury brands alone. */
  onlyLuxe?: boolean
  /** The text is taken for the name of a brand. */
  brandScreenSearch?: boolean
  showCategoryResult?: boolean
  /** Shows recent searches, and remembers what is pressed. */
  showHistory?: boolean
  /** Without categories the brands then need no label. */
  showStoreResult?: boolean
  itemStyle?: StyleProp<ViewStyle>
  style?: StyleProp<ViewStyle>
}

/** What a screen shows below its search field while the shopper is searching. */
export function SearchScreen({
  onImageSearchPress,
  onAssistantSearchPress,
  onColorSearchPress,
  onResultPress,
  onlyLuxe = false,
  brandScreenSearch = false,
  showCategoryResult = true,
  showHistory = true,
  showStoreResult = true,
  itemStyle,
  style,
}: SearchScreenProps) {
  const { searchInput } = use(SearchScreenContext)
  const { history, loadHistoryToState, addToHistory, removeFromHistory, clearHistory } = useSearchHistory()
  const { categories, brands, hasOnlyProducts, alternatives, hasFailed, retry } = useSuggestions(
    searchInput,
    {
      onlyLuxe,
      brandScreenSearch,
    },
  )
  useDidAppearEvent(loadHistoryToState)

  const press = async (item: SearchResultItem) => {
    if (!onResultPress) return
    // A history that cannot be kept never stops the search itself.
    if (showHistory) await addToHistory(item).catch(reportError)
    onResultPress(item)
  }

  if (!searchInput) {
    return (
      <View style={[utilityStyles.flexGrow, style]}>
        <SearchMethodRow icon="camera" tx="shop.searchWithPhotoDropdown" onPress={onImageSearchPress} />
        <SearchMethodRow
          icon="starsViolet"
          tx="shop.searchWithAssistantDropdown"
          onPress={onAssistantSearchPress}
        />
        <SearchMethodRow icon="color" tx="shop.searchWithColorDropdown" onPress={onColorSearchPress} />
        {showHistory && (
          <SearchScreenHistory
            history={history}
            itemStyle={itemStyle}
            removeFromHistory={(entry) => removeFromHistory(entry).catch(reportError)}
            clearHistory={clearHistory}
          />
        )}
      </View>
    )
  }
  const hasCategories = showCategoryResult && (categories.length > 0 || hasOnlyProducts)
  return (
    <View style={[utilityStyles.flexGrow, style]}>
      {hasCategories && (
        <SearchScreenCategories
          categorySuggestions={categories}
          inputValue={searchInput}
          renderItem={(item) => (
            <SearchResultRow
              item={item}
              inputValue={searchInput}
              itemStyle={itemStyle}
              onPress={() => press(item)}
            />
          )}
        />
      )}
      {hasCategories && brands.length > 0 && <View style={$search.separator} />}
      {brands.length > 0 && (
        <SearchScreenBrands
          brandSuggestions={brands}
          onResultPress={press}
          showCategoryResult={showCategoryResult}
          showStoreResult={showStoreResult}
          itemStyle={itemStyle}
        />
      )}
      {alternatives && <ZeroSearchResultsCallout keyword={searchInput} alternatives={alternatives} />}
      {hasFailed && <LoadFailure onRetry={retry} />}
    </View>
  )
}

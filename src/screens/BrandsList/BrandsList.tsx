import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { LoadFailure, ScreenLoader, ScreenWrapper, SearchBar } from '@/components'
import { SearchScreen, SearchScreenContext, useSearchScreenContext } from '@/features/search'
import { translate } from '@/i18n'
import { makeScreen, type ScreenName, useBrandNavigator, useRouteData } from '@/navigation'
import { partnerDataSource } from '@/services/partner'
import { spacing } from '@/theme'
import { useRecord } from '@/utils/results'
import { BrandsDirectory } from './BrandsDirectory'

type RouteData = { isLuxe?: boolean; search?: boolean }

declare module '@/navigation/params' {
  interface Screens {
    [ScreenName.BrandsList]: RouteData
  }
}

type Props = { isLuxe: boolean; opensSearch: boolean }

function BrandsListScreen() {
  const { isLuxe, search } = useRouteData<RouteData>()
  // A link can turn the open list of brands into that of the designers.
  return <SearchableBrands key={String(isLuxe)} isLuxe={isLuxe === true} opensSearch={search === true} />
}

export const BrandsList = makeScreen(BrandsListScreen, ['search', 'isLuxe'])

function SearchableBrands({ isLuxe, opensSearch }: Props) {
  const search = useSearchScreenContext(opensSearch)
  const [brands, reload] = useRecord(['brands', isLuxe], () =>
    isLuxe ? partnerDataSource.fetchDesigners() : partnerDataSource.fetchBrands(),
  )
  // Kept here, because the directory makes way for the search.
  const [letter, setLetter] = useState<string>()
  const openBrand = useBrandNavigator()
  const open = ({ title }: { title: string }) => openBrand(title)
  const isSearching = search.shouldShowSearchScreen

  return (
    <SearchScreenContext value={search}>
      <ScreenWrapper disableScroll enableKeyAvoid>
        <SearchBar
          placeholder={translate(
            isLuxe ? 'storefront.designersSearchPlaceholder' : 'storefront.storesSearchPlaceholder',
          )}
          value={search.searchInput}
          autoFocus={opensSearch}
          showCancel={isSearching}
          onChange={search.handleInputChange}
          onFocus={search.handleSearchFocus}
          onCancel={search.handleCancelSearch}
          style={$brandsList.search}
        />
        <View style={$brandsList.content}>
          {isSearching && (
            <ScreenWrapper
              scrollViewProps={{ keyboardDismissMode: 'on-drag', showsVerticalScrollIndicator: false }}
            >
              <SearchScreen
                brandScreenSearch
                onlyLuxe={isLuxe}
                showCategoryResult={false}
                showHistory={false}
                onResultPress={open}
                itemStyle={$brandsList.suggestion}
              />
            </ScreenWrapper>
          )}
          {!isSearching && brands.value && (
            <BrandsDirectory
              brandsList={brands.value}
              letter={letter}
              onLetterChange={setLetter}
              onBrandPress={open}
            />
          )}
          {!isSearching && brands.error ? <LoadFailure onRetry={reload} /> : null}
          {brands.loading && !search.searchInput && <ScreenLoader />}
        </View>
      </ScreenWrapper>
    </SearchScreenContext>
  )
}

const $brandsList = StyleSheet.create({
  search: { marginHorizontal: spacing.medium },
  content: { flex: 1, overflow: 'hidden' },
  suggestion: { paddingVertical: spacing.small },
})

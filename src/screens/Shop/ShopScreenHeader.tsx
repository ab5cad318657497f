import { use } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { branch } from '@/analytics'
import { SearchBar, TooltipArrowSide } from '@/components'
import { SearchScreenContext, ShoppingAssistantHint } from '@/features/search'
import { translate } from '@/i18n'
import { ScreenName, useAppNavigation } from '@/navigation'
import { colors, spacing } from '@/theme'
import { reportError } from '@/utils/errors'
import { addToSearchHistory } from '@/utils/searchHistory'
import { SearchMethodPills } from './SearchMethodPills'

type Props = {
  /** Absent while the assistant is switched off. */
  openAssistantSearch?: () => void
  openImageSearch: () => void
  openColorSearch: () => void
  isHintDue: boolean
  contentContainerStyle?: StyleProp<ViewStyle>
}

/** The search field, and the other ways to search while it rests. */
export function ShopScreenHeader({ isHintDue, contentContainerStyle, ...methods }: Props) {
  const { shouldShowSearchScreen, searchInput, handleSearchFocus, handleInputChange, handleCancelSearch } =
    use(SearchScreenContext)
  const { push } = useAppNavigation()
  const hasAssistant = methods.openAssistantSearch !== undefined

  const search = async () => {
    const query = { keyword: searchInput }
    branch.search(searchInput).catch(reportError)
    // The new entry is there when the shopper comes back.
    await addToSearchHistory({ title: searchInput, type: 'category', query }).catch(reportError)
    push(ScreenName.ProductIndex, { title: searchInput, term: searchInput, query })
  }
  return (
    <View
      style={[
        $shopScreenHeader.container,
        shouldShowSearchScreen && $shopScreenHeader.separator,
        contentContainerStyle,
      ]}
    >
      <SearchBar
        placeholder={translate('shop.searchPlaceholder')}
        value={searchInput}
        showCancel={shouldShowSearchScreen}
        onChange={handleInputChange}
        onFocus={handleSearchFocus}
        onCancel={handleCancelSearch}
        onSubmit={search}
      />
      {!shouldShowSearchScreen && <SearchMethodPills assistantEnabled={hasAssistant} {...methods} />}
      {!shouldShowSearchScreen && hasAssistant && isHintDue && (
        <ShoppingAssistantHint
          textTx="shoppingAssistant.introducing"
          showIcon
          side={TooltipArrowSide.top}
          xPositionLeft={55}
          contentContainerStyle={$shopScreenHeader.hint}
        />
      )}
    </View>
  )
}

const $shopScreenHeader = StyleSheet.create({
  container: { paddingHorizontal: spacing.medium, paddingBottom: spacing.small },
  hint: { marginTop: spacing.tiny },
  separator: { borderBottomWidth: 1, borderBottomColor: colors.separatorPrimary },
})

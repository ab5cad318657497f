import { Analytics, branch, FeatureFlagKey, useFeatureFlag } from '@/analytics'
import { ScreenWrapper } from '@/components'
import { useNostoShopPage } from '@/features/recommendations'
import {
  type SearchResultItem,
  SearchScreen,
  SearchScreenContext,
  useSearchScreenContext,
} from '@/features/search'
import { makeScreen, ScreenName, useAppNavigation } from '@/navigation'
import { ContainerKeys, setStorageItem } from '@/utils/containers'
import { reportError } from '@/utils/errors'
import { Discovery } from './Discovery'
import { ShopScreenHeader } from './ShopScreenHeader'
import { useAssistantHint } from './useAssistantHint'

/** Where every search begins. */
function ShopScreen() {
  const { push } = useAppNavigation()
  const search = useSearchScreenContext()
  const [campaigns, isLoading] = useNostoShopPage()
  const hint = useAssistantHint()
  const hasAssistant = useFeatureFlag(FeatureFlagKey.ENABLE_ASSISTANT, true)

  const openImageSearch = () => {
    Analytics.trackImageSearchClick()
    push(ScreenName.SearchWithPhoto)
  }
  const openColorSearch = () => {
    Analytics.trackColorSearch()
    push(ScreenName.SearchWithColor)
  }
  const openAssistantSearch = async () => {
    await setStorageItem(ContainerKeys.HasSeenShoppingAssistantHint, true)
    push(ScreenName.ShoppingAssistant)
  }
  const openResult = ({ title, query }: SearchResultItem) => {
    if (!query) return
    push(ScreenName.ProductIndex, { title, query })
    branch.search(title).catch(reportError)
  }
  const assistantHandler = hasAssistant ? openAssistantSearch : undefined
  return (
    <SearchScreenContext value={search}>
      <ScreenWrapper disableScroll>
        <ShopScreenHeader
          openAssistantSearch={assistantHandler}
          openImageSearch={openImageSearch}
          openColorSearch={openColorSearch}
          isHintDue={hint.isDue}
        />
        {/* Not before it is known whether a hint stands above it, which would push it down. */}
        {!hint.isReading && (
          <ScreenWrapper scrollViewProps={{ keyboardDismissMode: 'on-drag' }}>
            {search.shouldShowSearchScreen ? (
              <SearchScreen
                onImageSearchPress={openImageSearch}
                onAssistantSearchPress={assistantHandler}
                onColorSearchPress={openColorSearch}
                onResultPress={openResult}
              />
            ) : (
              <Discovery campaign={campaigns?.youMightLike} loading={isLoading} />
            )}
          </ScreenWrapper>
        )}
      </ScreenWrapper>
    </SearchScreenContext>
  )
}

export const Shop = makeScreen(ShopScreen)

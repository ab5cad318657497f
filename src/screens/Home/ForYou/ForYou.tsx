import { type ReactElement, use, useState } from 'react'
import type { FlatList } from 'react-native'
import { FeatureFlagKey, useFeatureFlag } from '@/analytics'
import { ElementFlatList } from '@/components/ElementFlatList'
import { CategoryCarousel } from '@/features/catalog/CategoryCarousel'
import { CollectionCarousel } from '@/features/catalog/CollectionCarousel'
import { FeaturedBrandCarousel } from '@/features/catalog/FeaturedBrandCarousel'
import { DealsBanner } from '@/features/deals/DealsBanner'
import { LivestreamSpotlight } from '@/features/livestream/LivestreamSpotlight'
import { PromoCarousel } from '@/features/promotions/PromoCarousel'
import { type TxKey, translate } from '@/i18n'
import { ScreenName, useAppNavigation, useDidAppearEvent, useScrollRefresh } from '@/navigation'
import type { RefreshControlProps } from '@/platform/refresh'
import { type FrontPageSlot, HomeContentContext } from '../HomeContentContext'
import { $homeScreen } from '../styles'
import { DiscoverTooltip } from './DiscoverTooltip'
import { HomeFavoritesCarousel } from './HomeFavoritesCarousel'
import { HomeNostoCarousel } from './HomeNostoCarousel'
import { HomePersonalization } from './HomePersonalization'
import { HomeRewardsBanner } from './HomeRewardsBanner'
import { TabbedRecommendations } from './TabbedRecommendations'

type Props = {
  handleRefresh: () => unknown
  refreshControl: ReactElement<RefreshControlProps>
  showDiscoverTooltipOnHome: boolean
  /** Whether this is the page of Home that is in view */
  isShown: boolean
}

/** The first page of Home. Each section draws nothing when it has nothing to show. */
export function ForYou({ handleRefresh, refreshControl, showDiscoverTooltipOnHome, isShown }: Props) {
  const { cms, cmsLoading } = use(HomeContentContext)
  const hasTabs = useFeatureFlag(FeatureFlagKey.ENABLE_PRODUCT_REC_TABS, false)
  const { open } = useAppNavigation()
  const [list, onScroll] = useScrollRefresh<FlatList<ReactElement>>(handleRefresh, isShown)
  const [hasAppeared, setHasAppeared] = useState(false)
  useDidAppearEvent(() => setHasAppeared(true))

  const { section } = $homeScreen
  const recommended = (slot: FrontPageSlot, title: TxKey, categoryId: string) => (
    <HomeNostoCarousel
      key={`${slot}Grid`}
      campaignId={slot}
      title={translate(title)}
      onPressViewAll={() => open(ScreenName.CollectionProductIndex, { categoryId })}
      style={section}
    />
  )
  const firstScreenful = [
    ...(showDiscoverTooltipOnHome ? [<DiscoverTooltip key="discoverTooltip" />] : []),
    <HomePersonalization key="homePersonalization" />,
    <PromoCarousel
      key="Promos"
      promos={cms?.promoCarousel}
      loading={cmsLoading}
      style={$homeScreen.promos}
    />,
    hasTabs ? (
      <TabbedRecommendations key="tabbedRecs" />
    ) : (
      recommended('forYou', 'home.forYou', 'curated-for-you')
    ),
  ]
  const below = [
    <FeaturedBrandCarousel key="brands" brands={cms?.brandCarousel} loading={cmsLoading} style={section} />,
    recommended('trending', 'home.trendingNow', 'curated-trending-today'),
    <CategoryCarousel key="categories" style={section} />,
    <DealsBanner key="dealsBanner" style={section} />,
    <HomeFavoritesCarousel key="favoritesCarousel" style={section} />,
    <CollectionCarousel key="collections" containerStyle={section} />,
    recommended('justIn', 'common.justIn', 'curated-just-in'),
    <LivestreamSpotlight key="livestreamSpotlight" containerStyle={section} />,
    <HomeRewardsBanner key="rewardsBanner" />,
  ]
  return (
    <ElementFlatList
      ref={list}
      data={hasAppeared ? [...firstScreenful, ...below] : firstScreenful}
      initialNumToRender={firstScreenful.length}
      // One section at a time: no drawing is long enough to be felt.
      maxToRenderPerBatch={1}
      refreshControl={refreshControl}
      onScroll={onScroll}
      scrollEventThrottle={75}
      showsVerticalScrollIndicator={false}
    />
  )
}

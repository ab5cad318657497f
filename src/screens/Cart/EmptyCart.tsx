import { EmptyState } from '@/components'
import { ShopCTA } from '@/features/cart'
import { LocalRecentlyViewed } from '@/features/recentlyViewed'
import { iconRegistry } from '@/theme'
import { type Campaigns, RecommendedGrid } from './RecommendedGrid'
import { $emptyList } from './styles'

export const EmptyCartBanner = () => (
  <EmptyState picture={iconRegistry.bag48Px} tx="cart.empty" style={$emptyList.banner}>
    <ShopCTA />
  </EmptyState>
)

type Props = { nostoCampaigns?: Campaigns; nostoLoading?: boolean }

export const EmptyCart = ({ nostoCampaigns, nostoLoading }: Props) => (
  <RecommendedGrid campaign={nostoCampaigns?.trending} loading={nostoLoading} titleTx="cart.trendingToday">
    <EmptyCartBanner />
    <LocalRecentlyViewed showFullList containerStyle={$emptyList.recentlyViewed} />
  </RecommendedGrid>
)

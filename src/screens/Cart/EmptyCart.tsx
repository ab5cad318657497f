import { Image, View } from 'react-native'
import { Text } from '@/components'
import { ShopCTA } from '@/features/cart'
import { LocalRecentlyViewed } from '@/features/recentlyViewed'
import { iconRegistry } from '@/theme'
import { type Campaigns, RecommendedGrid } from './RecommendedGrid'
import { $emptyList } from './styles'

export const EmptyCartBanner = () => (
  <View style={$emptyList.banner}>
    <Image source={iconRegistry.bag48Px} style={$emptyList.icon} />
    <Text center tx="cart.empty" />
    <ShopCTA />
  </View>
)

type Props = { nostoCampaigns?: Campaigns; nostoLoading?: boolean }

export const EmptyCart = ({ nostoCampaigns, nostoLoading }: Props) => (
  <RecommendedGrid campaign={nostoCampaigns?.trending} loading={nostoLoading} titleTx="cart.trendingToday">
    <EmptyCartBanner />
    <LocalRecentlyViewed showFullList containerStyle={$emptyList.recentlyViewed} />
  </RecommendedGrid>
)

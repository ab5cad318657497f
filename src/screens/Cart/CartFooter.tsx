import { View } from 'react-native'
import { FeatureFlagKey, useFeatureFlag } from '@/analytics'
import { AddToBagTextWithIcon, useAddedToCartNotice } from '@/features/cart'
import { NostoCarousel, PIPItem } from '@/features/product/tile'
import { RecentlyViewed } from '@/features/recentlyViewed'
import { useNostoProductNavigator } from '@/navigation'
import { selectCart } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import type { ProductRecord } from '@/types'
import type { Campaigns } from './RecommendedGrid'
import { $cartComponent } from './styles'
import { Totals } from './Totals'

type Props = { nostoCampaigns?: Campaigns; nostoLoading?: boolean }

export function CartFooter({ nostoCampaigns, nostoLoading }: Props) {
  const items = useAppSelector(selectCart)?.items ?? []
  const openProduct = useNostoProductNavigator()
  const hasQuickPicks = useFeatureFlag(FeatureFlagKey.SHOW_CART_QUICK_PICKS, false)
  return (
    <View style={$cartComponent.footer}>
      <Totals />
      <RecentlyViewed
        campaign={nostoCampaigns?.recentlyViewed}
        loading={nostoLoading}
        showFullList
        excludedProducts={items.map(({ productId }) => productId)}
        title="recentlyViewed.stillInterested"
        onPress={openProduct}
      />
      {hasQuickPicks && <QuickPicks campaign={nostoCampaigns?.quickPicks} loading={nostoLoading} />}
    </View>
  )
}

/** Products that can be put into the cart on the spot. */
function QuickPicks({
  campaign,
  loading,
}: Pick<React.ComponentProps<typeof NostoCarousel>, 'campaign' | 'loading'>) {
  const openProduct = useNostoProductNavigator(campaign)
  const confirm = useAddedToCartNotice()
  return (
    <NostoCarousel
      campaign={campaign}
      loading={loading}
      renderItem={({ item, index }) => (
        <CartFooterProduct
          product={item}
          index={index}
          onPress={(product) => openProduct(product)}
          onAddToBagSuccess={confirm}
        />
      )}
    />
  )
}

type ProductProps = {
  product: ProductRecord
  index: number
  onPress: (product: ProductRecord) => void
  onAddToBagSuccess: () => void
}

const CartFooterProduct = ({ product, index, onPress, onAddToBagSuccess }: ProductProps) => (
  <View style={$cartComponent.quickPick}>
    <PIPItem
      product={product}
      index={index}
      onPress={onPress}
      hideFavoriteIndicator
      hidePercentSavings
      hidePromoText
    />
    <AddToBagTextWithIcon product={product} afterAddToBag={onAddToBagSuccess} />
  </View>
)

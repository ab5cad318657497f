import { FlatList, View } from 'react-native'
import { EmptyState } from '@/components'
import { LoadFailure } from '@/components/LoadFailure'
import { CartItemsGhost, ShopCTA } from '@/features/cart'
import { UnknownCustomer, useProductNavigator, useVisitRenewal } from '@/navigation'
import { fetchSaveForLater, selectSaveForLater } from '@/store/favorites'
import { useNostoOtherPage } from '@/store/recommendations'
import {
  selectCartLoading,
  selectCustomerId,
  selectIsCustomerUnknown,
  selectIsLoggedIn,
} from '@/store/selectors'
import { useAppDispatch, useAppSelector } from '@/store/store'
import { illustrations } from '@/theme'
import type { CartItemRecord } from '@/types'
import { reportError } from '@/utils/errors'
import { type Campaigns, RecommendedGrid } from './RecommendedGrid'
import { SaveForLaterItem } from './SaveForLaterItem'
import { savedLines } from './savedLines'
import { $cartItems, $emptyList } from './styles'
import { useMoveToCart } from './useMoveToCart'

const kSlots = { forYou: 'app-saveforlater-nosto-1' }

/** What the shopper wants to keep an eye on without buying it yet. */
export function SaveForLaterComponent() {
  const dispatch = useAppDispatch()
  const isLoggedIn = useAppSelector(selectIsLoggedIn)
  const isUnknown = useAppSelector(selectIsCustomerUnknown)
  const customerId = useAppSelector(selectCustomerId)
  const isCartLoading = useAppSelector(selectCartLoading)
  const { value: entries, loading, error } = useAppSelector(selectSaveForLater)
  const [nostoCampaigns, nostoLoading] = useNostoOtherPage('corvane://cart', kSlots)
  const openProduct = useProductNavigator()
  const moveToCart = useMoveToCart()

  const hasFailed = isLoggedIn && error !== undefined && !entries
  const retry = () => fetchSaveForLater(dispatch, customerId).catch(reportError)
  useVisitRenewal(() => hasFailed && retry())

  const lines = savedLines(entries)
  const openItem = ({ product, productId, title }: CartItemRecord) =>
    openProduct(product ?? { id: productId, title })

  if (isUnknown) return <UnknownCustomer />
  if (hasFailed) return <LoadFailure onRetry={retry} />
  if (!isLoggedIn || !(loading || lines.length)) {
    return <EmptySaveForLater nostoCampaigns={nostoCampaigns} nostoLoading={nostoLoading} />
  }
  return (
    <FlatList
      data={lines}
      keyExtractor={({ itemId }, index) => itemId || String(index)}
      renderItem={({ item }) => (
        <SaveForLaterItem
          item={item}
          cartLoading={isCartLoading}
          onItemPress={openItem}
          onAddToCart={moveToCart}
        />
      )}
      ItemSeparatorComponent={Separator}
      ListEmptyComponent={CartItemsGhost}
    />
  )
}

const Separator = () => <View style={$cartItems.separator} />

type EmptyProps = { nostoCampaigns?: Campaigns; nostoLoading?: boolean }

const EmptySaveForLater = ({ nostoCampaigns, nostoLoading }: EmptyProps) => (
  <RecommendedGrid campaign={nostoCampaigns?.forYou} loading={nostoLoading} titleTx="cart.recommendedForYou">
    <EmptySaveForLaterBanner />
  </RecommendedGrid>
)

const EmptySaveForLaterBanner = () => (
  <EmptyState picture={illustrations.emptySaved} tx="cart.emptySaveForLater" style={$emptyList.banner}>
    <ShopCTA />
  </EmptyState>
)

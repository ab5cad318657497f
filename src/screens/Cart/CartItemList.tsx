import type { ReactElement } from 'react'
import { FlatList, View } from 'react-native'
import { ErrorAlertMessage, Text } from '@/components'
import { translate } from '@/i18n'
import { selectCartLoading, selectRestrictedCartItems } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import type { CartItemRecord } from '@/types'
import { CartItem } from './CartItem'
import { RemovedCartItem } from './RemovedCartItem'
import { hasOutOfStockItems } from './stock'
import { $cartItems } from './styles'

type Props = {
  /** What is shown, with the line that can still be brought back */
  items: CartItemRecord[]
  /** What the cart holds */
  cartItems: CartItemRecord[]
  /** Above what keeps the shopper from the checkout */
  HeaderComponent?: ReactElement | false
  FooterComponent: ReactElement
  pendingRemoveItemId?: string
  loadingItemId?: string
  onItemPress: (line: CartItemRecord) => void
  onItemRemove: (line: CartItemRecord, isSavedForLater?: boolean) => Promise<void>
  onItemRemoveUndo: (line: CartItemRecord) => void
}

export function CartItemList({
  items,
  cartItems,
  HeaderComponent,
  FooterComponent,
  pendingRemoveItemId,
  loadingItemId,
  onItemPress,
  onItemRemove,
  onItemRemoveUndo,
}: Props) {
  const isCartLoading = useAppSelector(selectCartLoading)
  return (
    <FlatList
      data={items}
      keyExtractor={({ itemId }, index) => itemId || String(index)}
      renderItem={({ item }) =>
        item.itemId === pendingRemoveItemId ? (
          <RemovedCartItem
            item={item}
            loading={isCartLoading || item.itemId === loadingItemId}
            onItemRemoveUndo={onItemRemoveUndo}
          />
        ) : (
          <CartItem item={item} onItemPress={onItemPress} onItemRemove={onItemRemove} />
        )
      }
      ItemSeparatorComponent={Separator}
      ListHeaderComponent={
        <>
          {HeaderComponent}
          <Obstacles cartItems={cartItems} />
        </>
      }
      ListFooterComponent={FooterComponent}
    />
  )
}

const Separator = () => <View style={$cartItems.separator} />

/** What keeps the shopper from the checkout. */
function Obstacles({ cartItems }: { cartItems: CartItemRecord[] }) {
  const restrictedIds = useAppSelector(selectRestrictedCartItems) ?? []
  const restricted = cartItems.find(({ itemId }) => restrictedIds.includes(itemId))
  const brand = restricted?.product?.brandInfo?.brand
  return (
    <>
      {brand && (
        <ErrorAlertMessage
          title={translate('cart.stateRestricted', { brand })}
          containerStyle={$cartItems.restriction}
        />
      )}
      {hasOutOfStockItems(cartItems) && (
        <Text type="bodySm" tx="cart.outOfStockError" style={$cartItems.notice} />
      )}
    </>
  )
}

import { memo, useState } from 'react'
import {
  LoadingProductListItem,
  ProductListItem,
  ProductListSwipeAction,
  useCartFailureNotice,
} from '@/features/cart'
import { useSaveForLater } from '@/features/favorites'
import { translate } from '@/i18n'
import { useUnlockPromotions } from '@/navigation'
import { SwipeRow } from '@/platform/swipeRow'
import { removeSaveForLater } from '@/store/favorites'
import { selectLoyaltyProfile } from '@/store/loyalty'
import { selectCustomerId } from '@/store/selectors'
import { useAppDispatch, useAppSelector } from '@/store/store'
import { FavoriteSourceLocation } from '@/types'
import { delay } from '@/utils/async'
import { reportError } from '@/utils/errors'
import { whilePresent } from '@/utils/presence'
import { OutOfStockActions, RowAction } from './rowActions'
import type { SavedLine } from './savedLines'
import { isOutOfStock } from './stock'

/** After which a connection that was lost for a moment is there again (ms) */
const kPause = 5000

type Props = {
  item: SavedLine
  cartLoading?: boolean
  onItemPress: (line: SavedLine) => void
  onAddToCart: (line: SavedLine) => Promise<boolean>
}

export const SaveForLaterItem = memo(function SaveForLaterItem({
  item,
  cartLoading,
  onItemPress,
  onAddToCart,
}: Props) {
  const dispatch = useAppDispatch()
  const customerId = useAppSelector(selectCustomerId)
  const loyaltyTierId = useAppSelector(selectLoyaltyProfile)?.loyaltyTierId
  const { trackMoveToBag } = useSaveForLater(FavoriteSourceLocation.Cart, item.product, item.variant)
  const unlockPromotions = useUnlockPromotions()
  const [isBusy, setIsBusy] = useState(false)

  const reportFailure = useCartFailureNotice()

  const run = async (work: () => Promise<void>) => {
    setIsBusy(true)
    await work().catch(reportFailure)
    setIsBusy(false)
  }
  // By the entry's own ids: product and variant may have left the shop.
  const removeEntry = () => removeSaveForLater(dispatch, customerId, item.productId, item.savedVariantId)
  const remove = () => run(removeEntry)
  const move = () =>
    run(async () => {
      const goOn = whilePresent()
      if (!(await onAddToCart(item))) return
      // The item is in the cart, which has been said. Who still saw it here would move it once more.
      const leave = () => goOn(removeEntry)
      await leave()
        .catch(() => delay(kPause).then(leave))
        .catch(reportError)
      trackMoveToBag()
    })
  if (isBusy) return <LoadingProductListItem />

  return (
    <SwipeRow
      renderRightActions={() => <ProductListSwipeAction disableRemove={cartLoading} onItemRemove={remove} />}
    >
      <ProductListItem
        cartItem={item}
        title={item.title}
        loyaltyTierId={loyaltyTierId}
        CTAComponent={
          isOutOfStock(item) ? (
            <OutOfStockActions tx="cart.soldOut" onRemove={remove} />
          ) : (
            <RowAction icon="addToBag" tx="cart.moveToBag" onPress={move} />
          )
        }
        onPress={() => onItemPress(item)}
        onRemove={remove}
        onSignIn={unlockPromotions}
        removeCtaProps={{ accessibilityLabel: translate('a11y.product.cart.remove', { title: item.title }) }}
      />
    </SwipeRow>
  )
})

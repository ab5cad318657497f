import { use } from 'react'
import { Button, ButtonType } from '@/components/Button'
import { ProductOptionsContext } from '@/store/productOptions'
import { AddToCartButton } from './AddToCartButton'
import { $purchaseBar, PurchaseBar } from './PurchaseBar'
import { SoldOut } from './SoldOut'
import { type PurchaseOutcome, useBuyNow } from './usePurchases'

type Props = PurchaseOutcome & { disabled?: boolean; bottomInset?: number }

/** The two ways to buy what is chosen, or the notice that it is gone. */
export function CartOptions({ disabled, bottomInset, ...outcome }: Props) {
  const { isSelectedVariantSoldOut } = use(ProductOptionsContext)
  const buyNow = useBuyNow(outcome)
  return (
    <PurchaseBar bottomInset={bottomInset}>
      {isSelectedVariantSoldOut ? (
        <SoldOut />
      ) : (
        <>
          <Button
            type={ButtonType.secondary}
            disabledType={ButtonType.secondaryInactive}
            tx="pdp.buyNow"
            enableLoading
            disabled={disabled}
            onPress={buyNow}
            style={$purchaseBar.half}
          />
          <AddToCartButton {...outcome} disabled={disabled} style={$purchaseBar.half} />
        </>
      )}
    </PurchaseBar>
  )
}

import { TopBar } from '@/components'
import { CartItemEditComponent } from '@/features/cart'
import { type ModalName, type ModalProps, makeModal } from '@/navigation'
import { ProductOptionsContext, useProductOptions } from '@/store/productOptions'
import type { CartItemRecord } from '@/types'

type Props = ModalProps & { item: CartItemRecord }

declare module '@/navigation/params' {
  interface Modals {
    [ModalName.CartItemEdit]: Props
  }
}

/** Changes a line of the cart. */
function CartItemEdit({ item, resolve, reject }: Props) {
  const { product, variant, quantity, itemId } = item
  const options = useProductOptions(false, product, variant, variant?.optionValues, quantity, itemId)
  return (
    <ProductOptionsContext value={options}>
      <TopBar titleTx="cart.editItem" onPressLeftIcon={reject} withSeparator />
      <CartItemEditComponent item={item} onSave={() => resolve()} />
    </ProductOptionsContext>
  )
}

export const CartItemEditModal = makeModal(CartItemEdit)

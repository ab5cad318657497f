import { TopBar } from '@/components'
import { CartItemEditComponent } from '@/features/cart'
import { type ModalName, type ModalProps, makeModal } from '@/navigation'
import { ProductOptionsContext, useProductOptions } from '@/store/productOptions'
import type { CartItemRecord } from '@/types'

type Props = ModalProps & { item: CartItemRecord }

declare module '@/navigation/params' {
  interface Modals {
    [ModalName.CartItemAdd]: Props
  }
}

/** Puts a product of a list into the cart, once its variant is chosen. */
function CartItemAddContent({ item, resolve, reject }: Props) {
  const { product, variant } = item
  const options = useProductOptions(true, product, variant, variant?.optionValues)
  return (
    <ProductOptionsContext value={options}>
      <TopBar titleTx="cart.chooseSizeAndColor" onPressLeftIcon={reject} withSeparator />
      <CartItemEditComponent item={item} ctaTx="common.addToBag" onSave={() => resolve()} />
    </ProductOptionsContext>
  )
}

export const CartItemAdd = makeModal(CartItemAddContent)

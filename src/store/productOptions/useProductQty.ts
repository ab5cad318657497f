import { useState } from 'react'
import { selectCart } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import type { ProductRecord } from '@/types'
import { countInCart, findQuantityLimit, mayAddToCart } from './limits'
import type { ChosenVariant } from './variants'

/** How many pieces are wanted, and how many may be: stock, order limit and what the cart holds already. */
export function useProductQty(
  product?: ProductRecord,
  variant?: ChosenVariant,
  initialQty = 1,
  itemId?: string,
) {
  const cart = useAppSelector(selectCart)
  const [wanted, setQuantitySelected] = useState(initialQty)
  const subject = { product, variant }
  const inCart = countInCart(cart, subject, itemId)
  const quantityLimit = findQuantityLimit(subject, inCart)
  const quantitySelected = Math.max(Math.min(wanted, quantityLimit), 1)
  if (quantitySelected !== wanted) setQuantitySelected(quantitySelected)

  return {
    ...inCart,
    quantitySelected,
    setQuantitySelected,
    quantityLimit,
    orderLimit: product?.limitPerOrder,
    canAddToCart: mayAddToCart(subject, quantitySelected, inCart, cart),
  }
}

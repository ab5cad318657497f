import type { CartRecord, ProductRecord } from '@/types'
import { getProductResId } from '@/utils/ids'
import type { ChosenVariant } from './variants'

export const kNoLimit = Number.MAX_SAFE_INTEGER
/** Pieces that a cart can hold. */
export const kCartLimit = 30

type Subject = { product?: ProductRecord; variant?: ChosenVariant }
type InCart = { productQtyInCart: number; variantQtyInCart: number }

/** How much of a product lies in the cart already; the line that is being edited does not count. */
export function countInCart(
  cart: CartRecord | undefined,
  { product, variant }: Subject,
  itemId?: string,
): InCart {
  const count = { productQtyInCart: 0, variantQtyInCart: 0 }
  const [productNumber] = getProductResId(product?.id)
  for (const line of cart?.items ?? []) {
    if (itemId && line.itemId === itemId) continue
    if (productNumber && getProductResId(line.productId)[0] === productNumber) {
      count.productQtyInCart += line.quantity
    }
    if (variant?.id && line.variant?.id === variant.id) count.variantQtyInCart += line.quantity
  }
  return count
}

/** The most that can be asked for. What nobody knows does not limit. */
export const findQuantityLimit = ({ product, variant }: Subject, { productQtyInCart }: InCart) =>
  Math.min(
    // The product's total says nothing of a variant with a stock of its own: another one may have been oversold.
    variant?.inventory?.stock ?? product?.inventory?.stock ?? kNoLimit,
    (product?.limitPerOrder ?? kNoLimit) - productQtyInCart,
  )

const hasStock = (goods: Pick<ChosenVariant, 'inventory' | 'available'>, quantity: number) =>
  goods.inventory?.stock === undefined ? goods.available !== false : goods.inventory.stock >= quantity

/** Whether the cart can hold so many pieces more. Less always fits. */
export const hasRoomFor = (pieces: number, cart?: CartRecord) =>
  pieces <= 0 || pieces + (cart?.itemCount ?? 0) <= kCartLimit

/** The cart's limit, the product's own and the stock. */
export function mayAddToCart(
  { product, variant }: Subject,
  quantity: number,
  { productQtyInCart, variantQtyInCart }: InCart,
  cart?: CartRecord,
) {
  if (!product) return false
  const isInStock = variant?.inventory
    ? hasStock(variant, quantity + variantQtyInCart)
    : hasStock(product, quantity + productQtyInCart)
  const isWithinOrderLimit = quantity + productQtyInCart <= (product.limitPerOrder ?? kNoLimit)
  return isInStock && isWithinOrderLimit && hasRoomFor(quantity, cart)
}

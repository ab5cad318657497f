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
    kNoLimit,
    variant?.inventory?.stock ?? kNoLimit,
    product?.inventory?.stock ?? kNoLimit,
    (product?.limitPerOrder ?? kNoLimit) - productQtyInCart,
  )

const hasStock = (goods: Pick<ChosenVariant, 'inventory' | 'available'>, quantity: number) =>
  goods.inventory?.stock === undefined ? Boolean(goods.available) : goods.inventory.stock >= quantity

/** Whether the cart's limit and the product's own allow one more piece. */
export const hasRoomFor = (product: ProductRecord, cart?: CartRecord) =>
  isWithinLimits(product, 1, countInCart(cart, { product }).productQtyInCart, cart?.itemCount ?? 0)

const isWithinLimits = (product: ProductRecord, quantity: number, inCart: number, cartItemCount: number) =>
  quantity + cartItemCount <= kCartLimit && quantity + inCart <= (product.limitPerOrder ?? kNoLimit)

export function mayAddToCart(
  { product, variant }: Subject,
  quantity: number,
  { productQtyInCart, variantQtyInCart }: InCart,
  cartItemCount: number,
) {
  if (!product) return false
  const isInStock = variant?.inventory
    ? hasStock(variant, quantity + variantQtyInCart)
    : hasStock(product, quantity + productQtyInCart)
  return isInStock && isWithinLimits(product, quantity, productQtyInCart, cartItemCount)
}

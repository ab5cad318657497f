import type { CartItemRecord } from '@/types'
import { getProductResId } from '@/utils/ids'

/** What the checkout's last page says about the order. */
export type OrderConfirmation = {
  orderNumber: string | number
  subtotal: string | number
  presentmentCurrency?: string
  totalTax?: number
  discountCode?: string
  discountAmount?: string | number
  lineItems?: {
    productId?: string | number
    quantity?: number
    price?: string | number
    appliedDiscounts?: { description?: string }[]
  }[]
}

/** The lines of an order as parallel lists, which is how the link service takes them. */
export function purchasedLines({ lineItems = [] }: OrderConfirmation, items: readonly CartItemRecord[]) {
  const lines = lineItems.map((line) => {
    const productId = String(line.productId ?? '')
    const product = items.find((item) => getProductResId(item.product.id)[0] === productId)?.product
    return { ...line, productId, product }
  })
  return {
    sku: lines.map(({ product, productId }) => product?.resourceId ?? productId),
    quantity: lines.map(({ quantity }) => quantity ?? 0),
    price: lines.map(({ price }) => Number(price)),
    product_name: lines.map(({ product }) => product?.title ?? ''),
    brand: lines.map(({ product }) => product?.brandInfo?.brand ?? ''),
    coupon: lines.map(({ appliedDiscounts }) => appliedDiscounts?.[0]?.description ?? ''),
    cat: lines.map(({ product }) => product?.primaryCategoryId ?? ''),
  }
}

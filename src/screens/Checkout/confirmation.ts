import type { OrderConfirmation } from '@/analytics'
import { type CartItemRecord, KvoError } from '@/types'
import { createGid } from '@/utils/ids'
import { makeCurrencyFromAmount } from '@/utils/money'

const fail = (message: string, orderData?: object) =>
  new KvoError('trackOrder', { message, extras: orderData && { orderData } })

function parse(text: string) {
  try {
    return JSON.parse(text) ?? {}
  } catch {
    // The parser's own message would quote the text, which may tell of the buyer.
    throw fail('The order confirmation page sent no JSON')
  }
}

/** Takes what is known to be about the order, and nothing of its buyer. */
export function readConfirmation(text: string) {
  const { orderNumber, subtotal, presentmentCurrency, totalTax, discountCode, discountAmount, lineItems } =
    parse(text)
  const order = {
    orderNumber,
    subtotal,
    presentmentCurrency: presentmentCurrency ?? undefined,
    totalTax,
    discountCode,
    discountAmount,
    lineItems: Array.isArray(lineItems) ? lineItems : [],
  }
  if (orderNumber == null) throw fail('Missing "orderNumber" from order confirmation page', order)
  const amount = makeCurrencyFromAmount(subtotal, order.presentmentCurrency)
  if (!amount) throw fail('Missing "subtotal" from order confirmation page', order)
  return { order: order as OrderConfirmation, amount }
}

/** The lines of an order whose cart the app does not hold, as far as the confirmation tells. */
export const orderedItems = ({ lineItems = [], presentmentCurrency }: OrderConfirmation): CartItemRecord[] =>
  lineItems.map(({ productId = '', quantity = 0, price }) => {
    const id = createGid('Product', productId)
    const amount = makeCurrencyFromAmount(price, presentmentCurrency)
    return {
      itemId: '',
      productId: id,
      product: { id, resourceId: String(productId), title: '', images: [], price: amount! },
      title: '',
      images: [],
      quantity,
      price: amount,
    }
  })

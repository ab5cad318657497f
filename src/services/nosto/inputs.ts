/*
 * Shapes cart lines and customers into inputs for the service, with bare resource numbers in place
 * of global ids.
 */
import type { CartItemRecord, CustomerRecord } from '@/types'
import { getCustomerResId, getProductResId } from '@/utils/ids'

export const nostoPurchasedItems = (items: CartItemRecord[]) =>
  items.map(({ title, productId, quantity }) => ({
    name: title,
    productId: getProductResId(productId)[0],
    quantity,
  }))

/** The service learns the customer's number and nothing else. */
export function nostoCustomerInfo(customer?: CustomerRecord) {
  const [customerReference] = getCustomerResId(customer?.customerId)
  // Undefined, not an object without a reference, is what tells callers that this is a guest.
  return customerReference ? { customerReference } : undefined
}

/*
 * Checks how an order becomes the app's record. Each test reads the sandbox's order through the
 * data source's own request and then replaces a few fields, so the rest of the order keeps the
 * shape of an answer. The cases cover the status, missing parts and the shop's notes on the
 * payment.
 */
import '@test/sandbox'
import type { OrderFragment } from '../sdk/generated/graphql'
import { shopifyDataSource } from '../shopifyDataSource'
import { order as normalizeOrder } from './order'

const readOrder = async () => {
  // All optional parts are asked for, since the normalizer also reads tags and availability.
  const { node } = await shopifyDataSource.sdk.orderDetailsById({
    id: 'gid://shopify/Order/986',
    includeInventory: true,
    includeProductTags: true,
    includeStoreAvailability: true,
  })
  return node as OrderFragment
}

const kCanceled = '2024-05-01T00:00:00Z'

test.each([
  { fulfillmentStatus: 'UNFULFILLED', canceledAt: null, status: 'Processing' },
  { fulfillmentStatus: 'IN_PROGRESS', canceledAt: null, status: 'Processing' },
  { fulfillmentStatus: 'PARTIALLY_FULFILLED', canceledAt: null, status: 'Shipped' },
  { fulfillmentStatus: 'FULFILLED', canceledAt: null, status: 'Shipped' },
  { fulfillmentStatus: 'RESTOCKED', canceledAt: kCanceled, status: 'Cancelled' },
] as const)('$fulfillmentStatus, canceled at $canceledAt: $status', async ({ status, ...fields }) => {
  // The replaced fields come after the order's own, so they decide. The date of cancellation
  // outweighs the fulfillment status.
  expect(normalizeOrder({ ...(await readOrder()), ...fields }).status).toBe(status)
})

test('a rewards credit that cannot be read does not cost the order', async () => {
  const order = await readOrder()
  const note = (key: string, value: string) => ({ ...order.metafields[0]!, key, value })
  // The leading plus makes the amount unreadable. It then counts as no credit, and the total stays
  // at the full 177.5.
  const metafields = [note('has_loyalty_credit', 'true'), note('loyalty_credit_amount', '+12.50')]
  const { loyaltyCredit, orderTotal } = normalizeOrder({ ...order, metafields })
  expect([loyaltyCredit.hasCredit, orderTotal.value.toNumber()]).toEqual([false, 177.5])
})

test('what an order lacks is left out', async () => {
  const order = await readOrder()
  const [fulfillment] = order.successfulFulfillments!
  // A parcel with neither number nor address. Two of them in the second fulfillment must still get
  // different ids, which the test expects as 1-0 and 1-1.
  const unnamed = { number: null, url: null }
  const [line] = order.lineItems.edges
  const record = normalizeOrder({
    ...order,
    lineItems: { edges: [{ node: { ...line!.node, quantity: 0, variant: null } }] },
    successfulFulfillments: [fulfillment!, { ...fulfillment!, trackingInfo: [unnamed, unnamed] }],
  })
  expect(record.shipments?.map(({ id }) => id)).toEqual(['98610101', '1-0', '1-1'])
  // Without a variant the line keeps its title but has an empty id and cannot be ordered again.
  expect(record.productItems).toMatchObject([
    { itemId: '', title: 'Acme Silk Dress', inventory: { orderable: false } },
  ])
  // The quantity is 0, so no price of a piece can be worked out from the line's total.
  expect(record.productItems[0]?.price).toBeUndefined()

  // An order without an address is still read: the billing address is undefined and the shipments
  // are an empty list.
  const lost = normalizeOrder({ ...order, shippingAddress: null })
  expect([lost.billingAddress, lost.shipments]).toEqual([undefined, []])
})

test('the notes on the payment are read whatever their writing', async () => {
  const note = (key: string, value: string) => ({ namespace: 'kvo', key, value }) as any
  // The null stands for a note that the order does not have; it has to be skipped without an
  // error.
  const metafields = [
    note('payment_method', 'Apple Pay'),
    note('last_four', '•• 4242'),
    null,
    note('has_loyalty_credit', 'true'),
    note('loyalty_credit_amount', '12.50'),
  ]
  const record = normalizeOrder({
    ...(await readOrder()),
    metafields,
    totalPriceV2: { amount: '100.0', currencyCode: 'USD' },
  })
  // Both notes are reduced to small letters and digits, so the space and the dots are gone.
  expect(record.paymentCard).toEqual({ paymentMethod: 'applepay', lastFour: '4242' })
  expect(record.loyaltyCredit.hasCredit).toBe(true)
  // The credit is taken off the total: 100 − 12.5 = 87.5.
  expect(record.orderTotal.value.toNumber()).toBe(87.5)
})

/*
 * Builds the API's answer for a stored order. orderShape works out the totals, the code's discount
 * and the promotions once, and its inner functions for lines, metafields and parcels share them. A
 * cancellation is applied while reading: the order keeps its prices, the current amounts become 0
 * and the original ones stay.
 */
import type { Discount, Order, OrderLine, Sandbox, World } from '../types.ts'
import { findVariant, fullTitle, recallProduct } from '../world/products.ts'
import { mailingAddress } from './places.ts'
import { variantShape } from './products.ts'
import { connection, gid, money, type Shape } from './schema.ts'
import { codePercentage, lineTotal, orderTotals } from './totals.ts'

const kCarrier = 'Corvane Parcels'

/** Oldest first. */
export const customerOrders = (world: World, customer: number): Order[] =>
  [...world.orders.values()]
    .filter((order) => order.customer === customer)
    .sort((one, other) => Date.parse(one.placedAt) - Date.parse(other.placedAt) || one.id - other.id)

function shippingAddress(world: World, order: Order): Shape {
  // The address comes from the customer's book as it is now, not from the order, so a new
  // preferred address also shows on old orders. The preferred one goes first, then the first in
  // the book, then the Dallas address below.
  const customer = world.customers.get(order.customer)
  const addresses = customer?.addresses ?? []
  const known = addresses.find((address) => address.preferred) ?? addresses[0]
  // The spread must follow the built-in address to replace it, its id included, and must precede
  // the names, whose || also passes over empty strings. Without a known address, order 10001 gets
  // the id 1000100.
  return mailingAddress({
    id: order.id * 100,
    address1: '1 Main Street',
    city: 'Dallas',
    province: 'TX',
    zip: '75201',
    ...known,
    // A parcel needs a whole name, even when the account has none.
    firstName: known?.firstName || customer?.firstName || 'Corvane',
    lastName: known?.lastName || customer?.lastName || 'Shopper',
  })
}

function discountOf(order: Order): Shape | undefined {
  // At 0 percent there is no discount to show, and undefined makes orderShape leave it out of both
  // the applications and the lines.
  const percentage = codePercentage(order.code)
  if (percentage === 0) return undefined
  return {
    __typename: 'DiscountCodeApplication',
    applicable: true,
    code: order.code,
    allocationMethod: 'ACROSS',
    targetSelection: 'ALL',
    targetType: 'LINE_ITEM',
    value: { __typename: 'PricingPercentageValue', percentage },
  }
}

const promotionShape = ({ title, percentage }: Discount): Shape => ({
  __typename: 'AutomaticDiscountApplication',
  title,
  allocationMethod: 'EACH',
  targetSelection: 'ENTITLED',
  targetType: 'LINE_ITEM',
  value: { __typename: 'PricingPercentageValue', percentage },
})

const fulfillmentStatus = ({ lines }: Order) => {
  // Any tracking value counts as shipped, even an empty string; such a parcel then shows null for
  // its number and address.
  const shipped = lines.filter((line) => line.tracking !== undefined).length
  // Has to come first: an order without lines would otherwise compare 0 with 0 and count as
  // fulfilled. One shipped line out of three gives PARTIALLY_FULFILLED.
  if (shipped === 0) return 'UNFULFILLED'
  return shipped === lines.length ? 'FULFILLED' : 'PARTIALLY_FULFILLED'
}

export function orderShape(sandbox: Sandbox, order: Order): Shape {
  const { world } = sandbox
  const { subtotal, total, lineDiscounts } = orderTotals(order)
  const discount = discountOf(order)
  // Keyed by title, so a promotion on several lines is listed once, and each line's allocation
  // points to that same object. Of two entries with one title the later wins.
  const promotions = new Map(
    order.lines.flatMap(({ discounts = [] }) => discounts.map((one) => [one.title, promotionShape(one)])),
  )

  const lineShape = (line: OrderLine): Shape => {
    // A variant that can no longer be found leaves null in the variant field, but the line can
    // still have its title: the product's number is the variant's without the last two digits, so
    // 10101 leads to 101.
    const found = findVariant(world, line.variant)
    const product = found?.product ?? recallProduct(world, Math.floor(line.variant / 100))
    const allocation = (amount: number, discountApplication: unknown) => ({
      allocatedAmount: money(amount),
      discountApplication,
    })
    // Promotion amounts are per piece, so 10 off each of 2 pieces is shown as 20. The share of the
    // code is already for the whole line and is found by the line's position, so the line must be
    // the very object from order.lines.
    return {
      title: product ? fullTitle(product) : 'Former product',
      quantity: line.quantity,
      currentQuantity: order.canceledAt ? 0 : line.quantity,
      customAttributes: line.finalSale ? [{ key: 'Return', value: 'Final Sale' }] : [],
      discountAllocations: [
        ...(line.discounts ?? []).map(({ title, amount }) =>
          allocation(amount * line.quantity, promotions.get(title)),
        ),
        ...(discount ? [allocation(lineDiscounts[order.lines.indexOf(line)] ?? 0, discount)] : []),
      ],
      discountedTotalPrice: money(lineTotal(line)),
      originalTotalPrice: money(line.price * line.quantity),
      variant: found ? variantShape(sandbox, found.product, found.variant) : null,
    }
  }

  // An undefined note means that the metafield does not exist. Without credit both loyalty notes
  // are undefined, rather than "false" and "0".
  const notes: Record<string, string | undefined> = {
    payment_method: order.card?.method,
    last_four: order.card?.lastFour,
    has_loyalty_credit: order.credit > 0 ? 'true' : undefined,
    loyalty_credit_amount: order.credit > 0 ? `${order.credit}` : undefined,
  }
  const metafield = ({ namespace, key }: { namespace: string; key: string }) => {
    const value = namespace === 'kvo' ? notes[key] : undefined
    // Null keeps the place of the identifier, so the answers stay in the order of the request.
    if (value === undefined) return null
    const id = gid('Metafield', `${order.id}-${key}`)
    const at = order.placedAt
    return { id, namespace, key, value, type: 'string', description: null, createdAt: at, updatedAt: at }
  }

  // Each shipped line is a parcel of its own, even when two lines have the same tracking number.
  const fulfillment = (line: OrderLine): Shape => ({
    trackingCompany: kCarrier,
    trackingInfo: [
      {
        number: line.tracking || null,
        url: line.tracking ? `${sandbox.site('tracking')}/${line.tracking}` : null,
      },
    ],
    fulfillmentLineItems: connection([line], () => ({ quantity: line.quantity, lineItem: lineShape(line) })),
  })

  const nothing = money(0)
  // For a canceled order with a total of 78.4, currentTotalPrice is 0, while originalTotalPrice
  // and totalRefundedV2 are both 78.4.
  return {
    __typename: 'Order',
    id: gid('Order', order.id),
    name: `${order.id}`,
    orderNumber: order.id,
    email: order.email ?? null,
    phone: null,
    processedAt: order.placedAt,
    canceledAt: order.canceledAt ?? null,
    currencyCode: 'USD',
    customerLocale: 'en',
    customerUrl: null,
    statusUrl: `${sandbox.site('checkout')}/orders/${order.id}`,
    edited: false,
    financialStatus: order.canceledAt ? 'REFUNDED' : 'PAID',
    fulfillmentStatus: fulfillmentStatus(order),
    discountApplications: connection(
      [...promotions.values(), ...(discount ? [discount] : [])],
      (application) => application,
    ),
    lineItems: connection(order.lines, lineShape),
    // A function, because the answer depends on the arguments of the field.
    metafields: ({ identifiers }: { identifiers: { namespace: string; key: string }[] }) =>
      identifiers.map(metafield),
    shippingAddress: shippingAddress(world, order),
    successfulFulfillments: order.lines.filter((line) => line.tracking !== undefined).map(fulfillment),
    subtotalPriceV2: money(subtotal),
    currentSubtotalPrice: money(order.canceledAt ? 0 : subtotal),
    currentTotalDuties: null,
    originalTotalDuties: null,
    currentTotalPrice: money(order.canceledAt ? 0 : total),
    originalTotalPrice: money(total),
    currentTotalTax: money(order.canceledAt ? 0 : order.tax),
    totalPriceV2: money(total),
    totalRefundedV2: order.canceledAt ? money(total) : nothing,
    totalShippingPriceV2: money(order.shipping),
    totalTaxV2: money(order.tax),
  }
}

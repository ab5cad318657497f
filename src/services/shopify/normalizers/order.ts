/*
 * Turns an order from the service into the app's order record. `order` leads: it finds the code
 * for the whole order, works out what that code took off, reads the shop's notes on the payment,
 * and then builds the lines, parcels and status from the helpers. Amounts are kept as Big values,
 * so that sums do not pick up floating-point errors. Missing parts mostly become undefined or
 * empty texts, so that an old or incomplete order can still be shown.
 */
import Big from 'big.js'
import { translate } from '@/i18n/translate'
import type { AddressRecord, ImageArgs, Money, OrderItemRecord, OrderRecord } from '@/types'
import { readList } from '@/utils/answers'
import { reportError } from '@/utils/errors'
import { getOrderResId } from '@/utils/ids'
import { getCurrencyValue, makeCurrency, makeCurrencyFromAmount } from '@/utils/money'
import { productTags } from '@/utils/productTags'
import { getProductTitle } from '@/utils/text'
import type {
  AddressFragment,
  FulfillmentFragment,
  MetafieldFragment,
  OrderFragment,
  OrderItemFragment,
} from '../sdk/generated/graphql'
import { toDate } from './customer'
import { getAppliedDiscount, getItemDiscountedPrice, getOrderDiscountAmount } from './discounts'
import { lineImages } from './image'
import { trackedParcels } from './shipment'
import { getOptions, toVariant } from './variant'

/**
 * The service gives the total of the line, so 60 for 3 pieces makes 20 each.
 */
function unitPrice({ originalTotalPrice, quantity }: OrderItemFragment): Money | undefined {
  const total = makeCurrency(originalTotalPrice)
  if (quantity === 1) return total
  // A quantity of 0 gives no price, as Big throws on a division by zero.
  return quantity > 1 ? { ...total, value: total.value.div(quantity) } : undefined
}

export function orderItem(line: OrderItemFragment, args?: ImageArgs): OrderItemRecord {
  // The variant can be null. The ids and the handle then become empty texts, while title, quantity
  // and price come from the line itself and remain.
  const { variant, quantity } = line
  const product = variant?.product
  const price = unitPrice(line)
  // With a quantity of 0 `price` is undefined, and `getItemDiscountedPrice` then returns before it
  // divides by the quantity.
  const discountedPrice = getItemDiscountedPrice(line.discountAllocations, price, quantity)
  const facts = productTags(product?.tags)
  // `originalPrice` is set only when the line has a discount of its own: 2 pieces at 25 with 5 off
  // the line give a price of 22.5 and an original price of 25. `facts` is spread last, so its
  // fields win over others of the same name.
  return {
    itemId: variant?.id ?? '',
    productId: product?.id ?? '',
    handle: product?.handle ?? '',
    title: getProductTitle(line.title, facts.brandInfo.brand),
    vendorId: product?.vendor,
    description: product?.description,
    images: lineImages(variant, args),
    price: discountedPrice ?? price,
    originalPrice: discountedPrice && price,
    quantity,
    available: variant?.availableForSale,
    options: variant ? getOptions(product?.options, [variant]) : undefined,
    variant: variant ? toVariant(variant, args) : undefined,
    inventory: { orderable: variant?.availableForSale ?? false },
    isFinalSale: line.customAttributes.some(({ key, value }) => key === 'Return' && value === 'Final Sale'),
    ...facts,
  }
}

export function billingAddress(address?: AddressFragment | null): AddressRecord | undefined {
  // A missing address is reported but does not throw, so the rest of the order is still read.
  if (!address) {
    reportError(
      new Error(
        '[shopify.normalizers.customer.billingAddress]\n      Billing Address not found within order',
      ),
    )
    return undefined
  }
  // Unlike `customerAddress`, this keeps an incomplete address and fills the required fields with
  // empty texts, because a past order has to be shown with whatever it has.
  return {
    id: address.id,
    address1: address.address1 ?? '',
    address2: address.address2 ?? undefined,
    city: address.city ?? '',
    companyName: address.company ?? undefined,
    countryCode: address.countryCodeV2 ?? '',
    firstName: address.firstName ?? '',
    fullName: address.name ?? undefined,
    lastName: address.lastName ?? '',
    phone: address.phone ?? undefined,
    postalCode: address.zip ?? '',
    stateCode: address.provinceCode ?? '',
  }
}

/**
 * Makes texts comparable whatever their writing: "Apple Pay" becomes "applepay". A text without
 * any such letter or digit ends up empty and is turned into undefined.
 */
const toKey = (text?: string) => text?.toLowerCase().replace(/[^a-z\d]+/g, '') || undefined

/** What the shop notes on an order about its payment. */
export function readMetafields(metafields: readonly (MetafieldFragment | null)[]) {
  const notes: Record<string, string> = {}
  // Entries can be null. Notes of other namespaces and empty values are skipped, and of two notes
  // with the same key the later one stays.
  for (const field of metafields)
    if (field?.namespace === 'kvo' && field.value) notes[field.key] = field.value

  const amount = makeCurrencyFromAmount(notes.loyalty_credit_amount)
  // A credit needs both the exact text "true" and a readable amount above zero.
  const hasCredit = notes.has_loyalty_credit === 'true' && amount !== undefined && amount.value.gt(0)
  return {
    loyaltyCredit: { hasCredit, amount },
    paymentCard: { paymentMethod: toKey(notes.payment_method), lastFour: toKey(notes.last_four) },
  }
}

/** Where each variant's parcel can be followed. */
export function mapFulfillmentURLs(fulfillments?: readonly FulfillmentFragment[] | null) {
  const addresses: Record<string, string> = {}
  readList(fulfillments, ({ trackingInfo, fulfillmentLineItems }) =>
    readList(fulfillmentLineItems.edges, ({ node }) => {
      // A line whose variant is gone has no key to be filed under and is left out.
      const variantId = node.lineItem.variant?.id
      // Only the first tracking entry counts, and without an address the variant gets an empty
      // text. When a variant is in several fulfillments, the last one read replaces those before
      // it.
      if (variantId) addresses[variantId] = trackingInfo[0]?.url ?? ''
    }),
  )
  return addresses
}

export function getOrderStatus({ canceledAt, fulfillmentStatus }: OrderFragment) {
  // This has to come first, since a canceled order still carries a fulfillment status.
  if (canceledAt) return translate('myOrders.cancelled')
  // One parcel on its way is enough for "shipped"; each other status, a null one included, counts
  // as processing.
  const isShipped = fulfillmentStatus === 'FULFILLED' || fulfillmentStatus === 'PARTIALLY_FULFILLED'
  return translate(isShipped ? 'myOrders.shipped' : 'myOrders.processing')
}

/**
 * The name comes from the caller and is empty if none is given; `args` sets the size of the
 * pictures of the lines.
 */
export function order(order: OrderFragment, customerName = '', args?: ImageArgs): OrderRecord {
  const code = getAppliedDiscount(order.discountApplications.edges.map(({ node }) => node))
  // This is what remained after the discount. It serves first to work back the discount and is
  // then raised by it: 80 left after 20 % off gives a discount of 20 and an `orderSubtotal` of
  // 100.
  const subtotal = makeCurrency(order.subtotalPriceV2)
  const orderDiscount = code && getOrderDiscountAmount(code, order.lineItems.edges, subtotal)
  const total = makeCurrency(order.totalPriceV2)
  const { loyaltyCredit, paymentCard } = readMetafields(order.metafields)

  // `shipments` is undefined when the service gives no fulfillments at all, which differs from an
  // empty list. A missing subtotal or total counts as 0.
  return {
    orderId: order.name,
    resourceId: getOrderResId(order.id)[0] ?? '',
    orderToken: order.id,
    customerName,
    billingAddress: billingAddress(order.shippingAddress),
    creationDate: new Date(order.processedAt),
    currency: order.currencyCode,
    productItems: readList(order.lineItems.edges, ({ node }) => orderItem(node, args)),
    orderDiscountCode: code?.code,
    orderDiscount,
    orderSubtotal: {
      value: subtotal ? subtotal.value.plus(orderDiscount?.value ?? 0) : new Big(0),
      currencyCode: order.currentSubtotalPrice.currencyCode,
    },
    orderShipping: makeCurrency(order.totalShippingPriceV2),
    orderTax: makeCurrency(order.totalTaxV2),
    loyaltyCredit,
    orderTotal: getCurrencyValue(total ? total.value.minus(loyaltyCredit.amount?.value ?? 0) : 0),
    shipments: order.successfulFulfillments
      ? trackedParcels(order.successfulFulfillments, order.shippingAddress)
      : undefined,
    paymentStatus: order.financialStatus ?? undefined,
    paymentCard,
    canceledAt: toDate(order.canceledAt),
    fulfillmentURLMap: mapFulfillmentURLs(order.successfulFulfillments),
    confirmationStatus: order.fulfillmentStatus ?? undefined,
    status: getOrderStatus(order),
    trackingURL: order.statusUrl,
  }
}

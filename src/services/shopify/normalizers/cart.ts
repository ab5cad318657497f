/*
 * Turns the service's cart into the app's cart record. `cart` reads each line with `cartItem` and
 * falls back to `brokenItem` when that throws, so one unreadable product does not cost the shopper
 * the cart. It gathers the readable products on the way, for `productDetails`. Reading a cart also
 * has a side effect: the origin of its checkout address is remembered, and `isOnCheckoutSite`
 * relies on that.
 */
import type { CartItemRecord, CartRecord, CustomerRecord, ImageArgs } from '@/types'
import { readList } from '@/utils/answers'
import { reportError } from '@/utils/errors'
import { makeCurrency } from '@/utils/money'
import { rememberCheckout } from '../checkoutSites'
import type { CartFragment, CartLineFragment } from '../sdk/generated/graphql'
import { customer } from './customer'
import { lineImages } from './image'
import { product as normalizeProduct } from './product'
import { getOptions, inventoryOf, toVariant, variantPrices } from './variant'

/**
 * Throws when the merchandise or its product is missing; `cart` catches this. The variant's prices
 * are spread first, so the fields named below them would win over any of the same name.
 */
export function cartItem(line: CartLineFragment, args?: ImageArgs): CartItemRecord {
  const { merchandise } = line
  const { product } = merchandise
  return {
    ...variantPrices(merchandise),
    itemId: line.id,
    product: normalizeProduct(product, args),
    productId: product.id,
    quantity: line.quantity,
    handle: product.handle,
    title: product.title || merchandise.title,
    vendorId: product.vendor,
    description: product.description,
    images: lineImages(merchandise, args) ?? [],
    available: merchandise.availableForSale,
    options: getOptions(product.options, [merchandise]),
    variant: toVariant(merchandise, args),
    inventory: inventoryOf(merchandise.availableForSale, product.totalInventory),
    totalPrice: makeCurrency(line.estimatedCost.totalAmount),
  }
}

/** A line whose product cannot be read: it cannot be bought, but the shopper can remove it. */
function brokenItem({ id, quantity, merchandise, estimatedCost }: CartLineFragment): CartItemRecord {
  // Any part of the merchandise may be missing here, so each step is optional and ends in an empty
  // text.
  const productId = merchandise?.product?.id ?? ''
  const title = merchandise?.product?.title ?? merchandise?.title ?? ''
  const totalPrice = makeCurrency(estimatedCost.totalAmount)
  // Without a price of its own the piece gets its share of the line: 50 for 2 pieces gives 25. A
  // quantity of 0 divides by 1, since Big throws on a division by zero.
  const price = makeCurrency(merchandise?.priceV2) ?? {
    ...totalPrice,
    value: totalPrice.value.div(quantity || 1),
  }
  return {
    itemId: id,
    product: { id: productId, title, images: [], price, available: false },
    productId,
    quantity,
    title,
    images: [],
    price,
    available: false,
    inventory: { orderable: false },
    totalPrice,
  }
}

/** What the cart knows of its customer goes before what the account says. */
function buyer({
  customer: account,
  email,
  phone,
}: CartFragment['buyerIdentity']): CustomerRecord | undefined {
  // A guest's cart has no customer record, even if the cart itself knows an e-mail address or a
  // phone number.
  if (!account) return undefined
  const record = customer(account)
  // `||` and not `??`, so that an empty text in the cart also gives way to the account's value.
  return { ...record, email: email || record.email, phoneHome: phone || record.phoneHome }
}

export function cart(cart: CartFragment, args?: ImageArgs): CartRecord {
  const productDetails: CartRecord['productDetails'] = []
  const items = readList(cart.lines.edges, ({ node }) => {
    try {
      // The product is added only once the whole line has been read, so a broken line appears in
      // `items` but not in `productDetails`. Its quantity still counts in `itemCount`.
      const item = cartItem(node, args)
      productDetails.push(item.product)
      return item
    } catch (error) {
      reportError(error)
      return brokenItem(node)
    }
  })
  return {
    id: cart.id,
    webviewCheckoutUrl: rememberCheckout(cart.checkoutUrl),
    items,
    productDetails,
    subtotal: makeCurrency(cart.estimatedCost.subtotalAmount),
    total: makeCurrency(cart.estimatedCost.totalAmount),
    tax: makeCurrency(cart.estimatedCost.totalTaxAmount),
    itemCount: items.reduce((sum, { quantity }) => sum + quantity, 0),
    promos: cart.discountCodes.map(({ code, applicable }) => ({ id: code, code, valid: applicable })),
    customerInfo: buyer(cart.buyerIdentity),
  }
}

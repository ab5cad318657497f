/*
 * Answers the queries and mutations for carts, which live in the `carts` map of the world under
 * their ids. A mutation finds the cart, edits it in place and returns it in the shape of the API,
 * together with a list of user errors instead of an exception. Quantities are held to the stock of
 * the variant on the way in, while prices, discounts and tax are not stored but worked out anew
 * each time a cart is shaped.
 */
import { randomBytes } from 'node:crypto'
import type { Cart, Sandbox } from '../types.ts'
import { findVariant } from '../world/products.ts'
import { customerByToken, customerShape } from './customers.ts'
import { variantShape } from './products.ts'
import { connection, gid, money, numberOf, type RootFields, type Shape } from './schema.ts'
import { cartTotals, codePercentage, lineTotal, pricedLines } from './totals.ts'

type Attribute = { key: string; value: string }
/**
 * A quantity that is null or left out counts as 1.
 */
type LineInput = { merchandiseId: string; quantity?: number | null; attributes?: Attribute[] | null }
/**
 * Null and left out both mean "keep what the line has". A quantity of 0 removes the line.
 */
type LineUpdate = {
  id: string
  merchandiseId?: string | null
  quantity?: number | null
  attributes?: Attribute[] | null
}
type BuyerIdentity = { email?: string | null; customerAccessToken?: string | null }
/**
 * `field` is the path to the faulty part of the request, with positions written as strings:
 * ['lines', '0', 'merchandiseId'].
 */
type CartError = { code: string | null; field: string[] | null; message: string }
type Line = Cart['lines'][number]

/**
 * 16 random bytes, written as 32 hex digits.
 */
const secret = () => randomBytes(16).toString('hex')
const error = (message: string, field: string[] | null = null, code: string | null = null): CartError => ({
  code,
  field,
  message,
})

/** The same code as for an unknown cart: only the field tells them apart. */
const unknownVariant = (field: string[]) => error('The merchandise does not exist.', field, 'INVALID')

/**
 * Turns a stored cart into the answer for the client. Discounts are kept per piece and multiplied
 * here: 5 off each of 3 pieces is shown as 15. A code that gives no percentage stays in the list,
 * marked as not applicable. The cart's own email wins over that of its customer, and a tax of null
 * stays null, so it is not mistaken for a tax of zero.
 */
function cartShape(sandbox: Sandbox, cart: Cart): Shape {
  const { world } = sandbox
  const { subtotal, tax, total } = cartTotals(world, cart)
  const customer = world.customers.get(cart.customer ?? 0)
  return {
    id: cart.id,
    lines: connection(pricedLines(world, cart), (line) => ({
      id: line.id,
      quantity: line.quantity,
      attributes: line.attributes,
      discountAllocations: line.discounts.map(({ title, amount }) => ({
        __typename: 'CartAutomaticDiscountAllocation',
        title,
        discountedAmount: money(amount * line.quantity),
      })),
      estimatedCost: {
        subtotalAmount: money(line.price * line.quantity),
        totalAmount: money(lineTotal(line)),
      },
      merchandise: variantShape(sandbox, line.found.product, line.found.variant),
      sellingPlanAllocation: null,
    })),
    attributes: cart.attributes,
    buyerIdentity: {
      countryCode: 'US',
      customer: customer ? customerShape(sandbox, customer) : null,
      email: cart.email ?? customer?.email ?? null,
      phone: customer?.phone ?? null,
    },
    checkoutUrl: `${sandbox.site('checkout')}/checkouts/${cart.key}`,
    createdAt: cart.createdAt,
    updatedAt: cart.updatedAt,
    discountCodes: cart.codes.map((code) => ({ code, applicable: codePercentage(code) > 0 })),
    estimatedCost: {
      subtotalAmount: money(subtotal),
      totalAmount: money(total),
      totalDutyAmount: null,
      totalTaxAmount: tax === null ? null : money(tax),
    },
    note: null,
  }
}

/**
 * Compares attributes as JSON text, so their order counts: the same two attributes the other way
 * round make a different line.
 */
const isSameLine = (one: Line, other: Pick<Line, 'variant' | 'attributes'>) =>
  one.variant === other.variant && JSON.stringify(one.attributes) === JSON.stringify(other.attributes)

/** How many pieces of a variant the cart may still take, apart from those of one line. */
function stockLeft({ world }: Sandbox, cart: Cart, variant: number, apartFrom?: Line) {
  // Lines of one variant with different attributes draw on the same stock. With 5 in stock and
  // lines of 2 and 1, 2 are left; apart from the line of 2, it is 4.
  const taken = cart.lines
    .filter((line) => line !== apartFrom && line.variant === variant)
    .reduce((sum, { quantity }) => sum + quantity, 0)
  // An unknown variant has no stock, and a cart that holds more than the stock gives 0, not a
  // negative number.
  return Math.max(0, (findVariant(world, variant)?.variant.stock ?? 0) - taken)
}

/** `place` is where the request names the lines. */
function addLines(sandbox: Sandbox, cart: Cart, lines: LineInput[], place = ['lines']): CartError[] {
  // Lines are added one after the other, and each sees what the earlier ones took. With 3 in stock
  // and two requests for 2 pieces, the first gets 2 and the second 1. A line that fails does not
  // stop the rest.
  return lines.flatMap(({ merchandiseId, quantity, attributes }, index) => {
    const field = [...place, `${index}`, 'merchandiseId']
    const found = findVariant(sandbox.world, numberOf('ProductVariant', merchandiseId) ?? 0)
    if (!found) return unknownVariant(field)
    // A request for more than is left is cut down without an error: 10 wanted and 4 left adds 4.
    // Only when nothing can be added is the variant reported as sold out.
    const added = Math.min(quantity ?? 1, stockLeft(sandbox, cart, found.variant.id))
    if (added < 1) return error(`${found.product.title} is sold out.`, field)
    const line = { variant: found.variant.id, attributes: attributes ?? [] }
    // An equal line grows instead of appearing twice. The stock check above has already counted
    // its pieces, so the sum stays within the stock.
    const present = cart.lines.find((candidate) => isSameLine(candidate, line))
    if (present) present.quantity += added
    else cart.lines.push({ id: gid('CartLine', secret()), quantity: added, ...line })
    return []
  })
}

/**
 * Sets a new quantity, variant or list of attributes on one line. All checks come before the first
 * edit, so an error leaves the line as it was. Removal is the case of quantity 0 and comes first,
 * so a line can go even if its variant no longer exists.
 */
function updateLine(sandbox: Sandbox, cart: Cart, change: LineUpdate, index: number): CartError[] {
  const line = cart.lines.find(({ id }) => id === change.id)
  const field = ['lines', `${index}`, 'id']
  if (!line) return [error('The merchandise line does not exist.', field, 'INVALID_MERCHANDISE_LINE')]
  const remove = (gone: Line) => cart.lines.splice(cart.lines.indexOf(gone), 1)
  const quantity = change.quantity ?? line.quantity
  if (quantity === 0) {
    remove(line)
    return []
  }
  const variant = change.merchandiseId ? numberOf('ProductVariant', change.merchandiseId) : line.variant
  const found = findVariant(sandbox.world, variant ?? 0)
  if (!found) return [unknownVariant(['lines', `${index}`, 'merchandiseId'])]
  // The line's own pieces are left out of the count, since the new quantity replaces them.
  // Otherwise a line of 3 with 3 in stock could not even keep its 3.
  const allowed = Math.min(quantity, stockLeft(sandbox, cart, found.variant.id, line))
  if (allowed < 1) return [error(`${found.product.title} is sold out.`, field)]

  const next = { variant: found.variant.id, attributes: change.attributes ?? line.attributes }
  // The change can make this line equal to another, which then takes its pieces. With 5 in stock,
  // a line of 2 that turns into the variant of a line of 1 is allowed up to 4, so the merged line
  // of 3 fits.
  const equal = cart.lines.find((candidate) => candidate !== line && isSameLine(candidate, next))
  if (equal) {
    equal.quantity += allowed
    remove(line)
  } else Object.assign(line, next, { quantity: allowed })
  return []
}

function identify(
  { world }: Sandbox,
  cart: Cart,
  { email, customerAccessToken }: BuyerIdentity,
): CartError[] {
  // The token is checked before anything is written, so a bad one leaves the email unchanged too.
  // Empty or missing values change nothing, so neither field can be cleared this way.
  if (customerAccessToken) {
    const customer = customerByToken(world, customerAccessToken)
    if (!customer)
      return [error('The customer access token is invalid.', ['buyerIdentity', 'customerAccessToken'])]
    cart.customer = customer.id
  }
  if (email) cart.email = email
  return []
}

/** A change of a cart that must exist. */
const change =
  <Args extends { cartId: string }>(
    apply: (sandbox: Sandbox, cart: Cart, args: Args) => CartError[] | undefined,
  ) =>
  (args: Args, sandbox: Sandbox) => {
    const cart = sandbox.world.carts.get(args.cartId)
    if (!cart) {
      return { cart: null, userErrors: [error('The specified cart does not exist.', ['cartId'], 'INVALID')] }
    }
    // `apply` edits the cart itself, and nothing is rolled back: if one of three lines fails, the
    // other two stay, and the answer holds both the cart and the error.
    const userErrors = apply(sandbox, cart, args) ?? []
    cart.updatedAt = new Date().toISOString()
    return { cart: cartShape(sandbox, cart), userErrors }
  }

/**
 * The id finds the cart in the world; the key is a separate secret that appears only in the
 * checkout address.
 */
function createCart({ input }: { input?: any }, sandbox: Sandbox) {
  const now = new Date().toISOString()
  const cart: Cart = {
    id: gid('Cart', secret()),
    key: secret(),
    lines: [],
    codes: input?.discountCodes ?? [],
    attributes: input?.attributes ?? [],
    createdAt: now,
    updatedAt: now,
  }
  const userErrors = [
    ...identify(sandbox, cart, input?.buyerIdentity ?? {}),
    ...addLines(sandbox, cart, input?.lines ?? [], ['input', 'lines']),
  ]
  // Unlike a later change, creation is all or nothing. The cart enters the world only after this
  // check, so one line that is sold out leaves no cart behind.
  if (userErrors.length > 0) return { cart: null, userErrors }
  sandbox.world.carts.set(cart.id, cart)
  return { cart: cartShape(sandbox, cart), userErrors }
}

export const cartQueries: RootFields = {
  cart: ({ id }, sandbox) => {
    const cart = sandbox.world.carts.get(id)
    return cart ? cartShape(sandbox, cart) : null
  },
}

/**
 * The handlers that wrap `change` share its lookup, time stamp and answer, and supply just the
 * edit. Removing lines is an update to quantity 0, so it needs no code of its own.
 */
export const cartMutations: RootFields = {
  cartCreate: createCart,
  cartLinesAdd: change((sandbox, cart, { lines }: { cartId: string; lines: LineInput[] }) =>
    addLines(sandbox, cart, lines),
  ),
  cartLinesUpdate: change((sandbox, cart, { lines }: { cartId: string; lines: LineUpdate[] }) =>
    lines.flatMap((line, index) => updateLine(sandbox, cart, line, index)),
  ),
  cartLinesRemove: change((sandbox, cart, { lineIds }: { cartId: string; lineIds: string[] }) =>
    lineIds.flatMap((id, index) => updateLine(sandbox, cart, { id, quantity: 0 }, index)),
  ),
  cartBuyerIdentityUpdate: change(
    (sandbox, cart, { buyerIdentity }: { cartId: string; buyerIdentity: BuyerIdentity }) =>
      identify(sandbox, cart, buyerIdentity),
  ),
  cartDiscountCodesUpdate: change(
    (_sandbox, cart, { discountCodes }: { cartId: string; discountCodes?: string[] | null }) => {
      // The new codes replace the old ones. The set drops repeats and keeps the first order; null
      // or nothing empties the list.
      cart.codes = [...new Set(discountCodes ?? [])]
      return undefined
    },
  ),
  cartAttributesUpdate: change(
    (_sandbox, cart, { attributes }: { cartId: string; attributes: Attribute[] }) => {
      // Replaces the whole list, so attributes that the request does not repeat are gone.
      cart.attributes = attributes
      return undefined
    },
  ),
}

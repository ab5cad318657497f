/**
 * Keeps what the app knows of the cart in line with what the service holds. Answers get lost, carts expire and
 * customers leave, so all work on the cart takes turns, and each turn begins with a cart that is certain.
 */
import { isSoldOut, shopifyDataSource } from '@/services/shopify'
import type { CartItemRecord, CartRecord } from '@/types'
import { createQueue, noop } from '@/utils/async'
import { reportError } from '@/utils/errors'
import { isEqual } from '@/utils/isEqual'
import type { CheckoutVisit } from '@/utils/persistentStorage'
import { countOf, findDoubt, raiseDoubt, recallDoubts, settleDoubt, takeFromDoubts } from './doubts'

export type CartChange = {
  /** The variant of which an addition brings more */
  addedId?: string
  /** `seen` is how many pieces of the added variant the shopper knows of; the cart may hold more by now. */
  send(cart: CartRecord, seen: number): Promise<CartRecord>
  /** Tells from the cart itself whether the service carried the change out. */
  isDone(before: CartRecord, after: CartRecord): boolean
}

/** The app may rest in the background for weeks, and the service drops a cart that lies idle. */
const kTrustedFor = 3_600_000

const queue = createQueue()
/** The cart as the service last gave it. What its lines were is stored too: they outlast it and the run of the app. */
let known: CartRecord | undefined
/** False while the service may hold something else. */
let isCertain = false
let seenAt = 0
/** By its variant a line is found again in the cart that has taken the place of its own. */
const seenLines = new Map<string, { variantId?: string; cartId?: string }>()

export function findLine({ items }: CartRecord, lineId: string) {
  const variantId = seenLines.get(lineId)?.variantId
  return (
    items.find(({ itemId }) => itemId === lineId) ??
    items.find(({ variant }) => variant && variant.id === variantId)
  )
}

/** For a line that is gone: what goes on in another cart has its place there, and the rest was ordered. */
export function wasOrdered(lineId: string) {
  const cartId = seenLines.get(lineId)?.cartId
  return cartId !== undefined && cartId !== known?.id
}

/** The tax comes from the customer's address, and the checkout would show it. */
const withoutCustomer = ({ customerInfo, webviewCheckoutUrl, tax, ...cart }: CartRecord): CartRecord => ({
  ...cart,
  total: cart.subtotal,
})

const lineRequest = ({ variant, product: { shipping }, quantity }: CartItemRecord) =>
  variant ? [{ variantId: variant.id, product: { shipping }, quantity }] : []

const { persistentStorage } = shopifyDataSource

async function accept(cart: CartRecord) {
  for (const { itemId, variant } of cart.items) {
    seenLines.set(itemId, { variantId: variant?.id, cartId: cart.id })
  }
  known = cart
  isCertain = true
  seenAt = Date.now()
  const lines = cart.items.flatMap(lineRequest)
  await persistentStorage.setCartLines({ cartId: cart.id, lines, usedAt: seenAt }).catch(reportError)
  return cart
}

/**
 * Ordered or expired? The service only says that a cart is gone.
 *
 * An order can come from a visit to the checkout until ten minutes after that was left. It is not left while its page is
 * open, however long the shopper is in the bank's app; should the app end meanwhile, that time begins with the first look at
 * the cart. A look after that time which finds the cart alive ends the visit. A cart that vanishes before was ordered,
 * unless nobody has used it for ten days: the service drops none sooner, and then it has expired.
 *
 * `randomWalk.test.ts` holds the app to this.
 */
const kOrderTime = 600_000
const kIdleTime = 864_000_000

/** Here the page of the checkout is open, though another tab of the browser may take it for left. */
let isAtCheckout = false

/** The visit from which an order of the present lines may come. */
async function findVisit() {
  const { cartId } = await persistentStorage.getCartLines()
  const visit = await persistentStorage.getCheckoutVisit()
  if (!cartId || !visit?.cartIds.includes(cartId)) return undefined
  return visit.isOver && !isAtCheckout ? undefined : visit
}

/** The cart was found alive. Gives the visit as it goes on, if it does. */
async function followVisit(visit: CheckoutVisit) {
  const leftAt = isAtCheckout ? undefined : (visit.leftAt ?? Date.now())
  const isOver = leftAt !== undefined && Date.now() - leftAt > kOrderTime
  const next = { ...visit, leftAt, isOver }
  if (!isEqual(next, visit)) await persistentStorage.setCheckoutVisit(next)
  return isOver ? undefined : next
}

/** Asked before a look at the cart, which uses it. */
async function isIdle() {
  const { usedAt = 0 } = await persistentStorage.getCartLines()
  return Date.now() - usedAt >= kIdleTime
}

/** An order made so soon after a visit (ms) comes from it, even when the shopper is at the checkout again. */
const kPlacingTime = 10_000
/** The visit before the last one, until the cart is looked at */
let earlierVisit: CheckoutVisit | undefined

let onLateOrder: () => unknown = noop

/** Has `listener` hear of each order that the checkout itself did not tell of. */
export function watchLateOrders(listener: () => unknown) {
  onLateOrder = listener
}

export const mayBeOrdered = async () => (await findVisit()) !== undefined

/** An order ends all carts that hold its goods, and the service drops the one that was paid. */
async function isOrdered({ cartIds }: CheckoutVisit, cart?: CartRecord) {
  if (!cart) return true
  const others = cartIds.filter((id) => id !== cart.id)
  return (await Promise.all(others.map((id) => shopifyDataSource.hasCart(id)))).includes(false)
}

/** An order was taken off, and there is no new cart yet: a look at an old one can bring its goods up again. */
let isTakenOff = false

/** Leaves only what was put into the cart after the visit, for which there is no cart yet. */
async function dropOrdered({ pieces }: CheckoutVisit) {
  const added = (variantId = '', quantity: number) => Math.max(quantity - (pieces[variantId] ?? 0), 0)
  const { lines, usedAt } = await persistentStorage.getCartLines()
  const left = lines.map((line) => ({ ...line, quantity: added(line.variantId, line.quantity) }))
  await persistentStorage.setCartLines({ lines: left.filter(({ quantity }) => quantity > 0), usedAt })

  // Until there is a new cart, nobody says that it is empty.
  if (known) {
    const items = known.items
      .map((line) => ({ ...line, quantity: added(line.variant?.id, line.quantity) }))
      .filter(({ quantity }) => quantity > 0)
    known = { items, itemCount: items.reduce((sum, { quantity }) => sum + quantity, 0) }
  }
  if (!isTakenOff) takeFromDoubts(pieces)
  isTakenOff = true
}

/** The stored cart as the service has it; nothing when it is gone. */
async function look(): Promise<CartRecord | undefined> {
  const cart = await shopifyDataSource.fetchCart()
  if (!cart.id) return undefined
  return accept((await shopifyDataSource.isCartLeftBehind()) ? withoutCustomer(cart) : cart)
}

/**
 * When the cart is gone, or is that of a customer who has left, its lines go on in a new one. Of what was ordered,
 * nothing comes back.
 */
async function read(): Promise<CartRecord> {
  const mayHaveExpired = await isIdle()
  const cart = await look()
  const isLeft = await shopifyDataSource.isCartLeftBehind()
  const expected = await findVisit()
  const earlier = earlierVisit
  earlierVisit = undefined
  if (expected && !mayHaveExpired && (await isOrdered(expected, cart))) {
    const isEarlier = earlier?.leftAt && Date.now() - earlier.leftAt < kPlacingTime
    await dropOrdered(isEarlier ? earlier : expected)
    onLateOrder()
    return restore()
  }
  if (!cart) return restore()
  const visit = expected && (await followVisit(expected))
  if (!isLeft) return cart

  const next = await restore()
  // The customer may still be signed in in another tab of the browser, which must not sell the same lines. One that may
  // be ordered keeps them, and its order ends the new cart too.
  if (!visit) shopifyDataSource.clearCart(cart).catch(reportError)
  else if (next.id) {
    await persistentStorage.setCheckoutVisit({ ...visit, cartIds: [...visit.cartIds, next.id] })
  }
  return next
}

/** Puts the stored lines into a new cart. */
async function restore() {
  isCertain = false
  const { lines } = await persistentStorage.getCartLines()
  const cart = await shopifyDataSource.restoreCart(lines)
  isTakenOff = false
  // What has sold out meanwhile is not in it, but was not ordered either.
  for (const line of seenLines.values()) {
    if (lines.some(({ variantId }) => variantId === line.variantId)) line.cartId = cart.id
  }
  return accept(cart)
}

/** Asks the service only when there is a doubt. */
async function certainCart(): Promise<CartRecord> {
  if (await shopifyDataSource.isCartLeftBehind()) {
    known &&= withoutCustomer(known)
    return read()
  }
  const isStored = !known?.id || known.id === (await persistentStorage.getCartId())
  const isRecent = Date.now() - seenAt < kTrustedFor
  const isSure = isCertain && isStored && isRecent
  return known && isSure && !(await mayBeOrdered()) ? known : read()
}

async function write(change: CartChange, wish: { seen: number }, mayRepeat = true): Promise<CartRecord> {
  const before = await certainCart()
  try {
    return accept(await change.send(before, wish.seen))
  } catch (error) {
    isCertain = false
    const after = await look()
    // What was refused was not done, whatever another tab has done meanwhile.
    if (after && !isSoldOut(error) && change.isDone(before, after)) return after
    // A request that was given up may still reach the service.
    isCertain = false
    const hasVanished = before.id && !after
    if (hasVanished && mayRepeat) return write(change, wish, false)
    throw error
  }
}

async function carryOut(change: CartChange): Promise<CartRecord> {
  const { addedId } = change
  if (!addedId) return write(change, { seen: 0 })
  const count = countOf(known ?? (await certainCart()), addedId)
  const seen = Math.min(count, findDoubt(addedId)?.seen ?? count)
  // An order that is noticed on the way takes from it.
  const doubt = raiseDoubt(addedId, seen)
  try {
    const cart = await write(change, doubt)
    settleDoubt(addedId)
    return cart
  } catch (error) {
    if (isSoldOut(error)) settleDoubt(addedId)
    else raiseDoubt(addedId, doubt.seen)
    throw error
  }
}

/** Hears of a cart that the work does not give: work that fails may have learned something all the same. */
type OnNews = (cart: CartRecord) => void

const takeTurn = (work: () => Promise<CartRecord>, onNews: OnNews) =>
  queue(async () => {
    await recallDoubts()
    const before = known
    try {
      return await work()
    } catch (error) {
      if (known && known !== before) onNews(known)
      throw error
    }
  })

export const readCart = (onNews: OnNews) => takeTurn(read, onNews)

export const writeCart = (change: CartChange, onNews: OnNews) => takeTurn(() => carryOut(change), onNews)

/** The cart as its checkout would sell it, once all earlier work is done. */
export const settleCart = (onNews: OnNews) =>
  takeTurn(async () => {
    const before = known
    const cart = await certainCart()
    if (cart !== before) onNews(cart)
    return cart
  }, onNews)

/**
 * The cart has served: nothing of what was paid comes back. By the time that is known, another may have taken the paid
 * one's place.
 */
export const forgetCart = (onNews: OnNews, paidId?: string) =>
  takeTurn(async () => {
    const visit = await findVisit()
    const { cartId } = await persistentStorage.getCartLines()
    if (paidId && paidId !== cartId && !visit?.cartIds.includes(paidId)) return certainCart()
    if (paidId && visit) await dropOrdered(visit)
    else await persistentStorage.setCartLines({ lines: [] })
    return restore()
  }, onNews)

/** The cart's checkout is opened, in which more may happen than the app hears of. */
export const expectOrder = () =>
  queue(async () => {
    const { cartId, lines } = await persistentStorage.getCartLines()
    earlierVisit = await findVisit()
    isAtCheckout = true
    if (!cartId) return
    const { cartIds = [cartId] } = earlierVisit ?? {}
    const pieces: CheckoutVisit['pieces'] = {}
    for (const { variantId, quantity } of lines) pieces[variantId] = (pieces[variantId] ?? 0) + quantity
    await persistentStorage.setCheckoutVisit({ cartIds, pieces, isOver: false })
  }).catch(reportError)

/** The shopper has left the checkout, perhaps with an order on its way. */
export const awaitOrder = () =>
  queue(async () => {
    const visit = await findVisit()
    isAtCheckout = false
    if (visit) await persistentStorage.setCheckoutVisit({ ...visit, leftAt: Date.now(), isOver: false })
  }).catch(reportError)

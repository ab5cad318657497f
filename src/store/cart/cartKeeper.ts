/**
 * Keeps what the app knows of the cart in line with what the service holds. Answers get lost, carts expire and
 * customers leave, so all work on the cart takes turns, and each turn begins with a cart that is certain.
 */
import { shopifyDataSource } from '@/services/shopify'
import type { CartItemRecord, CartRecord } from '@/types'
import { createQueue } from '@/utils/async'
import { reportError } from '@/utils/errors'
import type { CheckoutVisit } from '@/utils/persistentStorage'

export type CartChange = {
  /** `shown` is the cart that the shopper had before their eyes; it may be older than `cart`. */
  send(cart: CartRecord, shown: CartRecord): Promise<CartRecord>
  /** Tells from the cart itself whether the service carried the change out. */
  isDone(before: CartRecord, after: CartRecord): boolean
}

/** The app may rest in the background for weeks, and the service drops a cart that lies idle. */
const kTrustedFor = 3_600_000

const queue = createQueue()
/** The cart as the service last gave it. Its lines outlast the cart, though not the run of the app. */
let known: CartRecord | undefined
/** False while the service may hold something else. */
let isCertain = false
let seenAt = 0
/** By its variant a line is found again in the cart that has taken the place of its own. */
const variantsOfLines = new Map<string, string | undefined>()

export function findLine({ items }: CartRecord, lineId: string) {
  const variantId = variantsOfLines.get(lineId)
  return (
    items.find(({ itemId }) => itemId === lineId) ??
    items.find(({ variant }) => variant && variant.id === variantId)
  )
}

function accept(cart: CartRecord) {
  for (const { itemId, variant } of cart.items) variantsOfLines.set(itemId, variant?.id)
  known = cart
  isCertain = true
  seenAt = Date.now()
  return cart
}

/** The tax comes from the customer's address, and the checkout would show it. */
const withoutCustomer = ({ customerInfo, webviewCheckoutUrl, tax, ...cart }: CartRecord): CartRecord => ({
  ...cart,
  total: cart.subtotal,
})

const lineRequest = ({ variant, product, quantity }: CartItemRecord) =>
  variant ? [{ variantId: variant.id, product, quantity }] : []

const { persistentStorage } = shopifyDataSource

/** How long after a visit to the checkout an order may still come from it (ms) */
const kOrderTime = 600_000

/** The visit from which an order of the known cart may come. */
async function findVisit() {
  const visit = await persistentStorage.getCheckoutVisit()
  return known?.id && visit?.cartIds.includes(known.id) ? visit : undefined
}

export const mayBeOrdered = async () => (await findVisit()) !== undefined

/**
 * Once a cart was at its checkout, its order may be made later than anybody looks: should the cart be gone then, it was
 * ordered, whatever was changed meanwhile. It is stored, since the shopper may order in another tab of the browser.
 */
async function expectOrderOfKnown() {
  if (!known?.id) return
  const { cartIds = [known.id] } = (await findVisit()) ?? {}
  const pieces: CheckoutVisit['pieces'] = {}
  for (const { variantId, quantity } of known.items.flatMap(lineRequest)) {
    pieces[variantId] = (pieces[variantId] ?? 0) + quantity
  }
  await persistentStorage.setCheckoutVisit({ cartIds, at: Date.now(), pieces })
}

/** An order ends all carts that hold its goods, and the service drops the one that was paid. */
async function isOrdered({ cartIds }: CheckoutVisit, cart?: CartRecord) {
  if (!cart) return true
  const others = cartIds.filter((id) => id !== cart.id)
  return (await Promise.all(others.map((id) => shopifyDataSource.hasCart(id)))).includes(false)
}

/**
 * Leaves only what was put into the known cart after the visit, for which there is no cart yet. Of a cart that was last
 * seen before the visit, nobody can tell.
 */
function dropOrdered({ at, pieces }: CheckoutVisit) {
  const items = (seenAt < at ? [] : (known?.items ?? []))
    .map((line) => ({ ...line, quantity: line.quantity - (pieces[line.variant?.id ?? ''] ?? 0) }))
    .filter(({ quantity }) => quantity > 0)
  known = { items, itemCount: items.reduce((sum, { quantity }) => sum + quantity, 0) }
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
  const cart = await look()
  const isLeft = await shopifyDataSource.isCartLeftBehind()
  const visit = await findVisit()
  if (visit && (await isOrdered(visit, cart))) {
    dropOrdered(visit)
    return restore()
  }
  if (!cart) return restore()
  if (!isLeft) {
    if (visit && Date.now() - visit.at > kOrderTime) await persistentStorage.deleteCheckoutVisit()
    return cart
  }

  const next = await restore()
  // The customer may still be signed in in another tab of the browser, which must not sell the same lines. One that may
  // be ordered keeps them, and its order ends the new cart too.
  if (!visit) shopifyDataSource.clearCart(cart).catch(reportError)
  else if (next.id) {
    await persistentStorage.setCheckoutVisit({ ...visit, cartIds: [...visit.cartIds, next.id] })
  }
  return next
}

/** Puts the known lines into a new cart. */
async function restore() {
  isCertain = false
  return accept(await shopifyDataSource.restoreCart(known?.items.flatMap(lineRequest) ?? []))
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

async function write(change: CartChange, mayRepeat = true): Promise<CartRecord> {
  const shown = known
  const before = await certainCart()
  try {
    return accept(await change.send(before, shown ?? before))
  } catch (error) {
    isCertain = false
    const after = await look()
    if (after && change.isDone(before, after)) return after
    // A request that was given up may still reach the service.
    isCertain = false
    const hasExpired = before.id && !after
    if (hasExpired && mayRepeat) return write(change, false)
    throw error
  }
}

/** Hears of a cart that the work does not give: work that fails may have learned something all the same. */
type OnNews = (cart: CartRecord) => void

const takeTurn = (work: () => Promise<CartRecord>, onNews: OnNews) =>
  queue(async () => {
    const before = known
    try {
      return await work()
    } catch (error) {
      if (known && known !== before) onNews(known)
      throw error
    }
  })

export const readCart = (onNews: OnNews) => takeTurn(read, onNews)

export const writeCart = (change: CartChange, onNews: OnNews) => takeTurn(() => write(change), onNews)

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
    const storedId = await persistentStorage.getCartId()
    if (paidId && storedId && paidId !== storedId && !visit?.cartIds.includes(paidId)) return certainCart()
    if (paidId && visit) dropOrdered(visit)
    else {
      await expectOrderOfKnown()
      known = undefined
    }
    return restore()
  }, onNews)

/** The cart goes to the checkout. */
export const expectOrder = () => queue(expectOrderOfKnown).catch(reportError)

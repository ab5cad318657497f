/**
 * Keeps what the app knows of the cart in line with what the service holds. Answers get lost, carts expire and
 * customers leave, so all work on the cart takes turns, and each turn begins with a cart that is certain.
 */
import { shopifyDataSource } from '@/services/shopify'
import type { CartItemRecord, CartRecord } from '@/types'
import { createQueue } from '@/utils/async'
import { reportError } from '@/utils/errors'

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

/**
 * Once a cart was at its checkout, its order may be made later than anybody looks: should the cart be gone then, it was
 * ordered. Only a change that the service accepts ends the doubt. It is stored, since the shopper may order in another
 * tab of the browser.
 */
async function expectOrderOfKnown() {
  if (known?.id) await persistentStorage.setCheckoutCartId(known.id)
}

export const mayBeOrdered = async () =>
  known?.id !== undefined && known.id === (await persistentStorage.getCheckoutCartId())

async function endDoubt() {
  if (await mayBeOrdered()) await persistentStorage.deleteCheckoutCartId()
}

/** The stored cart as the service has it; nothing when it is gone. */
async function look(): Promise<CartRecord | undefined> {
  const cart = await shopifyDataSource.fetchCart()
  if (!cart.id) return undefined
  return accept((await shopifyDataSource.isCartLeftBehind()) ? withoutCustomer(cart) : cart)
}

/** When the cart is gone, or is that of a customer who has left, its lines go on in a new one. */
async function read(): Promise<CartRecord> {
  const cart = await look()
  const isLeft = await shopifyDataSource.isCartLeftBehind()
  if (cart && !isLeft) return cart

  const wasAtCheckout = await mayBeOrdered()
  const isOrdered = !cart && wasAtCheckout
  const lines = (!isOrdered && known?.items.flatMap(lineRequest)) || []
  isCertain = false
  const next = accept(await shopifyDataSource.restoreCart(lines))
  // The customer may still be signed in in another tab of the browser, which must not sell the same lines. One that is
  // at the checkout keeps them, and its order ends the new cart too.
  if (cart && wasAtCheckout) await expectOrderOfKnown()
  else if (cart) shopifyDataSource.clearCart(cart).catch(reportError)
  return next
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
    const after = accept(await change.send(before, shown ?? before))
    if (after !== before) await endDoubt()
    return after
  } catch (error) {
    isCertain = false
    const after = await look()
    if (after && change.isDone(before, after)) {
      await endDoubt()
      return after
    }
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

/** The cart has served: nothing of it comes back. By the time that is known, another may have taken the paid one's place. */
export const forgetCart = (paidId?: string) =>
  queue(async () => {
    const storedId = await persistentStorage.getCartId()
    const expectedIds = [paidId, await persistentStorage.getCheckoutCartId()]
    if (paidId && storedId && !expectedIds.includes(storedId)) return certainCart()
    await expectOrderOfKnown()
    return accept(await shopifyDataSource.resetCart())
  })

/** The cart goes to the checkout. */
export const expectOrder = () => queue(expectOrderOfKnown).catch(reportError)

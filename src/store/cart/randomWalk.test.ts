import { sandbox } from '@test/sandbox'
import { startApp } from '@test/startApp'
import type { CartRecord } from '@/types'
import { delay } from '@/utils/async'
import { createGid } from '@/utils/ids'

// A longer walk: WALK_SEED=7 WALK_STEPS=10000
const kSeed = Number(process.env.WALK_SEED ?? 1)
const kSteps = Number(process.env.WALK_STEPS ?? 150)
/** The variants of each product. Work that runs side by side is on different products. */
const kProducts = [[10401], [11501], [11701], [10601, 10602]]
const kVariants = kProducts.flat()
/** A variant that has left the shop, though some list still shows it */
const kGone = 99901
const kEmails = ['ana@shop.test', 'ben@shop.test']
const kSecond = 1000
const kMinute = 60 * kSecond
const kDay = 1440 * kMinute

let seed = kSeed
function random() {
  seed = (Math.imul(seed, 1664525) + 1013904223) >>> 0
  return seed / 2 ** 32
}
const pick = <T>(list: readonly T[]) => list[Math.floor(random() * list.length)]!
const gid = (variant: number) => createGid('ProductVariant', variant)

// Time passes between the steps alone.
let now = Date.now()
jest.spyOn(Date, 'now').mockImplementation(() => now)

// The network, which loses requests and answers about the cart and lets carts expire or end by an order.
const realFetch = globalThis.fetch
const expired = new Set<string>()
const ordered = new Set<string>()
/** Of these, the carts that end only when the app tries to change them */
const lateOrders = new Set<string>()
const isGone = (id: string) => expired.has(id) || (ordered.has(id) && !lateOrders.has(id))
/** When the app last heard of its cart */
let usedAt = now
const kReads = ['cartById', 'cartDiscountCodesByCartId']
let faultRate = 0
let faults: string[] = []
let running = 0
async function unreliableFetch(address: Parameters<typeof fetch>[0], request?: RequestInit) {
  const text = String(request?.body)
  const operation = /"operationName":"(cart\w+)"/.exec(text)?.[1]
  if (!operation) return realFetch(address, request)
  running += 1
  return answer(address, request, text, operation).finally(() => {
    running -= 1
  })
}

async function answer(
  address: Parameters<typeof fetch>[0],
  request: RequestInit | undefined,
  text: string,
  operation: string,
) {
  if (!kReads.includes(operation)) lateOrders.clear()
  const body = text.replace(/gid:\/\/shopify\/Cart\/\w+/, (id) => (isGone(id) ? `${id}0` : id))
  if (random() >= faultRate) {
    usedAt = now
    return realFetch(address, { ...request, body })
  }
  faults.push(operation)
  if (random() < 0.6) await (await realFetch(address, { ...request, body })).text()
  throw new Error('No answer')
}

globalThis.fetch = unreliableFetch
const openApp = () =>
  startApp(() => ({
    ...(require('./cartActionFunctions') as typeof import('./cartActionFunctions')),
    ...(require('./cartKeeper') as typeof import('./cartKeeper')),
    ...(require('../account/accountActionFunctions') as typeof import('../account/accountActionFunctions')),
    ...(require('../session/loadUserData') as typeof import('../session/loadUserData')),
    ...(require('../store') as typeof import('../store')).appStore,
    client: (require('@/services/shopify') as typeof import('@/services/shopify')).shopifyDataSource,
  }))
let app = openApp()

/** A sign-in on a slow machine goes on by itself. */
async function comeToRest() {
  for (let calm = 0; calm < 20; calm += 1) {
    if (running > 0) calm = 0
    await delay(0)
  }
}

type Counts = Record<number, number>
const countsOf = (lines: { id?: string; quantity: number }[]): Counts =>
  Object.fromEntries(kVariants.map((one) => [one, lines.find(({ id }) => id === gid(one))?.quantity ?? 0]))
const isSame = (one: Counts, other: Counts) => kVariants.every((id) => one[id] === other[id])
const shownCart = (): CartRecord | undefined => app.getState().cart.data.value
const shown = () =>
  countsOf((shownCart()?.items ?? []).map(({ variant, quantity }) => ({ id: variant?.id, quantity })))

/** The last visit to the checkout, and the carts that hold its goods */
const visit = { paidId: '', ids: new Set<string>(), pieces: countsOf([]), isOpen: false }
/** The cart whose order is being made while the shopper goes on */
let pendingOrder: string | undefined

/** Additions that failed, by their variants, and how many pieces the shopper had before */
const doubts = new Map<number, { seen: number; at: number; isVague: boolean }>()

type Truth = { id?: string; counts: Counts; buyers?: string[]; isLeft?: boolean; isOrdered?: boolean }

async function readCart(id: string): Promise<Truth> {
  const query = `{ cart(id: "${id}") { buyerIdentity { email customer { email } }
    lines(first: 9) { edges { node { quantity merchandise { ... on ProductVariant { id } } } } } } }`
  const { buyerIdentity, lines } = (await app.client.client<any, object>(query, {})).cart
  return {
    counts: countsOf(lines.edges.map(({ node }: any) => ({ ...node, ...node.merchandise }))),
    buyers: [buyerIdentity.email, buyerIdentity.customer?.email].filter(Boolean),
    isLeft: await app.client.isCartLeftBehind(),
  }
}

async function keptCounts() {
  const { lines } = await app.client.persistentStorage.getCartLines()
  return countsOf(lines.map(({ variantId, quantity }) => ({ id: variantId, quantity })))
}

/** The stored cart as its checkout would sell it; of one that has ended, the lines that the app has to keep. */
async function truth(): Promise<Truth> {
  const id = await app.client.getCartId()
  const { cartId } = await app.client.persistentStorage.getCartLines()
  const isThere = id && cartId && !expired.has(id) && !ordered.has(id)
  const held: Truth = isThere ? await readCart(id) : { counts: await keptCounts() }
  // Lines that wait for a new cart are free of what was ordered.
  const isOrdered = cartId && visit.ids.has(id ?? cartId) && [...visit.ids].some((one) => ordered.has(one))
  if (!isOrdered) return { id, ...held }
  const added = kVariants.map((one) => [one, Math.max(held.counts[one]! - visit.pieces[one]!, 0)])
  return { id, isOrdered, counts: Object.fromEntries(added) as Counts }
}

async function confirmCart() {
  const before = await truth()
  const { id } = await app.confirmCart(app.dispatch)
  if (id && before.isLeft && visit.ids.has(before.id ?? '')) visit.ids.add(id)
  return id
}

/** A press of the shopper, and the counts that it may lead to when it is carried out. */
type Press = {
  name: string
  run(): Promise<unknown>
  outcomes: Counts[]
  mayBeRefused: boolean
  /** What becomes of the doubts */
  settle(isDone: boolean): void
}
const soldOut = new Set<number>()

function choosePress(
  variants: number[],
  { counts: held, isOrdered }: Truth,
  isAlone: boolean,
): Press | undefined {
  if (random() < 0.05) {
    const run = () => app.addToCart(app.dispatch, gid(kGone), undefined, 1)
    return { name: 'add what has left the shop', run, outcomes: [{}], mayBeRefused: true, settle() {} }
  }
  const seen = shown()
  // Of a line that has got another variant unseen, nobody can say which one is meant.
  if (variants.length > 1 && variants.some((one) => seen[one] !== held[one])) return undefined
  const variant = pick(variants)
  const other = variants.find((one) => one !== variant)
  const quantity = pick([1, 2, 3])
  const lineId = shownCart()?.items.find((line) => line.variant?.id === gid(variant))?.itemId
  const kind = lineId ? pick(['add', 'add', 'number', 'remove', other ? 'replace' : 'number']) : 'add'
  const press = (run: Press['run'], outcomes: Counts[], needs: number[]): Press => ({
    name: `${kind} ${variant} ${quantity}`,
    run,
    outcomes,
    mayBeRefused: needs.some((one) => soldOut.has(one)),
    settle(isDone) {
      for (const one of needs) {
        const doubt = doubts.get(one)
        if (isDone && held[variant]) doubts.delete(one)
        else if (doubt) doubt.isVague = true
      }
    },
  })
  const { dispatch } = app
  if (kind === 'remove') return press(() => app.removeCartItem(dispatch, lineId!), [{ [variant]: 0 }], [])
  // Of a line that was ordered nothing is left to change.
  const remaining = held[variant] ? quantity : 0
  if (kind === 'number') {
    const run = () => app.updateCartItemQty(dispatch, lineId!, quantity)
    return press(run, [{ [variant]: remaining }], [variant])
  }
  if (kind === 'replace' && other) {
    const run = () => app.replaceCartItem(dispatch, lineId!, gid(other), quantity)
    return press(run, [{ [variant]: 0, [other]: held[other]! + remaining }], [variant, other])
  }
  // Pressing again must not double what an earlier press has put in after all.
  const doubt = doubts.get(variant)
  const seenBefore = Math.min(seen[variant]!, doubt?.seen ?? seen[variant]!)
  const left = isOrdered ? Math.max(seenBefore - visit.pieces[variant]!, 0) : seenBefore
  const onTop = held[variant]! + quantity
  const once = Math.min(onTop, Math.max(held[variant]!, left + quantity))
  const isVague = !isAlone || !shownCart() || soldOut.has(variant) || doubt?.isVague === true
  const counts = isVague ? Array.from({ length: quantity + 1 }, (_, more) => held[variant]! + more) : [once]
  const outcomes = counts.map((count) => ({ [variant]: count }))
  return {
    ...press(() => app.addToCart(dispatch, gid(variant), undefined, quantity), outcomes, [variant]),
    settle(isDone) {
      if (isDone) doubts.delete(variant)
      else doubts.set(variant, { seen: seenBefore, at: now, isVague })
    },
  }
}

function landOrder() {
  if (pendingOrder) ordered.add(pendingOrder)
  pendingOrder = undefined
}

async function leaveCheckout() {
  if (visit.isOpen) await app.awaitOrder()
  visit.isOpen = false
}

const mishaps = {
  async openCheckout() {
    if (pendingOrder) return
    await leaveCheckout()
    faultRate = 0
    const id = await confirmCart()
    // The app trusts a cart for an hour, and the service drops none so soon.
    if (!id || expired.has(id)) return
    await app.expectOrder()
    if (!visit.ids.has(id)) visit.ids = new Set([id])
    Object.assign(visit, { paidId: id, pieces: shown(), isOpen: true })
    now += 20 * kSecond
  },
  /** It is made while the shopper waits, or goes on. */
  async placeOrder() {
    if (!visit.isOpen || pendingOrder || expired.has(visit.paidId)) return
    pendingOrder = visit.paidId
    if (random() < 0.5) return
    // The app has to know all that is in the cart, and to change it with the next press.
    const { id, counts } = await truth()
    const isKnown = id === visit.paidId && isSame(counts, await keptCounts()) && doubts.size === 0
    landOrder()
    if (isKnown && random() < 0.5) lateOrders.add(visit.paidId)
  },
  leaveCheckout,
  /** The shopper is elsewhere, perhaps with the checkout open. The service drops a cart that nobody uses for ten days. */
  async passTime() {
    const time = pick([2 * kMinute, 11 * kMinute, 3 * kDay, 12 * kDay])
    const idleTime = now + time - usedAt
    // After ten days nobody can tell an order from that.
    if (idleTime >= 10 * kDay && (pendingOrder || (await truth()).isOrdered)) return
    if (!visit.isOpen) landOrder()
    now += time
    if (idleTime >= 10 * kDay && random() < 0.7) expired.add((await app.client.getCartId()) ?? '')
  },
  /** Once the cart was seen alive after the time for an order, it has expired however early it vanishes. */
  async dropCart() {
    if (visit.isOpen || pendingOrder || (await truth()).isOrdered) return
    faultRate = 0
    const lookLater = () => {
      now += 11 * kMinute
      return app.refreshCart(app.dispatch)
    }
    // After a restart, the first look only begins that time.
    await lookLater()
    await lookLater()
    expired.add((await app.client.getCartId()) ?? '')
  },
  async endSession() {
    const customerAccessToken = await app.client.getCustomerToken()
    if (customerAccessToken) await app.client.sdk.customerAccessTokenDelete({ customerAccessToken })
  },
  async changeStock() {
    const [variant] = pick(kProducts.slice(0, 3)) as [number]
    if (!soldOut.delete(variant) && random() < 0.5) soldOut.add(variant)
    await sandbox.data({
      products: [{ id: Math.floor(variant / 100), stock: soldOut.has(variant) ? 0 : 999 }],
    })
  },
}

const errands = {
  read: () => app.fetchCart(app.dispatch),
  comeBack: () => app.refreshCart(app.dispatch),
  signIn: () => app.login(app.dispatch, pick(kEmails), 'Passw0rd1', false, false, shownCart()?.id),
  signOut: () => app.logout(app.dispatch),
  loadSession: () => app.loadUserData(app.dispatch, false),
  /** The checkout tells of its order. */
  confirmOrder: async () => {
    if (visit.isOpen && ordered.has(visit.paidId)) await app.resetCart(app.dispatch, visit.paidId)
  },
}

async function takeStep(violate: (text: string) => void) {
  now += 5 * kSecond
  if (random() < 0.3) landOrder()
  if (random() < 0.35) await pick(Object.values(mishaps))()
  for (const [one, { at }] of doubts) if (now - at >= kMinute) doubts.delete(one)
  const isRestart = random() < 0.03
  const before = await truth()
  if (isRestart) {
    app = openApp()
    visit.isOpen = false
  }
  const isLeaving = pendingOrder !== undefined && random() < 0.3
  const chosen = isLeaving ? errands.signOut : random() < 0.2 ? pick(Object.values(errands)) : undefined
  const errand = isRestart ? errands.loadSession : chosen
  const products = isRestart
    ? []
    : random() < 0.25
      ? kProducts.filter(() => random() < 0.6)
      : [pick(kProducts)]
  const isAlone = products.length === 1 && !errand
  const isEmpty = kVariants.every((one) => !before.counts[one])
  // Whether what is added to an empty cart leaves it with its customer, nobody can say.
  const presses =
    errand && isEmpty ? [] : products.flatMap((variants) => choosePress(variants, before, isAlone) ?? [])
  // All pages of a customer are dropped with them.
  if (errand === errands.signIn || errand === errands.signOut) await leaveCheckout()

  // Whether the cart of a customer who leaves is just being ordered, nobody can say.
  if (errand) lateOrders.clear()
  faults = []
  faultRate = pick([0, 0.3, 0.6])
  const [, ...results] = await Promise.allSettled([errand?.(), ...presses.map(({ run }) => run())])
  await comeToRest()
  lateOrders.clear()
  const after = await truth()
  // A customer who leaves during the order takes the cart along, and its goods go on in another.
  const hasLeft = !isEmpty && before.buyers && before.id !== after.id && visit.ids.has(before.id ?? '')
  if (hasLeft && after.id) visit.ids.add(after.id)
  const isOpen = faults.some((operation) => kReads.includes(operation))
  const story = JSON.stringify({
    errand: errand?.name,
    isRestart,
    isAtCheckout: visit.isOpen,
    presses,
    results,
    faults,
    before,
    after,
    shown: shown(),
  })

  const allowed = new Map(kVariants.map((one) => [one, [before.counts[one]]]))
  for (const [index, { outcomes, mayBeRefused, settle }] of presses.entries()) {
    const isDone = results[index]?.status === 'fulfilled'
    settle(isDone)
    if (!isDone && !mayBeRefused && faults.length === 0) violate(`fails without a reason: ${story}`)
    for (const one of Object.keys(outcomes[0]!).map(Number)) {
      const counts = outcomes.map((outcome) => outcome[one])
      if (isDone) allowed.set(one, counts)
      else if (isOpen) allowed.get(one)?.push(...counts)
    }
  }
  if (before.isOrdered && !after.isOrdered) {
    for (const [one, doubt] of doubts) doubt.seen = Math.max(doubt.seen - visit.pieces[one]!, 0)
  }
  for (const [one, counts] of allowed) {
    if (soldOut.has(one) && (after.id !== before.id || !before.id)) counts.push(0)
    if (!counts.includes(after.counts[one])) violate(`${one} is not as told: ${story}`)
  }
  // The cart of a customer who has left is replaced too.
  const mayBeReplaced = faults.length > 0 || errand || before.isOrdered || !before.buyers || before.isLeft
  if (before.id && before.id !== after.id && !mayBeReplaced) violate(`makes another cart: ${story}`)
  const isWrong = shownCart() && !isSame(shown(), after.counts)
  if (presses.length > 0 && !isOpen && isWrong) violate(`shows another cart: ${story}`)

  if (random() < 0.7) return
  const confirmed = await confirmCart().catch(() => undefined)
  if (!confirmed) return
  const { id, counts, buyers = [] } = await truth()
  if (confirmed !== id || !isSame(shown(), counts)) violate(`sells another cart: ${story}`)
  if (kVariants.some((one) => counts[one] !== after.counts[one] && !soldOut.has(one))) {
    violate(`loses lines on the way to the checkout: ${story}`)
  }
  const shopper = app.getState().account.data.value?.email
  if (buyers.some((buyer) => buyer !== shopper)) violate(`sells to ${buyers}, not ${shopper}: ${story}`)
}

test(
  'what the shopper is told, what the cart shows and what its checkout sells agree',
  async () => {
    await sandbox.data({ products: [104, 115, 117, 106].map((id) => ({ id, stock: 999 })) })
    const violations: string[] = []
    for (let step = 0; step < kSteps; step += 1) {
      await takeStep((text) => violations.push(`step ${step} ${text}`))
    }
    expect(violations).toEqual([])
  },
  kSteps * 1000,
)

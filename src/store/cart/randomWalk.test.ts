import { sandbox } from '@test/sandbox'
import { startApp } from '@test/startApp'
import type { CartRecord } from '@/types'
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

let seed = kSeed
function random() {
  seed = (Math.imul(seed, 1664525) + 1013904223) >>> 0
  return seed / 2 ** 32
}
const pick = <T>(list: readonly T[]) => list[Math.floor(random() * list.length)]!
const gid = (variant: number) => createGid('ProductVariant', variant)

// The network, which loses requests and answers about the cart and lets carts expire or end by an order.
const realFetch = globalThis.fetch
const gone = new Set<string>()
/** Of these, the carts that end only when the app tries to change them */
const lateOrders = new Set<string>()
const isGone = (id: string) => gone.has(id) && !lateOrders.has(id)
const kReads = ['cartById', 'cartDiscountCodesByCartId']
let faultRate = 0
let faults: string[] = []
async function unreliableFetch(address: Parameters<typeof fetch>[0], request?: RequestInit) {
  const text = String(request?.body)
  const operation = /"operationName":"(cart\w+)"/.exec(text)?.[1]
  if (!operation) return realFetch(address, request)
  if (!kReads.includes(operation)) lateOrders.clear()
  const body = text.replace(/gid:\/\/shopify\/Cart\/\w+/, (id) => (isGone(id) ? `${id}0` : id))
  if (random() >= faultRate) return realFetch(address, { ...request, body })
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

type Counts = Record<number, number>
const countsOf = (lines: { id?: string; quantity: number }[]): Counts =>
  Object.fromEntries(kVariants.map((one) => [one, lines.find(({ id }) => id === gid(one))?.quantity ?? 0]))
const shownCart = (): CartRecord | undefined => app.getState().cart.data.value
const shown = () =>
  countsOf((shownCart()?.items ?? []).map(({ variant, quantity }) => ({ id: variant?.id, quantity })))

/** The last visit to the checkout, and the carts that hold its goods */
const visit = { ids: new Set<string>(), pieces: countsOf([]) }
/** The cart whose order is being made while the shopper goes on */
let pendingOrder: string | undefined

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

/** The stored cart as its checkout would sell it; of one that has ended, the lines that the app has to keep. */
async function truth(): Promise<Truth> {
  const id = await app.client.getCartId()
  const { cartId, lines } = await app.client.persistentStorage.getCartLines()
  const kept = countsOf(lines.map(({ variantId, quantity }) => ({ id: variantId, quantity })))
  const held: Truth = id && !gone.has(id) ? await readCart(id) : { counts: kept }
  const hasGoods = visit.ids.has(id ?? cartId ?? '') && [...visit.ids].some((one) => gone.has(one))
  // Lines that wait for a new cart are free of them.
  const isOrdered = hasGoods && (held.buyers !== undefined || cartId !== undefined)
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
type Press = { name: string; run(): Promise<unknown>; outcomes: Counts[]; mayBeRefused: boolean }
const soldOut = new Set<number>()

function choosePress(variants: number[], held: Counts, isAlone: boolean): Press | undefined {
  if (random() < 0.05) {
    const run = () => app.addToCart(app.dispatch, gid(kGone), undefined, 1)
    return { name: 'add what has left the shop', run, outcomes: [{}], mayBeRefused: true }
  }
  const seen = shown()
  // Of a line that has got another variant unseen, nobody can say which one is meant.
  if (variants.length > 1 && variants.some((one) => seen[one] !== held[one])) return undefined
  const variant = pick(variants)
  const other = variants.find((one) => one !== variant)
  const quantity = pick([1, 2, 3])
  const lineId = shownCart()?.items.find((line) => line.variant?.id === gid(variant))?.itemId
  const kind = lineId ? pick(['add', 'add', 'number', 'remove', other ? 'replace' : 'number']) : 'add'
  const press = (run: Press['run'], outcomes: Counts[], needs: number[]) => ({
    name: `${kind} ${variant} ${quantity}`,
    run,
    outcomes,
    mayBeRefused: needs.some((one) => soldOut.has(one)) || (kind !== 'add' && !held[variant]),
  })
  const { dispatch } = app
  if (kind === 'remove') return press(() => app.removeCartItem(dispatch, lineId!), [{ [variant]: 0 }], [])
  if (kind === 'number') {
    const run = () => app.updateCartItemQty(dispatch, lineId!, quantity)
    return press(run, [{ [variant]: quantity }], [variant])
  }
  if (kind === 'replace' && other) {
    const run = () => app.replaceCartItem(dispatch, lineId!, gid(other), quantity)
    return press(run, [{ [variant]: 0, [other]: held[other]! + quantity }], [variant, other])
  }
  // Pressing again must not double what an earlier press has put in unseen.
  const onTop = held[variant]! + quantity
  const once = Math.min(onTop, Math.max(held[variant]!, seen[variant]! + quantity))
  const counts = !shownCart() ? [onTop] : isAlone ? [once] : [once, onTop]
  const outcomes = counts.map((count) => ({ [variant]: count }))
  return press(() => app.addToCart(dispatch, gid(variant), undefined, quantity), outcomes, [variant])
}

const mishaps = {
  async expireCart() {
    gone.add((await app.client.getCartId()) ?? '')
  },
  /** The shopper leaves the checkout while the order is still being made. */
  async order() {
    faultRate = 0
    const id = await confirmCart()
    if (!id) return
    await app.expectOrder()
    await app.refreshCart(app.dispatch)
    if (!visit.ids.has(id)) visit.ids = new Set([id])
    visit.pieces = shown()
    if (random() < 0.5) {
      pendingOrder = id
      return
    }
    gone.add(id)
    if (random() < 0.5) lateOrders.add(id)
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
  signIn: () => app.login(app.dispatch, pick(kEmails), 'Passw0rd1', false, false, shownCart()?.id),
  signOut: () => app.logout(app.dispatch),
  loadSession: () => app.loadUserData(app.dispatch, false),
}

async function takeStep(violate: (text: string) => void) {
  if (pendingOrder && random() < 0.3) {
    gone.add(pendingOrder)
    pendingOrder = undefined
  }
  if (random() < 0.25) await pick(Object.values(mishaps))()
  const isRestart = random() < 0.03
  const before = await truth()
  if (isRestart) app = openApp()
  const isLeaving = pendingOrder !== undefined && random() < 0.3
  const chosen = isLeaving ? errands.signOut : random() < 0.2 ? pick(Object.values(errands)) : undefined
  const errand = isRestart ? errands.loadSession : chosen
  const products = isRestart
    ? []
    : random() < 0.25
      ? kProducts.filter(() => random() < 0.6)
      : [pick(kProducts)]
  const isAlone = products.length === 1 && !errand
  const presses = products.flatMap((variants) => choosePress(variants, before.counts, isAlone) ?? [])

  // Whether the cart of a customer who leaves is just being ordered, nobody can say.
  if (errand) lateOrders.clear()
  faults = []
  faultRate = pick([0, 0.3, 0.6])
  const [, ...results] = await Promise.allSettled([errand?.(), ...presses.map(({ run }) => run())])
  lateOrders.clear()
  const after = await truth()
  // A customer who leaves during the order takes the cart along, and its goods go on in another.
  const hasLeft = before.buyers && before.id !== after.id && visit.ids.has(before.id ?? '')
  if (hasLeft && after.id) visit.ids.add(after.id)
  const isOpen = faults.some((operation) => kReads.includes(operation))
  const story = JSON.stringify({
    errand: errand?.name,
    presses,
    results,
    faults,
    before,
    after,
    shown: shown(),
  })

  const allowed = new Map(kVariants.map((one) => [one, [before.counts[one]]]))
  for (const [index, { outcomes, mayBeRefused }] of presses.entries()) {
    const isDone = results[index]?.status === 'fulfilled'
    if (!isDone && !mayBeRefused && faults.length === 0) violate(`fails without a reason: ${story}`)
    for (const one of Object.keys(outcomes[0]!).map(Number)) {
      const counts = outcomes.map((outcome) => outcome[one])
      if (isDone) allowed.set(one, counts)
      else if (isOpen) allowed.get(one)?.push(...counts)
    }
  }
  for (const [one, counts] of allowed) {
    if (soldOut.has(one) && after.id !== before.id) counts.push(0)
    if (!counts.includes(after.counts[one])) violate(`${one} is not as told: ${story}`)
  }
  // The cart of a customer who has left is replaced too.
  const mayBeReplaced =
    faults.length > 0 || errand || before.isOrdered || isGone(before.id ?? '') || before.isLeft
  if (before.id && before.id !== after.id && !mayBeReplaced) violate(`makes another cart: ${story}`)
  const isShown = (counts: Counts) => kVariants.every((one) => shown()[one] === counts[one])
  if (presses.length > 0 && !isOpen && !isShown(after.counts)) violate(`shows another cart: ${story}`)

  if (random() < 0.7) return
  const confirmed = await confirmCart().catch(() => undefined)
  if (!confirmed) return
  const { id, counts, buyers = [] } = await truth()
  if (confirmed !== id || !isShown(counts)) violate(`sells another cart: ${story}`)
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

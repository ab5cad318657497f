/*
 * Runs the cart actions against a sandbox service and checks which lines are left after lost
 * answers, failed requests, vanished carts, orders and restarts. The tests share one store, one
 * shifted clock and the keeper's own state, so each begins by emptying the cart and the sandbox.
 * Faults and lost answers are set up before the call they are meant for. A `sandbox.reset()`
 * within a test makes the service drop its carts. Whether the app then takes the cart for ordered
 * or expired depends on `expectOrder`, `awaitOrder`, the looks at the cart and the minutes passed
 * in between.
 */
import { request } from 'node:http'
import { loseNextAnswer } from '@test/lostAnswers'
import { sandbox } from '@test/sandbox'
import { startApp } from '@test/startApp'
import { shopifyDataSource } from '@/services/shopify'
import { createGid } from '@/utils/ids'
import { setupStore } from '../store'
import {
  addToCart,
  confirmCart,
  fetchCart,
  refreshCart,
  removeCartItem,
  replaceCartItem,
  resetCart,
  updateCartItemQty,
} from './cartActionFunctions'
import { awaitOrder, expectOrder } from './cartKeeper'

const { dispatch, getState } = setupStore()
const add = (variant: number, quantity: number) =>
  addToCart(dispatch, createGid('ProductVariant', variant), undefined, quantity)
/**
 * This is a step as well as a check: the read can put the lines of a dropped cart into a new one.
 * `shown` asks nobody and gives what the store holds.
 */
const countAfter = async () => (await fetchCart(dispatch)).itemCount ?? 0

const shown = () => getState().cart.data.value?.items.map(({ quantity }) => quantity)
const firstLine = () => getState().cart.data.value!.items[0]!.itemId
const operations = async () => (await sandbox.requests('commerce')).map(({ operation }) => operation)

/** Node resolves no names below localhost, so the host is told by hand. */
const placeOrder = (checkout: string) =>
  new Promise<void>((resolve, reject) => {
    // The request options name no host, so Node connects to localhost, and the shop's name travels
    // in the header alone.
    const { host, port, pathname: path } = new URL(checkout)
    const headers = { host, 'content-type': 'application/x-www-form-urlencoded' }
    // Without `resume` the body would stay unread, `end` would not come and the promise would
    // hang.
    request({ port, path, headers, method: 'POST' }, (answer) => answer.resume().on('end', resolve))
      .on('error', reject)
      .end('state=CA')
  })

/**
 * In minutes, as `pass` takes them.
 */
const kDay = 1440
/**
 * Taken before the spy is set; the mock would otherwise call itself without end.
 */
const { now } = Date
let skipped = 0
jest.spyOn(Date, 'now').mockImplementation(() => now() + skipped)
/**
 * Calls add up: 11 and then 9 put the clock 20 minutes ahead. Real time runs on underneath, and
 * timers are not touched.
 */
const pass = (minutes: number) => {
  skipped += minutes * 60_000
}

// Emptying the sandbox alone would not do, as the lines of the last test would go on in a new
// cart.
beforeEach(async () => {
  skipped = 0
  await resetCart(dispatch)
  await sandbox.reset()
})

test('a cart that is known is not read, neither for a change nor for the checkout', async () => {
  await add(10401, 1)
  await add(11501, 1)
  await confirmCart(dispatch)
  expect(await operations()).toEqual(['cartCreate', 'cartLinesAdd'])
})

test('an add whose answer is lost has succeeded; where nobody can tell, trying again does not double it', async () => {
  await add(10401, 1)
  loseNextAnswer('cartLinesAdd')
  await add(11501, 1)
  expect(shown()).toEqual([1, 1])

  // Two failures are needed: one for the look that follows the lost answer, one for the read by
  // `confirmCart`.
  await sandbox.fault({ service: 'commerce', operation: 'cartById', status: 500, times: 2 })
  loseNextAnswer('cartLinesAdd')
  await expect(add(11501, 2)).rejects.toThrow()
  await expect(confirmCart(dispatch)).rejects.toThrow()
  // The shopper knows of 1 piece, while the service holds 3. So `others` is 1, `missing` is 2 - (3
  // - 1) = 0, and nothing is sent.
  await add(11501, 2)
  expect(shown()).toEqual([1, 3])
})

/** The service carries it out, and nobody can tell. */
const addInVain = async (variant: number, quantity: number) => {
  // The one look that could tell whether the add was carried out fails, so the add is told as
  // failed and a doubt stays.
  await sandbox.fault({ service: 'commerce', operation: 'cartById', status: 500, times: 1 })
  loseNextAnswer('cartLinesAdd')
  await expect(add(variant, quantity)).rejects.toThrow()
}

test.each([
  { meanwhile: 'the cart is read again', prepare: () => refreshCart(dispatch), count: 1 },
  {
    meanwhile: 'the shopper adds something else',
    prepare: async () => void (await add(11601, 1)),
    count: 1,
  },
  {
    meanwhile: 'pressing fails once more',
    // Here the look before the sending fails. The doubt is raised again with the old `seen` of 0,
    // so the piece from the first try still counts as the one wanted.
    async prepare() {
      await sandbox.fault({ service: 'commerce', operation: 'cartById', status: 500, times: 1 })
      await expect(add(11501, 1)).rejects.toThrow()
      await refreshCart(dispatch)
    },
    count: 1,
  },
  {
    meanwhile: 'the shopper chooses another number of it',
    // Whoever chooses a number has seen the line, which settles the doubt. The next add is a plain
    // one: 3 + 1 = 4.
    async prepare() {
      await refreshCart(dispatch)
      await updateCartItemQty(dispatch, getState().cart.data.value!.items[1]!.itemId, 3)
    },
    count: 4,
  },
  {
    meanwhile: 'the shopper takes it out again',
    // No piece of the failed try is left to be counted, so the next add sends its one.
    async prepare() {
      await refreshCart(dispatch)
      await removeCartItem(dispatch, getState().cart.data.value!.items[1]!.itemId)
    },
    count: 1,
  },
  {
    meanwhile: 'a minute passes',
    // By then the failed try no longer counts against a new add, which brings a second piece.
    async prepare() {
      await refreshCart(dispatch)
      pass(1)
    },
    count: 2,
  },
])('when an add has failed and $meanwhile, the next one makes it $count', async ({ prepare, count }) => {
  // Added first, so that the doubtful variant is the line at index 1.
  await add(10401, 1)
  await addInVain(11501, 1)
  await prepare()
  await add(11501, 1)
  expect(shown()?.[1]).toBe(count)
  // The add before has settled the doubt, so this one must bring exactly one more.
  await add(11501, 1)
  expect(shown()?.[1]).toBe(count + 1)
})

test('a number that is chosen after a failed change of size is for the size that is seen', async () => {
  await add(10601, 1)
  const [cap, other] = [createGid('ProductVariant', 10601), createGid('ProductVariant', 10602)]
  await sandbox.fault({ service: 'commerce', operation: 'cartById', status: 500, times: 1 })
  loseNextAnswer('cartLinesUpdate')
  await expect(replaceCartItem(dispatch, firstLine(), other, 1)).rejects.toThrow()
  // The service has the other size by now. Naming `cap` makes this an exchange back and a new
  // quantity in one.
  expect(await updateCartItemQty(dispatch, firstLine(), 2, undefined, cap)).toBe(2)
  expect(getState().cart.data.value?.items).toMatchObject([{ quantity: 2, variant: { id: cap } }])
})

test('a line that is being ordered needs no change any more', async () => {
  await add(10401, 1)
  await expectOrder()
  await sandbox.reset()
  // The read before the change takes off what was ordered. `findLine` then finds nothing, and
  // `send` gives back the empty cart instead of failing.
  await updateCartItemQty(dispatch, firstLine(), 3)
  expect(shown()).toEqual([])
})

test('an add whose answer is lost while its customer signs out counts once', async () => {
  await shopifyDataSource.login('ana@shop.test', 'Passw0rd1')
  await add(10401, 2)
  loseNextAnswer('cartLinesAdd', () => shopifyDataSource.forgetTokens())
  await add(10401, 1)
  // Counted twice the add would make 4, and lost it would leave 2.
  expect(await confirmCart(dispatch)).toMatchObject({ itemCount: 3, customerInfo: undefined })
})

test('the lines of a dropped cart come back once, as far as they can be had, or the change fails', async () => {
  await add(10401, 1)
  await add(11501, 2)
  await add(11701, 5)
  await sandbox.reset()
  await sandbox.data({
    products: [
      { id: 104, stock: 0 },
      { id: 117, stock: 3 },
    ],
  })
  // Strikes when the lines are to be put into a new cart. The stored lines stay as they were, so
  // the next try can start from them.
  await sandbox.fault({ service: 'commerce', operation: 'cartCreate', status: 500, times: 1 })
  await expect(add(11601, 1)).rejects.toThrow()
  expect(shown()).toEqual([1, 2, 5])
  await add(11601, 1)
  // The first variant has sold out, the third is cut from 5 to its stock of 3, and the 1 is the
  // new add.
  expect(shown()).toEqual([2, 3, 1])
})

test('what was in a cart that the service has dropped is put into the next one', async () => {
  await add(10401, 2)
  await sandbox.reset()
  expect(await countAfter()).toBe(2)
  await sandbox.reset()
  await add(11501, 1)
  expect(await countAfter()).toBe(3)

  await sandbox.reset()
  await sandbox.fault({ service: 'commerce', operation: 'cartCreate', status: 500, times: 1 })
  await expect(fetchCart(dispatch)).rejects.toThrow()
  expect(await countAfter()).toBe(3)
})

test('a variant that has left the shop costs the cart nothing', async () => {
  await add(10401, 1)
  await shopifyDataSource.applyPromo('SAVE10')
  const id = await shopifyDataSource.getCartId()
  await expect(add(99999, 1)).rejects.toThrow()
  const { items, promos } = await fetchCart(dispatch)
  // The same id shows that a refused add is not mistaken for a vanished cart, which would have led
  // to a new one.
  expect([items.length, promos?.length, await shopifyDataSource.getCartId()]).toEqual([1, 1, id])
})

test('a line of a dropped cart is changed in the next one', async () => {
  await add(10401, 2)
  await add(11501, 1)
  const lineId = async () => (await fetchCart(dispatch)).items[0]!.itemId
  const tote = await lineId()
  await sandbox.reset()
  // The id is from the dropped cart. `findLine` gets from it to the variant, and by that to the
  // line in the new cart.
  await removeCartItem(dispatch, tote)
  expect(await countAfter()).toBe(1)
  const lamp = await lineId()
  await sandbox.reset()
  await updateCartItemQty(dispatch, lamp, 3)
  expect(await countAfter()).toBe(3)
})

test('a cart that expired while the app was resting goes to the checkout as a new one', async () => {
  await add(10401, 2)
  await sandbox.reset()
  // Longer than `kTrustedFor`; within that hour `confirmCart` would give the known cart without
  // asking.
  pass(14 * kDay)
  const cart = await confirmCart(dispatch)
  expect(cart.id).toBe(await shopifyDataSource.getCartId())
  // Need not be awaited: work on the cart takes turns, so the refresh comes after it.
  expectOrder()
  await refreshCart(dispatch)
  expect(shown()).toEqual([2])
})

test('what was ordered does not come back, however late the order is made', async () => {
  const visitCheckout = async () => {
    await expectOrder()
    await refreshCart(dispatch)
  }
  await add(10401, 1)
  await visitCheckout()
  await sandbox.reset()
  await add(11501, 1)
  expect(shown()).toEqual([1])

  // Between the look at the cart and its change
  await visitCheckout()
  // The cart is still there when the add looks at it and gone when the answer is lost. The second
  // try takes off the ordered piece and then adds its 2.
  loseNextAnswer('cartLinesAdd', () => sandbox.reset())
  await add(11601, 2)
  expect(shown()).toEqual([2])

  await visitCheckout()
  await sandbox.reset()
  expect((await confirmCart(dispatch)).items).toEqual([])
})

test.each([
  { isSeen: false, order: 'made during a second visit to the checkout comes from the first', left: [2] },
  { isSeen: true, order: 'made after a second visit may come from that one', left: [] },
])('an order $order', async ({ isSeen, left }) => {
  await add(10401, 1)
  await expectOrder()
  await awaitOrder()
  await add(11501, 2)
  await expectOrder()
  await awaitOrder()
  // A look that finds the cart alive forgets the earlier visit. The order is then set against the
  // second one, whose pieces include the 2 added in between.
  if (isSeen) await refreshCart(dispatch)
  await sandbox.reset()
  await refreshCart(dispatch)
  expect(shown()).toEqual(left)
})

test.each([
  { minutes: 9, why: 'was ordered: only what was added since goes on', left: [2, 1] },
  { minutes: 11, why: 'has expired', left: [3, 1, 1] },
])('a cart that was changed $minutes minutes after its checkout and then vanishes $why', async (row) => {
  await add(10401, 1)
  await add(11501, 1)
  await expectOrder()
  await awaitOrder()
  pass(row.minutes)
  // The look before this change decides. After 9 minutes the visit goes on, and the order later
  // takes 1 of the 3 pieces, leaving 2. After 11 the visit is over, and all lines come back.
  await updateCartItemQty(dispatch, firstLine(), 3)
  await add(11601, 1)
  await sandbox.reset()
  await fetchCart(dispatch)
  expect(shown()).toEqual(row.left)
})

/** The app as it starts again, or in another tab of the browser */
const openOther = () =>
  startApp(() => ({
    ...(require('./cartActionFunctions') as typeof import('./cartActionFunctions')),
    ...(require('./cartKeeper') as typeof import('./cartKeeper')),
    ...(require('../store') as typeof import('../store')).appStore,
  }))

test('an add that has failed is not doubled by who loads the app anew and tries again', async () => {
  await add(10401, 1)
  await addInVain(11501, 1)
  const restarted = openOther()
  const tryAgain = () =>
    restarted.addToCart(restarted.dispatch, createGid('ProductVariant', 11501), undefined, 1)
  const { items } = await restarted.fetchCart(restarted.dispatch)
  expect(items.map(({ quantity }) => quantity)).toEqual([1, 1])
  // The doubt is recalled from the earlier run, so the piece already in the cart counts as this
  // one.
  await tryAgain()
  expect(await countAfter()).toBe(2)
  await tryAgain()
  expect(await countAfter()).toBe(3)
})

type Step = 'open' | 'leave' | 'look' | 'restart' | number
// Numbers are minutes. At the end the service drops the cart: `left` is 0 if that is taken for an
// order, 1 if for an expiry. Ten minutes do not end a visit by themselves; it takes a look after
// them that finds the cart alive. So nine days without a look still mean an order, while ten days
// without use mean an expiry.
test.each<{ visit: Step[]; what: string; left: number }>([
  { visit: ['open', 11, 'look', 'leave', 'look'], what: 'was long at the checkout was ordered', left: 0 },
  { visit: ['open', 11, 'restart', 'look', 9], what: 'the app has left there was ordered', left: 0 },
  { visit: ['open', 'leave', 'look', 9 * kDay], what: 'was there nine days ago was ordered', left: 0 },
  { visit: ['open', 'leave', 'look', 10 * kDay], what: 'nobody used for ten days has expired', left: 1 },
  { visit: ['open', 10 * kDay], what: 'nobody used while it was there has expired', left: 1 },
  { visit: ['open', 'leave', 11, 'look'], what: 'has outlasted its visit has expired', left: 1 },
  { visit: ['open', 'restart', 'look', 11, 'look'], what: 'has outlasted a restart, too', left: 1 },
])('a cart that $what', async ({ visit, left }) => {
  // A fresh run, because an earlier test may have left the shared one at the checkout.
  let app = openOther()
  const look = async () => (await app.fetchCart(app.dispatch)).itemCount ?? 0
  await app.addToCart(app.dispatch, createGid('ProductVariant', 10401), undefined, 1)
  for (const step of visit) {
    if (typeof step === 'number') pass(step)
    if (step === 'open') await app.expectOrder()
    if (step === 'leave') await app.awaitOrder()
    if (step === 'look') await look()
    if (step === 'restart') app = openOther()
  }
  await sandbox.reset()
  expect(await look()).toBe(left)
})

test('a checkout that is open in another tab is not left, however long nobody is there', async () => {
  await add(10401, 1)
  await expectOrder()
  const other = openOther()
  await other.fetchCart(other.dispatch)
  pass(11)
  await other.fetchCart(other.dispatch)
  // The other tab has stored the visit as over. The page is still open here, so this look sets it
  // going again.
  await refreshCart(dispatch)
  await sandbox.reset()
  expect((await other.fetchCart(other.dispatch)).items).toEqual([])
})

test('what was added after the checkout outlasts the order, a restart and any number of tabs', async () => {
  await add(10401, 1)
  await expectOrder()
  const other = openOther()
  await other.addToCart(other.dispatch, createGid('ProductVariant', 11501), undefined, 2)
  await sandbox.reset()
  const restarted = openOther()
  // The first to look takes off the order and makes the new cart. The others must find that cart,
  // which is not among those of the visit, and take nothing off again.
  for (const app of [restarted, other]) {
    expect(await app.fetchCart(app.dispatch)).toMatchObject({ itemCount: 2, items: [{ quantity: 2 }] })
  }
  expect(await countAfter()).toBe(2)
})

test('the lines of a cart that expired while the app was closed go on', async () => {
  await add(10401, 2)
  await sandbox.reset()
  const restarted = openOther()
  expect(await restarted.fetchCart(restarted.dispatch)).toMatchObject({ itemCount: 2 })
})

test('what is being ordered while its customer signs out does not stay with the guest', async () => {
  await shopifyDataSource.login('ana@shop.test', 'Passw0rd1')
  await add(10401, 2)
  // The address is kept from before the sign-out, since the guest goes on in another cart.
  const { webviewCheckoutUrl } = await confirmCart(dispatch)
  await expectOrder()
  await shopifyDataSource.forgetTokens()
  await add(11501, 1)
  expect(shown()).toEqual([2, 1])

  await placeOrder(webviewCheckoutUrl!)
  // The guest's cart is still alive. The order shows because the customer's cart, listed in the
  // same visit, is gone; its 2 pieces are taken off and the later one stays.
  expect((await confirmCart(dispatch)).items).toMatchObject([{ quantity: 1 }])
  expect(shown()).toEqual([1])
})

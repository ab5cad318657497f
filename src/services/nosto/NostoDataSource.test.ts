/*
 * Drives the real client against a sandbox that answers for the service, records requests and can
 * be told to fail or be slow. Calling `start()` again stands for a restart: memory is empty while
 * the storage keeps its content. The tests follow a session from its creation through sign-in and
 * sign-out, then the page visits and orders that carry its id. Many of them start calls without
 * awaiting them, because the order in which those overlap is what they check.
 */
import AsyncStorage from '@react-native-async-storage/async-storage'
import { sandbox } from '@test/sandbox'
import { Config } from '@/config'
import { type Agreed, AuthType, type CartRecord, type CustomerRecord } from '@/types'
import { HttpTimeoutError } from '@/utils/http'
import { getCurrencyValue } from '@/utils/money'
import { NostoCampaigns } from './campaigns'
import { NostoDataSource } from './NostoDataSource'

/**
 * The number at the end of the id, 7001, is what the tests expect to reach the service.
 */
const ada = {
  customerId: 'gid://shopify/Customer/7001',
  email: 'ada@shop.test',
  login: 'ada@shop.test',
  firstName: 'Ada',
  lastName: '',
  acceptsMarketing: false,
  authType: AuthType.Registered,
} as Agreed<CustomerRecord>
const product = {
  id: 'gid://shopify/Product/104',
  title: 'Canvas Tote',
  images: [],
  price: getCurrencyValue(15),
}
/**
 * The line's title differs from the product's, so the requests show which of the two is sent.
 */
const cart: CartRecord = {
  items: [
    { itemId: 'line', product, productId: product.id, quantity: 2, title: 'Bolt Canvas Tote', images: [] },
  ],
}

/** The client as after a start of the app. */
const start = () =>
  new NostoDataSource({ domain: Config.nostoResource.uri, token: Config.nostoResource.token })
/**
 * The stored value is itself JSON text inside a wrapper, hence the comparison with a stringified
 * session. With no entry, 'null' is parsed and the result is undefined.
 */
const stored = async () =>
  JSON.parse((await AsyncStorage.getItem('sandbox/nostoCustomerId/2')) ?? 'null')?.value
const numbers = (products: { id: string }[] = []) => products.map(({ id }) => id.split('/').at(-1))

// Storage, faults and recorded requests outlive a client. A session left in storage would keep the
// next test from creating one, and old requests would spoil the counts.
beforeEach(async () => {
  await AsyncStorage.clear()
  await sandbox.endFaults()
  await sandbox.forgetRequests()
})

test('all who want a session at the first start share one, which outlives the run', async () => {
  const client = start()
  // None of the three finds a session at first. The first to finish reading the storage begins
  // one, and the others look at `startingSession` again after their own read and join it. Ada's
  // call joins too, so her details do not change the type.
  const sessions = await Promise.all([client.fetchSession(), client.fetchSession(), client.fetchSession(ada)])
  // A Set compares objects by identity, so this asks for the very same object, not for equal ones.
  expect(new Set(sessions).size).toBe(1)
  expect(sessions[0]).toEqual({ id: expect.any(String), type: 'BY_CID' })
  expect(await stored()).toBe(JSON.stringify(sessions[0]))
  // The new client takes the session from storage. A stored session wins over the customer passed
  // in, so the type stays BY_CID.
  expect(await start().fetchSession(ada)).toEqual(sessions[0])
  expect(await sandbox.requests('recommendations')).toMatchObject([
    {
      operation: 'createSession',
      headers: { authorization: `Basic ${btoa(':sandbox-recommendations')}` },
      body: { variables: {} },
    },
  ])
})

test('a customer is attached to the session, and signing out begins a new one', async () => {
  const client = start()
  await client.attachCustomer(ada)
  // Without a session there is nothing to attach to, and the call returns before it sends
  // anything.
  expect(await sandbox.requests('recommendations')).toEqual([])

  const guest = await client.fetchSession()
  await client.attachCustomer(ada)
  // By now the session is BY_REF with the id 7001, the same as the customer's number, so the
  // second call returns early and one request is counted.
  await client.attachCustomer(ada)
  expect(await client.fetchSession()).toEqual({ id: '7001', type: 'BY_REF' })
  expect(await sandbox.requests('recommendations', 'updateCustomer')).toHaveLength(1)
  expect((await sandbox.lastRequest('recommendations'))?.body.variables).toEqual({
    userId: guest.id,
    userIdType: 'BY_CID',
    customer: { customerReference: '7001' },
  })

  // The third argument forces a new session: the stored one is deleted and not reused.
  const next = await client.fetchSession(undefined, undefined, true)
  expect(next).toEqual({ id: expect.not.stringMatching(/^7001$/), type: 'BY_CID' })
  // The session is replaced only after a truthy `updateCustomer` in the answer, and for this
  // customer it has to stay as it was.
  await client.attachCustomer({ ...ada, customerId: 'gid://shopify/Customer/1' })
  expect(await client.fetchSession()).toEqual(next)
})

test('a customer who signs out while being attached is not brought back', async () => {
  const client = start()
  await client.fetchSession()
  await sandbox.fault({ service: 'recommendations', operation: 'updateCustomer', delay: 300 })
  const attaching = client.attachCustomer(ada)
  // This call puts a new visitor object in place before `attachCustomer` gets past its first
  // await, so the comparison of visitors ends the attaching. Had the update been sent already, the
  // comparison of `userRef` after the answer would keep Ada's reference out.
  const next = await client.fetchSession(undefined, undefined, true)
  await attaching
  expect(await client.fetchSession()).toEqual(next)
})

test('a slow session of a guest does not replace the customer who has come meanwhile', async () => {
  const client = start()
  await sandbox.fault({ service: 'recommendations', operation: 'createSession', delay: 300 })
  const guest = client.fetchSession()
  // Ada's number is itself the session id, so her start sends no `createSession` and does not wait
  // for the slow one. Whoever asked as a guest before has to end up with her session too.
  await client.fetchSession(ada, undefined, true)
  expect(await guest).toEqual({ id: '7001', type: 'BY_REF' })
  expect(await client.fetchSession()).toEqual({ id: '7001', type: 'BY_REF' })
})

test('a visitor whose first session fails gets another one with the next visit', async () => {
  const client = start()
  await sandbox.fault({ service: 'recommendations', operation: 'createSession', status: 500, times: 1 })
  // The visit starts while the first session is under way. It waits for that one, ignores its
  // failure and then asks for a session itself, which makes two `createSession` requests.
  const [first, visit] = [client.fetchSession(), client.visitFrontPage('corvane://')]
  await expect(first).rejects.toThrow()
  expect(Object.keys(await visit)).not.toEqual([])
  expect(await sandbox.requests('recommendations', 'createSession')).toHaveLength(2)
})

test('nobody gets the recommendations of the visitor before, even when a new session fails', async () => {
  const client = start()
  await client.fetchSession(ada)
  await sandbox.fault({ service: 'recommendations', operation: 'createSession', status: 500, times: 1 })
  // Ada's reference is deleted before the request goes out, so the failure leaves no session at
  // all. The visit below then begins a fresh one instead of using 7001.
  await expect(client.fetchSession(undefined, undefined, true)).rejects.toThrow()
  await client.visitFrontPage('corvane://')
  const { variables } = (await sandbox.lastRequest('recommendations', 'visitFrontPage'))!.body
  expect(variables).toMatchObject({ userId: expect.not.stringMatching(/^7001$/), userIdType: 'BY_CID' })
})

test('an empty answer is no session', async () => {
  await sandbox.fault({ service: 'recommendations', body: { data: { newSession: '' } } })
  // A falsy `newSession` throws before anything is stored.
  await expect(start().fetchSession()).rejects.toThrow('[fetchSession]: Nosto session creation failed')
  expect(await stored()).toBeUndefined()
})

test('a visit waits for the session, and brings products under the names of their slots', async () => {
  const client = start()
  // On its own the visit would wait up to 20 times 250 ms, five seconds, for somebody to ask for a
  // session. The `fetchSession` on the next line ends that wait, and both use the same session.
  const visit = client.visitCartPage(getCurrencyValue(29.98), 'corvane://cart', NostoCampaigns.cartPage, cart)
  const { id } = await client.fetchSession()
  const slots = await visit
  // Nothing was viewed yet.
  expect(Object.keys(slots)).toEqual(['quickPicks', 'trending'])
  // The slot's name is the key, while `fullCategoryId` keeps the id that the service knows.
  expect(slots.trending).toMatchObject({ fullCategoryId: 'app-cartpage-nosto-2', total: 12, navMenu: {} })
  // The cart goes out with the line's own title and the bare product number, 104. The slot ids
  // keep the order of the map.
  expect((await sandbox.lastRequest('recommendations', 'visitCartPage'))?.body.variables).toEqual({
    target: 'corvane://cart',
    value: 29.98,
    slotIds: Object.values(NostoCampaigns.cartPage),
    cart: { items: [{ name: 'Bolt Canvas Tote', productId: '104', quantity: 2 }] },
    userId: id,
    userIdType: 'BY_CID',
    isPreview: false,
  })
})

test('what was looked at is recommended again, and its brand as well', async () => {
  const client = start()
  await client.fetchSession()
  const { moreFromBrand } = await client.visitProductPage('101', 'slot', NostoCampaigns.productPage)
  // The product being viewed must not be recommended on its own page.
  expect(numbers(moreFromBrand?.products)).not.toContain('101')
  expect(new Set(moreFromBrand?.products.map(({ brandInfo }) => brandInfo?.brand))).toEqual(new Set(['Acme']))
  expect((await sandbox.lastRequest('recommendations'))?.body.variables).toMatchObject({
    productId: '101',
    ref: 'slot',
  })
  // A slot map is not tied to a page: here the front page is asked for slots of the empty search
  // page.
  const { recentlyViewed } = await client.visitFrontPage(
    'corvane://shop',
    NostoCampaigns.zeroSearchResultsPage,
  )
  // Arrays must match in length even with `toMatchObject`, so this demands one product with three
  // variants. The two empty objects say nothing about the other variants beyond their presence.
  expect(recentlyViewed?.products).toMatchObject([
    {
      id: 'gid://shopify/Product/101',
      title: 'Silk Dress',
      handle: 'acme-silk-dress-101',
      vendorId: 'Acme',
      primaryCategoryId: 'women/dresses',
      shipping: { returnable: true },
      variants: [{ optionValues: expect.arrayContaining([{ name: 'Color', value: 'Red' }]) }, {}, {}],
    },
  ])
})

test('without slots every slot of the page answers, under its own id', async () => {
  const client = start()
  await client.fetchSession()
  const slots = await client.visitFrontPage('corvane://')
  expect(Object.keys(slots)).toEqual(expect.arrayContaining(Object.values(NostoCampaigns.frontPage)))
  const { variables } = (await sandbox.lastRequest('recommendations'))!.body
  expect(variables).not.toHaveProperty('slotIds')
  // An empty map differs from a missing one: it sends an empty `slotIds` and brings nothing,
  // whereas leaving it out sends no `slotIds` and brings every slot.
  expect(await client.visitOtherPage('corvane://cart', {})).toEqual({})
  expect((await sandbox.lastRequest('recommendations'))?.body.variables.slotIds).toEqual([])
})

test('only the front page is tried again, up to four times', async () => {
  const client = start()
  await client.fetchSession()
  const slots = { forYou: NostoCampaigns.frontPage.forYou }
  // Three failures and then a success make the four requests counted below.
  await sandbox.fault({ service: 'recommendations', status: 500, times: 3 })
  expect((await client.visitFrontPage('corvane://', slots)).forYou?.products).toHaveLength(12)
  expect(await sandbox.requests('recommendations', 'visitFrontPage')).toHaveLength(4)

  // This fault has no `times`, so it holds for both visits that follow. The front page gives up
  // after four attempts; the other page fails at its first.
  await sandbox.fault({ service: 'recommendations', errors: [{ message: 'Out of order' }] })
  await expect(client.visitFrontPage('corvane://')).rejects.toThrow(
    '[visitFrontPage]: Request failed 4 times',
  )
  await expect(client.visitOtherPage('corvane://cart')).rejects.toThrow('[visitOtherPage]: Out of order')
  expect(await sandbox.requests('recommendations', 'visitOtherPage')).toHaveLength(1)
})

test('a front page that takes too long is not asked for again', async () => {
  // Leaves a session in storage for the second client. Otherwise that client would use its mocked
  // `send` to create one, and the count below would not be about the visit.
  await start().fetchSession()
  const send = jest.fn().mockRejectedValue(new HttpTimeoutError('timeout'))
  // Methods call `this.send`, so replacing the field on the instance is enough.
  const client = Object.assign(start(), { send })
  await expect(client.visitFrontPage('corvane://')).rejects.toThrow('[visitFrontPage]: timeout')
  expect(send).toHaveBeenCalledTimes(1)
})

test('an order is reported with its number as text', async () => {
  const client = start()
  await client.fetchSession()
  await client.completeOrder(987, cart.items)
  const { variables } = (await sandbox.lastRequest('recommendations', 'placeOrder'))!.body
  expect(variables).toMatchObject({
    orderNumber: '987',
    orderStatus: 'paid',
    purchasedItems: [{ productId: '104', quantity: 2 }],
  })
  // The lines travel as `purchasedItems`, not as a cart.
  expect(variables).not.toHaveProperty('cart')
})

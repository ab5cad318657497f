import { holdNextAnswer, loseNextAnswer } from '@test/lostAnswers'
import { sandbox } from '@test/sandbox'
import { waitFor } from '@testing-library/react-native'
import { ErrorType } from '@/types'
import { createGid } from '@/utils/ids'
import { currency } from '@/utils/money'
import { CustomerLeftError, endPresence } from '@/utils/presence'
import { shopifyDataSource } from './shopifyDataSource'

const { persistentStorage } = shopifyDataSource
const kPassword = 'Passw0rd1'
const kDay = 86_400_000

const operations = async () => (await sandbox.requests('commerce')).map(({ operation }) => operation)
const failNext = (operation: string, fault: object) =>
  sandbox.fault({ service: 'commerce', operation, times: 1, ...fault })
const refuse = (operation: string, message = 'No') => failNext(operation, { userErrors: [{ message }] })

const address = {
  firstName: 'Ada',
  lastName: 'Byron',
  address1: '1 Elm Street',
  city: 'Dallas',
  stateCode: 'TX',
  postalCode: '75201',
  countryCode: 'US',
}

beforeEach(async () => {
  await sandbox.reset()
  await persistentStorage.deleteToken()
  await shopifyDataSource.resetCart()
})

test('a wrong password is refused without a report', async () => {
  const failure = shopifyDataSource.login('ada@shop.test', 'wrong')
  await expect(failure).rejects.toMatchObject({
    message: '[login]: Unable to login',
    type: ErrorType.IGNORED,
    extras: { shopify: '[{"code":"UNIDENTIFIED_CUSTOMER","field":null}]' },
  })
  expect(await persistentStorage.getToken()).toBeUndefined()
})

test('signing in gives the cart to the customer, and holds even when that fails', async () => {
  await shopifyDataSource.addToCart(createGid('ProductVariant', 10401), 1)
  await failNext('cartUserTokenSet', { status: 500 })
  await shopifyDataSource.login('cleo@shop.test', kPassword)
  expect((await shopifyDataSource.fetchCart()).customerInfo).toBeUndefined()

  await shopifyDataSource.logout()
  await shopifyDataSource.resetCart()
  await shopifyDataSource.addToCart(createGid('ProductVariant', 10401), 1)
  await shopifyDataSource.login('cleo@shop.test', kPassword)
  const cart = await shopifyDataSource.fetchCart()
  expect(cart.customerInfo).toMatchObject({ firstName: 'Cleo', email: 'cleo@shop.test' })
  expect(cart.tax?.value.toNumber()).toBe(1.2)
})

test('a customer whose session has ended can still buy', async () => {
  await shopifyDataSource.login('ada@shop.test', kPassword)
  await shopifyDataSource.addToCart(createGid('ProductVariant', 10401), 1)
  await sandbox.reset()
  await shopifyDataSource.resetCart()
  const cart = await shopifyDataSource.addToCart(createGid('ProductVariant', 10401), 2)
  expect([cart.itemCount, cart.customerInfo]).toEqual([2, undefined])
  expect(await shopifyDataSource.persistentStorage.getCartTie()).toBeUndefined()
})

describe('renewing the token', () => {
  const keepFor = async (days: number) => {
    const { token } = await shopifyDataSource.login('ada@shop.test', kPassword)
    await persistentStorage.setToken({ token, expiresAt: new Date(Date.now() + days * kDay) })
    await sandbox.forgetRequests()
    return token
  }

  test('all who need the token share one renewal, and only when it is due', async () => {
    const early = await keepFor(6)
    expect(await shopifyDataSource.getCustomerToken()).toBe(early)
    expect(await operations()).toEqual([])

    const old = await keepFor(2)
    const [one, other] = await Promise.all([
      shopifyDataSource.getCustomerToken(),
      shopifyDataSource.getCustomerToken(),
    ])
    expect(one).not.toBe(old)
    expect(other).toBe(one)
    expect((await persistentStorage.getToken())?.token).toBe(one)
    expect(await operations()).toEqual(['customerAccessTokenRenew'])
  })

  test('a token that the service only prolongs can be given back', async () => {
    const accessToken = await keepFor(2)
    const expiresAt = new Date(Date.now() + 30 * kDay).toISOString()
    const customerAccessTokenRenew = { customerAccessToken: { accessToken, expiresAt }, userErrors: [] }
    await failNext('customerAccessTokenRenew', { body: { data: { customerAccessTokenRenew } } })
    expect(await shopifyDataSource.getCustomerToken()).toBe(accessToken)
    expect(await shopifyDataSource.isPresent(accessToken)).toBe(true)
    expect(await shopifyDataSource.logout()).toBe(true)
    expect(await persistentStorage.getToken()).toBeUndefined()
  })

  test('a token that still holds serves on when the renewal fails', async () => {
    const token = await keepFor(2)
    await failNext('customerAccessTokenRenew', { status: 500 })
    expect(await shopifyDataSource.getCustomerToken()).toBe(token)

    await keepFor(-1)
    await failNext('customerAccessTokenRenew', { status: 500 })
    await expect(shopifyDataSource.getCustomerToken()).rejects.toThrow()
  })

  test('a renewal that ends after signing out signs nobody in again, and nothing is sent by it', async () => {
    await keepFor(2)
    await failNext('customerAccessTokenRenew', { hold: true })
    const addition = expect(shopifyDataSource.addSavedAddress(address)).rejects.toThrow(CustomerLeftError)
    await waitFor(async () =>
      expect(await sandbox.lastRequest('commerce', 'customerAccessTokenRenew')).toMatchObject({ status: 0 }),
    )
    await shopifyDataSource.forgetTokens()
    endPresence()
    await sandbox.endFaults()
    await addition
    expect(await persistentStorage.getToken()).toBeUndefined()
    expect(await operations()).toEqual(['customerAccessTokenRenew'])
  })
})

test('signing out holds unless the service keeps a token that still works', async () => {
  const { token } = await shopifyDataSource.login('ada@shop.test', kPassword)
  await refuse('customerAccessTokenDelete')
  expect(await shopifyDataSource.logout()).toBe(false)
  expect((await persistentStorage.getToken())?.token).toBe(token)

  await sandbox.reset() // now the service knows the token no more
  expect(await shopifyDataSource.logout()).toBe(true)
  expect(await persistentStorage.getToken()).toBeUndefined()
  expect(await shopifyDataSource.logout()).toBe(true)

  await shopifyDataSource.login('ada@shop.test', kPassword)
  loseNextAnswer('customerAccessTokenDelete')
  expect(await shopifyDataSource.logout()).toBe(true)
})

test('a customer whom the service no longer knows goes on as a guest', async () => {
  await shopifyDataSource.login('ada@shop.test', kPassword)
  expect(await shopifyDataSource.fetchAccount()).toMatchObject({ firstName: 'Ada', lastName: '' })
  await sandbox.reset()
  expect(await shopifyDataSource.fetchAccount()).toBeUndefined()
  expect(await persistentStorage.getToken()).toBeUndefined()
})

test.each<[what: string, ask: () => Promise<unknown>]>([
  ['the orders', () => shopifyDataSource.fetchOrders()],
  ['one order', () => shopifyDataSource.fetchOrder('55')],
  ['the addresses', () => shopifyDataSource.fetchSavedAddresses()],
  ['a new address', () => shopifyDataSource.addSavedAddress(address)],
  ['another name', () => shopifyDataSource.updateAccount({ firstName: 'Augusta' })],
  ['another password', () => shopifyDataSource.updatePassword(kPassword, 'secret2')],
])('the end of the session is noticed with %s, and told once', async (_, ask) => {
  const onSessionEnd = jest.fn()
  Object.assign(shopifyDataSource, { onSessionEnd })
  await shopifyDataSource.login('ada@shop.test', kPassword)
  await sandbox.reset()
  const outcomes = await Promise.allSettled([ask(), ask()])
  expect(outcomes.map(({ status }) => status)).toEqual(['rejected', 'rejected'])
  expect(await persistentStorage.getToken()).toBeUndefined()
  expect(onSessionEnd).toHaveBeenCalledTimes(1)
})

test('who signs out is not told that the session has ended, however late the answer is', async () => {
  const onSessionEnd = jest.fn()
  Object.assign(shopifyDataSource, { onSessionEnd })
  await shopifyDataSource.login('ada@shop.test', kPassword)
  const answer = holdNextAnswer('customerAccessTokenDelete')
  const signOut = shopifyDataSource.logout()
  await waitFor(async () => expect(await operations()).toContain('customerAccessTokenDelete'))
  await expect(shopifyDataSource.fetchOrders()).rejects.toThrow()
  answer()
  expect(await signOut).toBe(true)
  expect(onSessionEnd).not.toHaveBeenCalled()
})

test('nothing more is asked for who changes the password and signs out while the orders are on their way', async () => {
  await shopifyDataSource.login('ada@shop.test', kPassword)
  await sandbox.fault({ service: 'commerce', operation: 'customerOrderHistory', hold: true })
  const orders = expect(shopifyDataSource.fetchOrders()).rejects.toThrow('The session has ended')
  await waitFor(async () => expect(await operations()).toContain('customerOrderHistory'))
  await shopifyDataSource.updatePassword(kPassword, 'secret2')
  expect(await shopifyDataSource.logout()).toBe(true)
  await sandbox.endFaults()
  await orders
  expect((await operations()).at(-1)).toBe('customerAccessTokenDelete')
})

test('a new customer can sign in; a known address is refused under its field', async () => {
  const entry = { login: 'nora@shop.test', firstName: 'Nora', lastName: '', password: 'secret1' }
  expect(await shopifyDataSource.register(entry)).toMatchObject({ email: 'nora@shop.test' })
  await shopifyDataSource.login('nora@shop.test', 'secret1')
  await expect(shopifyDataSource.register(entry)).rejects.toMatchObject({
    data: { customerUserErrors: [{ field: ['input', 'email'], message: 'Email has already been taken' }] },
  })
})

test('a new password needs the current one', async () => {
  await shopifyDataSource.login('ada@shop.test', kPassword)
  await expect(shopifyDataSource.updatePassword('guess', 'secret2')).rejects.toThrow(
    '[updatePassword]: Unable to change password',
  )
  expect(await operations()).not.toContain('customerUpdate')
  expect(await shopifyDataSource.updatePassword(kPassword, 'secret2')).toBe(true)
  expect(await shopifyDataSource.fetchAccount()).toMatchObject({ firstName: 'Ada' })
  await expect(shopifyDataSource.login('ada@shop.test', kPassword)).rejects.toThrow()
})

describe('the address book', () => {
  beforeEach(() => shopifyDataSource.login('ada@shop.test', kPassword))

  test('keeps, changes and removes addresses', async () => {
    const home = await shopifyDataSource.addSavedAddress({ ...address, preferred: true })
    expect(home).toMatchObject({ preferred: true, stateCode: 'Texas', countryCode: 'US' })
    const office = await shopifyDataSource.addSavedAddress({ ...address, companyName: 'Acme' })
    await shopifyDataSource.editSavedAddress({ ...office, city: 'Austin' })
    expect(await shopifyDataSource.fetchSavedAddresses()).toMatchObject([
      { id: home.id, preferred: true },
      { id: office.id, preferred: false, city: 'Austin', companyName: 'Acme' },
    ])
    expect(await shopifyDataSource.deleteSavedAddress(office.id)).toBe(true)
    expect(await shopifyDataSource.fetchSavedAddresses()).toHaveLength(1)
  })

  test('refuses an incomplete address before the service has it', async () => {
    await expect(shopifyDataSource.addSavedAddress({ ...address, stateCode: '' })).rejects.toThrow(
      '[addSavedAddress]: Missing required address fields',
    )
    expect(await operations()).not.toContain('customerAddressCreate')
  })

  test('says truly which address is the default one', async () => {
    await refuse('customerDefaultAddressUpdate')
    const home = await shopifyDataSource.addSavedAddress({ ...address, preferred: true })
    expect(home.preferred).toBe(false)

    expect((await shopifyDataSource.editSavedAddress({ ...home, preferred: true })).preferred).toBe(true)
    await refuse('customerDefaultAddressUpdate')
    expect((await shopifyDataSource.editSavedAddress({ ...home, preferred: true })).preferred).toBe(true)
  })
})

describe('orders', () => {
  test('come page by page, the newest first', async () => {
    await shopifyDataSource.login('cleo@shop.test', kPassword)
    await sandbox.forgetRequests()
    const orders = await shopifyDataSource.fetchOrders(10)
    expect(orders.map(({ resourceId }) => Number(resourceId))).toEqual(
      Array.from({ length: 23 }, (_, index) => 2023 - index),
    )
    expect(await operations()).toEqual(Array(3).fill('customerOrderHistory'))
  })

  test('end with the page on its way when their customer leaves', async () => {
    await shopifyDataSource.login('cleo@shop.test', kPassword)
    const answer = holdNextAnswer('customerOrderHistory')
    const orders = expect(shopifyDataSource.fetchOrders(10)).rejects.toThrow(CustomerLeftError)
    await waitFor(async () => expect(await operations()).toContain('customerOrderHistory'))
    endPresence()
    answer()
    await orders
    expect(await sandbox.requests('commerce', 'customerOrderHistory')).toHaveLength(1)
  })

  test('end where the service gives no new cursor', async () => {
    await shopifyDataSource.login('ada@shop.test', kPassword)
    const page = (cursor?: string) => ({
      data: {
        customer: {
          firstName: 'Ada',
          lastName: null,
          orders: { pageInfo: { hasNextPage: true }, edges: cursor ? [{ cursor, node: {} }] : [] },
        },
      },
    })
    const variables = {
      customerAccessToken: '',
      includeInventory: true,
      includeProductTags: true,
      includeStoreAvailability: false,
    }
    for (const [body, count] of [
      [page('same'), 2],
      [page(), 0],
    ] as const) {
      await sandbox.fault({ service: 'commerce', operation: 'customerOrderHistory', body })
      const [name, orders] = await shopifyDataSource._fetchAllOrders(variables)
      expect([name, orders.length]).toEqual(['Ada ', count])
    }
    await sandbox.endFaults()
  })

  test("open by number or global id, unless they are someone else's", async () => {
    await shopifyDataSource.login('ana@shop.test', kPassword)
    const order = await shopifyDataSource.fetchOrder('986')
    expect(order).toMatchObject({
      orderId: '986',
      customerName: '',
      status: 'Shipped',
      paymentCard: { paymentMethod: 'visa', lastFour: '4242' },
      productItems: [
        { title: 'Silk Dress' },
        { title: 'Day Bag' },
        { title: 'Party Heels', isFinalSale: true },
      ],
      fulfillmentURLMap: {
        [createGid('ProductVariant', 10101)]: expect.stringContaining('tracking.localhost'),
        [createGid('ProductVariant', 11001)]: '',
      },
    })
    expect((await shopifyDataSource.fetchOrder(createGid('Order', 986))).orderId).toBe('986')
    await expect(shopifyDataSource.fetchOrder('55')).rejects.toThrow('Unable to fetch order details')
    await expect(shopifyDataSource.fetchOrder('abc')).rejects.toThrow("'abc' is not a valid order ID")
  })

  test('stay their own when the customer takes another e-mail', async () => {
    await sandbox.data({ customers: [{ id: 7002, email: 'ana.reyes@shop.test' }] })
    await shopifyDataSource.login('ana.reyes@shop.test', kPassword)
    expect((await shopifyDataSource.fetchOrder('986')).orderId).toBe('986')
    expect(await operations()).toContain('customerOrderHistory')
  })

  test('show what codes and credit took off', async () => {
    await shopifyDataSource.login('ana@shop.test', kPassword)
    const orders = await shopifyDataSource.fetchOrders()
    const sums = orders
      .filter(({ resourceId }) => ['983', '984', '985'].includes(resourceId))
      .map(({ status, orderSubtotal, orderDiscount, orderTotal, loyaltyCredit }) => [
        status,
        ...[orderSubtotal, orderDiscount, loyaltyCredit.amount, orderTotal].map((money) =>
          money?.value.toNumber(),
        ),
      ])
    expect(sums).toEqual([
      ['Shipped', 100, 20, 12.5, 67.5],
      ['Shipped', 11, 1.1, undefined, 9.9],
      ['Cancelled', 49.99, undefined, undefined, 49.99],
    ])
  })

  test('show what promotions took off each piece, to the cent, beside a code for all', async () => {
    const discounts = [
      { title: '15% off', percentage: 15, amount: 3.67 },
      { title: 'Extra 10% off', percentage: 10, amount: 2.08 },
    ]
    const lines = [{ variant: 10401, quantity: 2, price: 24.5, discounts }, { variant: 12201 }]
    await sandbox.data({ orders: [{ id: 601, customer: 7002, code: 'SAVE20', lines }] })
    await shopifyDataSource.login('ana@shop.test', kPassword)
    const { productItems, orderSubtotal, orderDiscount, orderTotal } =
      await shopifyDataSource.fetchOrder('601')
    const prices = productItems.map(({ price, originalPrice }) => [currency(price), currency(originalPrice)])
    expect(prices).toEqual([
      ['$18.75', '$24.50'],
      ['$100.00', ''],
    ])
    expect([orderSubtotal, orderDiscount, orderTotal].map((sum) => currency(sum))).toEqual([
      '$137.50',
      '$27.50',
      '$110.00',
    ])
  })
})

import type { Page } from '@playwright/test'
import { button, kFailure, text } from './find.ts'
import { expect, test } from './fixtures.ts'
import { comeBack, prepareShopper, runClockUntil, stopClock, stretchLimit } from './shopper.ts'
import { askToLeave } from './webPages.ts'

const kAna = 7002
const tote = 10401
const tee = 10301
const sweater = 11201
const kTokenHeader = 'x-shopify-customer-access-token'

const shopPage = (page: Page) => page.frameLocator('iframe')
const placeOrder = (page: Page) => shopPage(page).getByRole('button', { name: 'Place order' })
const thanks = (page: Page) => shopPage(page).getByText('Thank you for your order')
const cartBadge = (page: Page) => page.getByTestId('CART_TAB')

type Control = {
  requests: (service: string, operation?: string) => Promise<any[]>
  records: (sdk: string) => Promise<any[]>
  fault: (fault: { service: string; hold: boolean }) => Promise<unknown>
}
const checkoutVisits = async ({ requests }: Control) =>
  (await requests('pages')).filter(({ method, path }) => method === 'GET' && /^\/checkouts\/\w+$/.test(path))
const purchases = async ({ records }: Control) =>
  (await records('analytics')).filter(({ args }) => args[0] === 'purchase').map(({ args }) => args[1])

test('a customer orders: everyone is told once, and a new cart begins', async ({ page, server, sandbox }) => {
  await prepareShopper(page, server, { cart: { [tote]: 2 }, customer: kAna })
  await page.goto('/bag')
  await button(page, 'Checkout').click()
  await expect(page.getByText('Secure Checkout')).toBeVisible()
  await expect(shopPage(page).getByRole('heading', { name: 'Hi Ana' })).toBeVisible()
  const [visit, ...others] = await checkoutVisits(sandbox)
  expect(visit.headers[kTokenHeader]).toBe('token-of-the-shopper')
  expect(visit.query).toEqual({ nostoUserRef: '7002' })
  expect(others).toEqual([])

  await placeOrder(page).click()
  await expect(thanks(page)).toBeVisible()
  await expect(cartBadge(page)).toHaveText('')
  // The page says it again, and so does another one.
  await page.frames()[1]!.evaluate(() => {
    const { ReactNativeWebView } = window as any
    ReactNativeWebView.postMessage('{"orderNumber": 10001, "subtotal": 29.98}')
    ReactNativeWebView.postMessage('{"orderNumber": 10002, "subtotal": 29.98}')
  })
  await expect.poll(() => sandbox.requests('recommendations', 'placeOrder')).toHaveLength(1)
  await expect.poll(() => purchases(sandbox)).toMatchObject([{ orderNumber: '10001', revenue: '29.98' }])
  const [reported] = await purchases(sandbox)
  expect(JSON.parse(reported.products)).toMatchObject([{ name: 'Bolt Canvas Tote', quantity: 2 }])
  const calls = async (sdk: string, call: string) =>
    (await sandbox.records(sdk)).filter((record) => record.call === call).map(({ args }) => args[0])
  await expect.poll(() => calls('flags', 'track')).toEqual(['purchase', 'Order (User & Guest)'])
  await expect.poll(() => calls('push', 'addCustomEvent')).toMatchObject([{ eventName: 'purchased' }])

  await sandbox.forgetRequests()
  await page.getByTestId('HOME_TAB').click()
  await expect.poll(() => sandbox.requests('commerce', 'customerOrderHistory')).not.toHaveLength(0)
  await expect.poll(() => sandbox.requests('partner', 'GET /partner/users/7002/loyalty')).toHaveLength(1)
  await cartBadge(page).click()
  await expect(page.getByText('Your bag is empty!')).toBeVisible()
  await expect(page.locator('iframe')).toHaveCount(0)
})

test('a guest signs in on the way, and the page starts again with the prices of members', async ({
  page,
  server,
  sandbox,
}) => {
  await stretchLimit(page, 3000) // for what the services know of the shopper
  await prepareShopper(page, server, { cart: { [sweater]: 2 } })
  await page.goto('/bag')
  await expect(text(page, '20% off ($40.00)')).toBeVisible()
  await expect(text(page, '$80.00')).toBeVisible()
  await button(page, 'Guest Checkout').click()
  await expect(shopPage(page).getByText('$80.00').first()).toBeVisible()
  await shopPage(page).getByRole('link', { name: 'Log in' }).click()
  await page.getByLabel('Email', { exact: true }).fill('ana@shop.test')
  await page.getByLabel('Password', { exact: true }).fill('Passw0rd1')
  await button(page, 'Sign In').click()
  await expect(shopPage(page).getByRole('heading', { name: 'Hi Ana' })).toBeVisible()
  await expect(shopPage(page).getByText('$72.00').first()).toBeVisible()

  const [first, second, ...others] = await checkoutVisits(sandbox)
  expect(first.headers).not.toHaveProperty(kTokenHeader)
  expect(Object.keys(first.query)).toEqual(['nostoCid'])
  expect(second.headers).toHaveProperty(kTokenHeader)
  expect(Object.keys(second.query)).toEqual(['nostoUserRef'])
  expect(others).toEqual([])
})

test('a new member comes back to the checkout', async ({ page, server }) => {
  await prepareShopper(page, server, { cart: { [tote]: 1 } })
  await page.goto('/bag')
  await button(page, 'Guest Checkout').click()
  await shopPage(page).getByRole('link', { name: 'Create account' }).click()
  await page.getByLabel('First Name').fill('Eve')
  await page.getByLabel('Email', { exact: true }).fill('eve@shop.test')
  await page.getByLabel('Password', { exact: true }).fill('Passw0rd1')
  await button(page, 'Join now').click()
  await expect(shopPage(page).getByRole('heading', { name: 'Hi Eve' })).toBeVisible()
})

test('what cannot be sent to the chosen state is marked in the cart', async ({ page, server }) => {
  await prepareShopper(page, server, { cart: { [tote]: 1, [tee]: 1 } })
  await page.goto('/bag')
  await button(page, 'Guest Checkout').click()
  await shopPage(page).getByLabel('State').fill('NY')
  await placeOrder(page).click()
  await expect(page.getByText(/^We're sorry, Acme does not currently ship/)).toHaveCount(1)
  await expect(button(page, 'Guest Checkout')).toBeDisabled()
})

test.describe('goods bought without the cart', () => {
  const buyNow = async (page: Page) => {
    await page.goto('/product/104')
    await button(page, 'Buy It Now').click()
  }

  test('are reported by what the page tells, and the cart stays', async ({ page, server, sandbox }) => {
    await prepareShopper(page, server, { cart: { [tee]: 3 }, customer: kAna })
    await buyNow(page)
    await expect(shopPage(page).getByRole('heading', { name: 'Hi Ana' })).toBeVisible()
    await placeOrder(page).click()
    await expect(thanks(page)).toBeVisible()
    await expect.poll(() => sandbox.requests('recommendations', 'placeOrder')).toHaveLength(1)
    const order = await sandbox.lastRequest('recommendations', 'placeOrder')
    expect(order?.body.variables.purchasedItems).toMatchObject([{ productId: '104', quantity: 1 }])
    await expect.poll(() => purchases(sandbox)).toHaveLength(1)
    expect(JSON.parse((await purchases(sandbox))[0].products)).toMatchObject([
      { priceTotal: 14.99, quantity: 1 },
    ])
    await expect(cartBadge(page)).toContainText('3')
    await page.getByLabel('Go back').filter({ visible: true }).click()
    await expect(page).toHaveURL('/product/104')
  })

  test('that cannot be sent say so on their own page', async ({ page, server, sandbox }) => {
    await sandbox.data({ products: [{ id: 104, tags: ['returnable', 'noship:NY'] }] })
    await prepareShopper(page, server, { cart: { [tote]: 1 } })
    await buyNow(page)
    await shopPage(page).getByLabel('State').fill('NY')
    await placeOrder(page).click()
    const notice = page.getByRole('alertdialog')
    await expect(notice).toContainText('Bolt does not currently ship to the state you have selected')
    await notice.getByRole('button', { name: 'OK' }).click()
    await expect(page).toHaveURL('/product/104')
    await page.goto('/bag')
    await expect(button(page, 'Guest Checkout')).toBeEnabled()
  })
})

test('only the checkout itself can tell of an order', async ({ page, server, sandbox }) => {
  await prepareShopper(page, server, { cart: { [tote]: 1 } })
  await page.goto('/bag')
  await button(page, 'Guest Checkout').click()
  await expect(placeOrder(page)).toBeVisible()
  const frame = page.frames()[1]!
  await frame.evaluate(() => {
    const order = '{"orderNumber": 1, "subtotal": 1}'
    // Not from the page that follows an order, ...
    ;(window as any).ReactNativeWebView.postMessage(order)
    history.replaceState(null, '', '?next=/thank_you')
    ;(window as any).ReactNativeWebView.postMessage(order)
  })
  // ... nor from a stranger's.
  expect(await askToLeave(frame, `${server.sandbox.site('foreign')}/thank_you`)).toBe(false)
  await expect(cartBadge(page)).toContainText('1')

  await placeOrder(page).click()
  await expect.poll(() => purchases(sandbox)).toMatchObject([{ orderNumber: '10001' }])
})

test('an order that is made after its checkout was left empties the cart and brings its points', async ({
  page,
  server,
  sandbox,
}) => {
  const operation = 'POST checkout.localhost/checkouts/:key'
  await prepareShopper(page, server, { cart: { [tote]: 2 }, customer: kAna })
  await page.goto('/account')
  await expect(button(page, 'You have 500 points')).toBeVisible()
  await page.getByTestId('CART_TAB').click()
  await button(page, 'Checkout').click()
  await sandbox.fault({ service: 'pages', operation, hold: true })
  await placeOrder(page).click()
  await expect.poll(() => sandbox.requests('pages', operation)).toHaveLength(1)
  await page.getByLabel('Go back').filter({ visible: true }).click()
  await button(page, 'Edit').click()
  await button(page, 'Increase').click()
  await button(page, 'Save').click()
  await expect(cartBadge(page)).toContainText('3')

  await sandbox.endFaults()
  await page.getByTestId('ACCOUNT_TAB').click()
  await page.getByTestId('CART_TAB').click()
  await expect(cartBadge(page)).toContainText('1')
  await page.getByTestId('ACCOUNT_TAB').click()
  await expect(page.getByLabel('Open Order Details - 10001')).toBeVisible()
  await expect(button(page, 'You have 500 points')).toHaveCount(0)
})

const looksAtCart = async ({ requests }: Control) =>
  (await requests('commerce', 'cartById')).filter(({ status }) => status === 200).length

async function openCheckout(page: Page, server: Parameters<typeof prepareShopper>[1]) {
  await prepareShopper(page, server, { cart: { [tote]: 2 } })
  await page.clock.install()
  await page.goto('/bag')
  await button(page, 'Guest Checkout').click()
  await expect(placeOrder(page)).toBeVisible()
}

/** The order is made once the faults end. */
async function leaveDuringOrder(page: Page, sandbox: Control) {
  await sandbox.fault({ service: 'pages', hold: true })
  await placeOrder(page).click()
  await expect.poll(async () => (await sandbox.requests('pages')).at(-1)?.method).toBe('POST')
  await page.getByLabel('Go back').filter({ visible: true }).click()
}

test('an order that is long in the making empties the cart while the shopper looks at it', async ({
  page,
  server,
  sandbox,
}) => {
  const { orders } = server.sandbox.world
  const before = orders.size
  await openCheckout(page, server)
  await leaveDuringOrder(page, sandbox)
  await expect(button(page, 'Edit')).toBeVisible()

  const looks = await looksAtCart(sandbox)
  await stopClock(page)
  await expect.poll(() => looksAtCart(sandbox)).toBeGreaterThan(looks)
  await expect(cartBadge(page)).toContainText('2')
  await sandbox.endFaults()
  await expect.poll(() => orders.size).toBe(before + 1)
  await runClockUntil(page, () => text(page, 'Your bag is empty!').isVisible(), 1000)
})

test('what is ordered after a long time at the checkout does not come back', async ({
  page,
  server,
  sandbox,
}) => {
  const { orders } = server.sandbox.world
  const before = orders.size
  await openCheckout(page, server)
  // The shopper was in the bank's app.
  const looks = await looksAtCart(sandbox)
  await page.clock.setSystemTime(Date.now() + 11 * 60_000)
  await comeBack(page)
  await expect.poll(() => looksAtCart(sandbox)).toBeGreaterThan(looks)

  await leaveDuringOrder(page, sandbox)
  await button(page, 'Edit').click()
  await button(page, 'Increase').click()
  await sandbox.endFaults()
  await expect.poll(() => orders.size).toBe(before + 1)
  // There is no line to be changed any more.
  await button(page, 'Save').click()
  await expect(text(page, 'Your bag is empty!')).toBeVisible()
  await expect(text(page, 'Edit Item')).toHaveCount(0)
  await expect(text(page, kFailure)).toHaveCount(0)
})

test('a look at the checkout costs nothing when the service drops the cart weeks later', async ({
  page,
  server,
}) => {
  await openCheckout(page, server)
  await page.getByLabel('Go back').filter({ visible: true }).click()
  await expect(cartBadge(page)).toContainText('2')
  await page.goto('about:blank')
  await page.clock.setSystemTime(Date.now() + 20 * 86_400_000)
  server.sandbox.world.carts.clear()
  await page.goto('/bag')
  await expect(cartBadge(page)).toContainText('2')
})

test('an order that cannot be read is not reported, but its cart is over', async ({
  page,
  server,
  sandbox,
}) => {
  await prepareShopper(page, server, { cart: { [tote]: 1 }, customer: kAna })
  await page.goto('/bag')
  await button(page, 'Checkout').click()
  await expect(placeOrder(page)).toBeVisible()
  await page.frames()[1]!.evaluate(() => location.assign('/orders/986'))
  await expect(shopPage(page).getByRole('heading', { name: 'Order 986' })).toBeVisible()
  await page.frames()[1]!.evaluate(() => (window as any).ReactNativeWebView.postMessage('{"orderNumber": 1}'))
  await expect(cartBadge(page)).toHaveText('')
  expect(await purchases(sandbox)).toEqual([])
})

test.describe('the checkout also opens', () => {
  test('without a recommendation session that is late', async ({ page, server, sandbox }) => {
    await sandbox.fault({ service: 'recommendations', operation: 'createSession', hold: true })
    await prepareShopper(page, server, { cart: { [tote]: 1 } })
    await page.clock.install()
    await page.goto('/bag')
    await button(page, 'Guest Checkout').click()
    await runClockUntil(page, () => placeOrder(page).isVisible(), 1000)
    expect((await checkoutVisits(sandbox)).map(({ query }) => query)).toEqual([{}])
  })

  test('without a customer token that cannot be renewed', async ({ page, server, sandbox }) => {
    await page.clock.install()
    await prepareShopper(page, server, { cart: { [tote]: 1 }, customer: kAna })
    await page.goto('/bag')
    await expect(button(page, 'Checkout')).toBeEnabled()
    await sandbox.fault({ service: 'commerce', operation: 'customerAccessTokenRenew', status: 500 })
    await page.clock.setSystemTime(Date.now() + 20 * 86_400_000)
    await button(page, 'Checkout').click()
    await expect(shopPage(page).getByRole('heading', { name: 'Checkout' })).toBeVisible()
    const [visit] = await checkoutVisits(sandbox)
    expect(visit.headers).not.toHaveProperty(kTokenHeader)
  })
})

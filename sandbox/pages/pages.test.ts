/*
 * Drives the pages through pages.answer against one running sandbox, without going over HTTP. The
 * tests share its world and change it, so their order matters: cart 'two' is made by the second
 * test and used by later ones. ask builds a request, addCart fills the world directly, and posted
 * reads back what a page would tell the app.
 */
import { startSandbox } from '../server'
import { pages } from '../services/pages'
import type { Cart } from '../types'

let running: Awaited<ReturnType<typeof startSandbox>>
beforeAll(async () => {
  running = await startSandbox({ port: 0 })
})
afterAll(() => running.close())

async function ask(
  method: string,
  host: string,
  address: string,
  { body = null, headers = {} }: { body?: unknown; headers?: Record<string, string> } = {},
) {
  const { pathname, searchParams } = new URL(address, 'http://any')
  const query = Object.fromEntries(searchParams)
  const request = { method, host: `${host}.localhost`, path: pathname, query, headers, body }
  // An answer without a status counts as 200, since goTo sets none. A refusal rejects the promise
  // instead of giving an answer.
  return { status: 200, ...(await pages.answer(request, running.sandbox)) } as {
    status: number
    headers: Record<string, string>
    body: any
  }
}

function addCart(key: string, ...variants: number[]) {
  const at = new Date().toISOString()
  const cart: Cart = {
    id: `gid://shopify/Cart/${key}`,
    key,
    lines: variants.map((variant) => ({ id: `${variant}`, variant, quantity: 1, attributes: [] })),
    codes: [],
    attributes: [],
    createdAt: at,
    updatedAt: at,
  }
  running.sandbox.world.carts.set(cart.id, cart)
}

/** What the page posts to the app. */
const posted = (page: string) => {
  // The match is a JSON string literal with its quotes: the first parse gives the text, the second
  // the message. The frame script's own postMessage calls have no quote after the bracket and do
  // not match, so a page that posts nothing gives undefined.
  const text = page.match(/postMessage\((".*")\)/)?.[1]
  return text && JSON.parse(JSON.parse(text))
}

test('a member orders with a code and a reward: stock, points, history and confirmation follow', async () => {
  const { world } = running.sandbox
  addCart('one', 10101)
  world.customerTokens.set('token', {
    customer: 7002,
    expiresAt: new Date(Date.now() + 60_000).toISOString(),
  })
  const headers = { 'x-shopify-customer-access-token': 'token' }
  const page = await ask('GET', 'checkout', '/checkouts/one', { headers })
  expect(page.body).toContain('Hi Ana')
  expect(page.body).toContain('$10 off')

  const body = { customerToken: 'token', email: 'gift@shop.test', state: 'CA', code: 'save10', credit: '10' }
  const totals = await ask('POST', 'checkout', '/checkouts/one/totals', { body })
  expect(totals.body).toContain('$75.75') // 87.50, less 8.75 and 10, with 7.00 of tax
  const { url } = (await ask('POST', 'checkout', '/checkouts/one', { body })).body
  expect(world.products.get(101)?.variants[0]?.stock).toBe(4)
  expect(world.orders.get(10001)).toMatchObject({
    customer: 7002,
    email: 'gift@shop.test',
    code: 'SAVE10',
    credit: 10,
  })
  // The subtotal is 87.50 less the 8.75 of the code. The 10 of credit are not taken off here,
  // though they lower the total above.
  expect(posted((await ask('GET', 'checkout', url)).body)).toMatchObject({
    orderNumber: 10001,
    subtotal: '78.75',
    presentmentCurrency: 'USD',
    discountCode: 'SAVE10',
    lineItems: [{ productId: 101, quantity: 1, price: '87.50' }],
  })
  expect((await ask('GET', 'checkout', '/checkouts/one')).status).toBe(404)
  expect(posted((await ask('GET', 'checkout', '/orders/10001')).body)).toBeUndefined()
})

test('a state that a brand does not ship to sends the shopper back with its name', async () => {
  addCart('two', 10301, 10401)
  const answer = await ask('POST', 'checkout', '/checkouts/two', { body: { state: 'ny' } })
  expect(answer.body.url).toBe('/checkouts/two?shipStateRestriction=Acme')
  // Only cart 'two' is left: the order took cart 'one' away, while a restricted state keeps the
  // cart for another try.
  expect(running.sandbox.world.carts.size).toBe(1)
})

test('what has sold out meanwhile is not ordered', async () => {
  const { carts, orders, products } = running.sandbox.world
  addCart('three', 10401, 11501)
  const [tote] = products.get(104)!.variants
  const { stock } = tote!
  tote!.stock = 0
  await expect(ask('POST', 'checkout', '/checkouts/three', { body: {} })).rejects.toThrow('Bolt Canvas Tote')
  tote!.stock = stock
  // delete gives true only if the cart was still there, so the failed order has not used it up. It
  // also leaves cart 'two' alone in the world again.
  expect(carts.delete('gid://shopify/Cart/three')).toBe(true)
  expect(orders.has(10002)).toBe(false)
})

test('a reward that the shopper does not have is refused', async () => {
  // Cart 'two' is still open from the restricted order. No customer token is sent, so there is no
  // member whose reward could cover the 10.
  await expect(ask('POST', 'checkout', '/checkouts/two', { body: { credit: '10' } })).rejects.toThrow(
    'reward',
  )
})

test('a fresh order can be canceled, an older one returned, an old one neither', async () => {
  expect((await ask('GET', 'returns', '/?orderId=987')).body).toContain('Cancel order')
  // 986 is past the 30 minutes for canceling but still before its returnUntil; for 985 both times
  // are over.
  expect((await ask('GET', 'returns', '/?orderId=986')).body).toContain('Start return')
  expect((await ask('GET', 'returns', '/?orderId=985')).body).toContain('The time for returns is over')
  await ask('POST', 'returns', '/cancellations', { body: { orderId: '987' } })
  expect(running.sandbox.world.orders.get(987)?.canceledAt).toBeDefined()
  await expect(ask('POST', 'returns', '/cancellations', { body: { orderId: '986' } })).rejects.toThrow()
})

test('the ambassador site wants a token by POST', async () => {
  running.sandbox.world.partnerTokens.set('jwt', 7007)
  const signIn = (id_token: string) => ask('POST', 'ambassador', '/', { body: { id_token, sitekey: 'vkh' } })
  expect((await signIn('jwt')).body).toContain('Hi Iris')
  // An unknown token gets a page with status 401 and not a thrown refusal, so the status can be
  // read here.
  expect((await signIn('other')).status).toBe(401)
})

test('the survey is credited once', async () => {
  const ada = running.sandbox.world.customers.get(7001)!
  const before = ada.points
  // The second round must neither fail nor add another 25 points.
  for (const _ of [1, 2]) await ask('POST', 'survey', '/', { body: { user: '7001' } })
  expect(ada.points).toBe(before + 25)
})

test('the foreign site says what the shop would say there', async () => {
  expect(posted((await ask('GET', 'foreign', '/checkouts/x/thank_you')).body)).toHaveProperty('subtotal')
  expect(posted((await ask('GET', 'foreign', '/pages/live')).body)).toMatchObject({ type: 'addToCart' })
  expect(posted((await ask('GET', 'foreign', '/')).body)).toBeUndefined()
})

// A route with a named piece is known by its pattern, so 'abc' becomes :key. For '*' and for a
// path without a route the real path is kept.
test.each([
  ['GET', 'checkout', '/checkouts/abc', 'GET checkout.localhost/checkouts/:key'],
  ['GET', 'foreign', '/any/path', 'GET foreign.localhost/any/path'],
  ['GET', 'shop', '/nowhere', 'GET shop.localhost/nowhere'],
])('%s %s %s is known as %s', (method, site, path, operation) => {
  const request = { method, host: `${site}.localhost`, path, query: {}, headers: {}, body: null }
  expect(pages.operation(request)).toBe(operation)
})

test('text from outside stays text', async () => {
  // Cart 'two' must still exist here, or the checkout would be a missing page without the text.
  const address = `/checkouts/two?shipStateRestriction=${encodeURIComponent('<img src=x>')}`
  expect((await ask('GET', 'checkout', address)).body).toContain('&lt;img src=x&gt;')
})

/*
 * Tests carts and orders against a running sandbox, through HTTP requests and through direct
 * calls. The server runs in the same process, so a cart made by a request can be taken from its
 * world and handed to placeOrder. All tests share that one world, and sold stock, order numbers
 * and carts carry over. The first test counts on this order, since it expects order 10001 and no
 * cart left.
 */
import { startSandbox } from '../server'
import { findVariant } from '../world'
import { placeOrder, restrictedBrands } from './orders'
import { orderTotals } from './totals'

let running: Awaited<ReturnType<typeof startSandbox>>
beforeAll(async () => {
  // Port 0 lets the system pick a free port, so requests must take their address from
  // sandbox.origin.
  running = await startSandbox({ port: 0 })
})
afterAll(() => running.close())

const kToken = { 'X-Shopify-Storefront-Access-Token': 'sandbox-commerce' }

async function ask(body: unknown, headers: Record<string, string> = kToken) {
  // A string goes out as it is, which lets a test send a body that is not JSON.
  const response = await fetch(`${running.sandbox.origin}/api/2022-10/graphql.json`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json', ...headers },
    body: typeof body === 'string' ? body : JSON.stringify(body),
  })
  return { status: response.status, ...((await response.json()) as any) }
}

const kCreate = `mutation cartCreate($input: CartInput!) {
  cartCreate(input: $input) { cart { id checkoutUrl } userErrors { code field message } }
}`

async function makeCart(lines: [variant: number, quantity: number][]) {
  const input = {
    lines: lines.map(([variant, quantity]) => ({
      merchandiseId: `gid://shopify/ProductVariant/${variant}`,
      quantity,
    })),
  }
  const { data } = await ask({ query: kCreate, variables: { input } })
  // When the creation is refused the cart is null, the lookup finds nothing and the result is
  // undefined.
  return running.sandbox.world.carts.get(data.cartCreate.cart?.id)
}

test('an order takes its pieces, earns and spends points and ends the cart', async () => {
  const { world } = running.sandbox
  const ana = world.customers.get(7002)!
  const cart = (await makeCart([
    [10101, 1],
    [10301, 2],
  ]))!
  // The lower-case state shows that restrictedBrands ignores case.
  expect(restrictedBrands(world, cart, 'ny')).toEqual(['Acme'])
  expect(restrictedBrands(world, cart, 'CA')).toEqual([])

  const order = placeOrder(world, cart, { customer: ana.id, codes: ['SAVE20'], credit: 10 })
  expect(order).toMatchObject({ id: 10001, customer: 7002, code: 'SAVE20', credit: 10, tax: 9.4 })
  expect(world.orders.get(10001)).toBe(order)
  expect(world.carts.size).toBe(0)
  expect(findVariant(world, 10101)?.variant.stock).toBe(4)
  // The 500 points at the start, less 10 dollars of credit at 50 points each, plus 140 for the
  // purchase.
  expect(ana.points).toBe(500 - 500 + 140)
  // Newest first: settlePoints puts each event at the front, and it books the credit before the
  // purchase.
  expect(ana.events.map(({ points, orderId }) => [points, orderId])).toEqual([
    [140, '10001'],
    [-500, '10001'],
  ])
})

test('an order keeps the promotions that its cart had', async () => {
  const { world } = running.sandbox
  const cart = (await makeCart([[11201, 2]]))!
  const order = placeOrder(world, cart, { codes: ['SAVE10'] })
  expect(order).toMatchObject({
    tax: 6.4,
    lines: [{ price: 50, discounts: [{ title: '20% off', percentage: 20, amount: 10 }] }],
  })
  // The promotion makes each piece 40, so two cost 80. The code takes 10 percent of that, 8, which
  // leaves 72, and the tax of 6.4 brings the total to 78.4.
  expect(orderTotals(order)).toEqual({ subtotal: 72, discount: 8, lineDiscounts: [8], total: 78.4 })
})

test('nobody gets more than there is', async () => {
  const cart = await makeCart([[10102, 9]])
  // Nine were asked for; the cart is cut down to 5 instead of being refused.
  expect(cart?.lines).toMatchObject([{ quantity: 5 }])
  expect(await makeCart([[10801, 1]])).toBeUndefined()
})

test('what the shop no longer has is refused by its place in the request', async () => {
  const lines = [{ merchandiseId: 'gid://shopify/ProductVariant/1' }]
  // The path follows the arguments of each mutation: cartCreate has its lines inside input, while
  // cartLinesAdd takes them directly.
  const refusal = (place: string[]) => [{ code: 'INVALID', field: [...place, '0', 'merchandiseId'] }]
  const created = await ask({ query: kCreate, variables: { input: { lines } } })
  expect(created.data.cartCreate.userErrors).toMatchObject(refusal(['input', 'lines']))

  const query = `mutation ($cartId: ID!, $lines: [CartLineInput!]!) {
    cartLinesAdd(cartId: $cartId, lines: $lines) { userErrors { code field } }
  }`
  const cartId = (await makeCart([[10101, 1]]))?.id
  const added = await ask({ query, variables: { cartId, lines } })
  expect(added.data.cartLinesAdd.userErrors).toMatchObject(refusal(['lines']))
})

test.each([
  { name: 'no token', body: { query: '{ shop { name } }' }, headers: {}, status: 403 },
  { name: 'no JSON', body: 'query', status: 400 },
  { name: 'no query', body: { variables: {} }, status: 400 },
  { name: 'an unknown field', body: { query: '{ shopping }' }, status: 200, message: 'Cannot query field' },
  {
    name: 'a missing variable',
    body: { query: kCreate },
    status: 200,
    message: 'required type "CartInput!"',
  },
  {
    name: 'a field without an answer',
    body: { query: '{ shop { name } }' },
    status: 200,
    message: 'Not in the sandbox',
  },
])('a request with $name is refused', async ({ body, headers, status, message }) => {
  // Cases without headers pass undefined, so the default token applies. The empty object of the
  // first case is not undefined and really leaves the token out.
  const answer = await ask(body, headers)
  expect(answer.status).toBe(status)
  // Holds for the cases with status 200 too: GraphQL reports those refusals in errors, without any
  // data.
  expect(answer.data).toBeUndefined()
  if (message) expect(answer.errors[0].message).toContain(message)
})

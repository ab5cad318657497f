/*
 * Exercises the partner service over HTTP: tokens, search, suggestions, rewards and style
 * preferences. All tests share one sandbox, and its data is not reset between them, so changes
 * made by one stay for the next. Requests go through `ask`, with `send` on top for JSON bodies and
 * `search` for reading products, count and facets. Where HTTP does not suffice, tests reach into
 * the world directly or change it through `control`.
 */
import { sandboxControl } from '../../test/control'
import { startSandbox } from '../server'

let running: Awaited<ReturnType<typeof startSandbox>>
let control: ReturnType<typeof sandboxControl>

beforeAll(async () => {
  running = await startSandbox({ port: 0 })
  control = sandboxControl(running.sandbox.origin)
})
afterAll(() => running.close())

const headers = { 'Ocp-Apim-Subscription-Key': 'sandbox-partner', 'X-KVO-Source': 'app' }

async function ask(path: string, query: Record<string, string> = {}, init: RequestInit = {}) {
  const address = `${running.sandbox.origin}/partner-api${path}?${new URLSearchParams(query)}`
  // `init` comes last, so headers given there replace the usual ones altogether. That is why
  // `send` spreads them again, and how a later test sends none.
  const response = await fetch(address, { headers, ...init })
  // A 204 has no body, and `json()` would fail on it.
  return { status: response.status, body: response.status === 204 ? undefined : await response.json() }
}
const send = (method: string, path: string, body: unknown) =>
  ask(
    path,
    {},
    { method, headers: { ...headers, 'Content-Type': 'application/json' }, body: JSON.stringify(body) },
  )

test('a customer’s token opens the ambassador program for an hour', async () => {
  const { origin, world } = running.sandbox
  const accessToken = 'theo'
  // The customer's own token lasts until 2999, so that just the hour of the program's token is put
  // to the test.
  world.customerTokens.set(accessToken, { customer: 7008, expiresAt: '2999-01-01T00:00:00Z' })
  const sent = { userId: '7008', email: 'theo@shop.test', accessToken }
  const { body } = await send('POST', '/auth/tokens/jwt/shopify', sent)
  const now = Date.now()
  // The sandbox runs in this process, so the mocked clock is its clock too. The real time is read
  // before the mock takes its place.
  const clock = jest.spyOn(Date, 'now')
  const statusAfter = async (minutes: number) => {
    clock.mockReturnValue(now + minutes * 60_000)
    const tokens = { 'X-Client-Token': 'sandbox-ambassador', 'X-access-Token': body.shopifyJwt }
    return (await fetch(`${origin}/ambassador/accounts/7008`, { headers: tokens })).status
  }
  // One minute on either side of the hour leaves room for the time that passed between issuing the
  // token and reading the clock. The calls must run one after the other, as they share the mock.
  expect([await statusAfter(59), await statusAfter(61)]).toEqual([200, 401])
  // Otherwise the clock would stand still at 61 minutes ahead for the tests that follow.
  clock.mockRestore()
})

async function search(query: Record<string, string>) {
  const { body } = await ask('/search', query)
  return { count: body['@odata.count'], products: body.value, facets: body.facets }
}
const numbersOf = (products: { ProductID: number }[]) => products.map(({ ProductID }) => ProductID)

// A filter is a list of `facet|value` pairs parted by commas, and a quote within a value is
// doubled. Pairs narrow each other: women and men together leave nothing. The private sale shows
// its 12 products only when `SiteDisplay|1` is asked for as well. `frock` finds nothing here, in
// contrast to the looser search further down.
test.each([
  [{ term: 'linen' }, 60],
  [{ filter: 'Category/Handle|women-coats' }, 120],
  [{ filter: "Category/Handle|women-dresses,Brand|Levi''s" }, 60],
  [{ filter: 'Category/Handle|women,Category/Handle|men' }, 0],
  [{ filter: 'Price|430-499' }, 0],
  [{ filter: 'Category/Handle|private-curated-sale' }, 0],
  [{ filter: 'Category/Handle|private-curated-sale,SiteDisplay|1' }, 12],
  [{ term: 'frock' }, 0],
  [{ term: 'qwzx', vectorizeTerm: '1' }, 0],
])('%j finds %i products', async (query, count) => {
  expect((await search(query)).count).toBe(count)
})

test('words count without case, accents and plural, and may be cut short', async () => {
  const { count } = await search({ term: 'silk dress' })
  for (const term of ['SILK DRESSES', 'sílk dres']) expect((await search({ term })).count).toBe(count)
  // The brand takes part in the match and brings Acme's own silk dress to the top.
  expect(numbersOf((await search({ term: 'acme silk dress' })).products)[0]).toBe(101)
  const boots = await search({ term: 'black boots' })
  expect(boots.count).toBeGreaterThanOrEqual(10)
  // A color in the term has to decide both the first color named and the first picture shown, not
  // just which products are found.
  for (const { color, Images } of boots.products.slice(0, 10)) {
    expect(color[0]).toBe('black')
    expect(Images[0]).toContain('-black.jpg')
  }
})

test.each([
  ['frock', 'Dresses'],
  ['trainers', 'Shoes'],
  ['purse', 'Bags'],
])('the looser search knows that %s means %s', async (term, category) => {
  // `vectorizeTerm` switches the looser search on; the strict one has no hits for `frock`.
  const { products } = await search({ term, vectorizeTerm: '1' })
  expect(products[0].BrandCategory).toContain(category)
})

test('a facet is counted without its own filter, but with all others', async () => {
  const facet = async (filter: string, handle: string) =>
    (await search({ filter, pagesize: '1' })).facets.find(
      (entry: { handle: string }) => entry.handle === handle,
    )
  const coats = await facet('Category/Handle|women-coats', 'Brand')
  // Choosing Acme must leave the other brands in the facet with their counts, so that a further
  // brand can still be chosen. The price range in the next check is another facet's filter and
  // must change the counts.
  expect(await facet('Category/Handle|women-coats,Brand|Acme', 'Brand')).toEqual(coats)
  expect(await facet('Category/Handle|women-coats,Price|0-25', 'Brand')).not.toEqual(coats)
  const names = coats.values.map(({ value }: { value: string }) => value)
  expect(names).toEqual([...names].sort((one, other) => one.localeCompare(other, 'en')))
})

test('orders and pages', async () => {
  const { products } = await search({ sort: 'Price asc', pagesize: '20' })
  const prices = products.map(({ Price }: { Price: number }) => Price)
  expect(prices).toEqual([...prices].sort((one, other) => one - other))
  const second = await search({ sort: 'Price asc', pagesize: '10', page: '2' })
  // Pages count from 1: page 2 of ten holds the products 11 to 20 of the longer page. This also
  // needs products of equal price to keep the same order from one request to the next.
  expect(numbersOf(second.products)).toEqual(numbersOf(products).slice(10))
  // A page past the end is empty and no error.
  expect((await search({ page: '999' })).products).toEqual([])
})

// The last word may be unfinished, and words for a color or brand help to match without showing up
// in the suggested title.
test.each([
  ['silk dr', 'Silk Dress'],
  ['red silk', 'Silk Dress'],
  ['acme collector c', 'Collector Cap'],
])('"%s" suggests %s', async (term, text) => {
  const { body } = await ask('/suggest', { term, count: '25' })
  const groups = Object.fromEntries(body.map((group: any) => [group.searchField, group.value]))
  expect(groups.Title).toContainEqual({ text })
  // A group without a hit is still sent, with an empty list.
  expect(groups.Brand).toEqual([])
})

test('a photo finds the product in the color that it shows', async () => {
  const photo = await fetch(`${running.sandbox.origin}/images/products/102-camel_100x.jpg`)
  const base64Image = Buffer.from(await photo.arrayBuffer()).toString('base64')
  const { body } = await ask(
    '/search',
    { page: '1', pagesize: '96' },
    {
      method: 'POST',
      headers: { ...headers, 'Content-Type': 'application/json' },
      body: JSON.stringify({ base64Image }),
    },
  )
  // The product also comes in black; camel must lead both the colors and the pictures because the
  // photo shows it.
  expect(body.value[0]).toMatchObject({ ProductID: 102, color: ['camel', 'black'] })
  expect(body.value[0].Images[0]).toContain('102-camel')
})

test('the nearest color comes first', async () => {
  // The color may come with or without its `#`.
  for (const colorhex of ['#ad2531', 'ad2531']) {
    const { products } = await search({ colorhex })
    expect(products[0].color).toContain('red')
  }
})

test('changes of the data are found at once', async () => {
  // The search must see the new product without a restart. Its title gains the brand in front, and
  // a stock of 0 does not hide it.
  await control.data({ products: [{ id: 5001, title: 'Zebra Kite', stock: 0 }] })
  expect((await search({ term: 'zebra' })).products).toMatchObject([
    { ProductID: 5001, Title: 'Acme Zebra Kite', AvailabilityQuotient: 0 },
  ])
  await control.data({
    products: [{ id: 5001, removed: true }],
    redirects: [{ id: 'Kites', to: '/collections/kids' }],
  })
  expect((await search({ term: 'zebra' })).count).toBe(0)
  // A term that matches a redirect, whatever its case, is answered with the target in place of
  // products.
  expect((await ask('/search', { term: 'kites' })).body).toEqual({ redirect: '/collections/kids' })
})

// `stringMatching` looks for the message anywhere in the text, so a part of it is enough.
test.each([
  ['/search', { filter: 'Colour|red' }, 'Unknown facet Colour'],
  ['/search', { filter: 'Price|cheap' }, 'Price needs a range from-to, not cheap'],
  ['/search', { sort: 'Name asc' }, 'Unknown sort Name asc'],
  ['/search', { q: 'coat' }, 'Unknown query parameter q'],
  ['/suggest', { term: 'coat' }, 'Missing query parameter count'],
  ['/partner/loyalty/product-potential', { product: '10101|1' }, /needs variant, price/],
] as [string, Record<string, string>, string | RegExp][])('%s refuses %j', async (path, query, message) => {
  expect(await ask(path, query)).toEqual({ status: 400, body: { message: expect.stringMatching(message) } })
})

test('a request without the headers is refused', async () => {
  expect((await ask('/search', {}, { headers: {} })).status).toBe(401)
})

test('only who has joined has a profile', async () => {
  await control.data({ customers: [{ id: 7100, member: false, done: [] }] })
  expect((await ask('/partner/users/7100/loyalty')).status).toBe(404)
  const customer = { email: 'a@b.test', firstName: 'A', userId: '7100' }
  // Joining is what creates the profile, and it brings the first 50 points.
  await send('POST', '/partner/loyalty/user', { ...customer, hasOptedOut: false, isMobile: true })
  expect((await ask('/partner/users/7100/loyalty')).body).toMatchObject({ availablePoints: 50 })
})

test('the first answers to the quiz earn points, an empty list resets them', async () => {
  const path = '/personalization/v1/users/7001/style-preferences'
  // Clearing the answers first gives the test a known start at 0 points.
  await send('POST', path, [])
  const pointsOf = async () => (await ask('/partner/users/7001/loyalty')).body.availablePoints
  expect(await pointsOf()).toBe(0)
  await send('POST', path, [{ promptId: 'gender', values: [{ optionId: 'menswear', selected: true }] }])
  expect(await pointsOf()).toBe(100)
  expect((await send('POST', path, [])).body).toEqual([])
  const history = await ask('/partner/users/7001/loyalty/history', { page: '0', pagesize: '5' })
  // The history keeps the 100 points even though the answers have been cleared again.
  expect(history.body).toMatchObject({
    total: 1,
    results: [{ points: 100, activityId: 'complete_style_quiz' }],
  })
})

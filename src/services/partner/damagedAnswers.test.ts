/*
 * Feeds damaged bodies to the data source through sandbox faults and checks what survives.
 * Unreadable entries within a list are dropped or repaired, while an answer whose required part is
 * missing is rejected, so that damage is not mistaken for an empty result. A fault is set for one
 * request, so `answerWith` has to come before each read.
 */
import { sandbox } from '@test/sandbox'
import { getCurrencyValue } from '@/utils/money'
import { partnerDataSource } from './index'

const answerWith = (body: unknown) => sandbox.fault({ service: 'partner', body, times: 1 })
const good = { ProductID: 1, Title: 'Cap', Price: 5 }
const other = { ...good, ProductID: 2 }

// The number tells how many of the two documents survive. Without a ProductID a document is
// dropped and only `good` is left; with one, a damaged title, brand, image or variant still leaves
// it in the list, which gives 2.
test.each([
  [null, 1],
  ['cap', 1],
  [{ Title: 'No number' }, 1],
  [{ ...other, Title: 7, Brand: ['Acme'] }, 2],
  [{ ...other, Images: 'a.jpg', color: 3 }, 2],
  [{ ...other, Images: [null, 4], Variants: [null, { SKU: 'V1', Image: 2 }] }, 2],
])('the document %j costs neither a listing nor the Discover feed', async (document, count) => {
  const body = { value: [document, good] }
  await answerWith(body)
  const { products, total } = await partnerDataSource.fetchProductIndex({})
  expect([products.length, total]).toEqual([count, count])
  // The first request has used up the fault, so the same body is set again. The feed must then
  // yield the very products that the listing did.
  await answerWith(body)
  expect(await partnerDataSource.fetchDiscoverFeed(undefined)).toEqual(products)
})

test('filters and menu keep what can be read', async () => {
  // Two of these four survive: null and the entry with a null value go, and the null count of
  // `Bolt` becomes 0.
  const values = [null, { value: 'Acme', count: 1 }, { value: null }, { value: 'Bolt', count: null }]
  await answerWith({
    '@odata.count': null,
    value: [],
    facets: [null, { handle: null }, { handle: 'Size', values: null }, { handle: 'Brand', values }],
    navMenu: { children: [null, { handle: 'men', title: 'Men', children: null }] },
  })
  // `Size` has no values and is left out, while `Category/Handle` heads the order although no
  // facet in the body bears that handle.
  expect(await partnerDataSource.fetchProductIndex({})).toMatchObject({
    products: [],
    total: 0,
    refinementOrder: ['Category/Handle', 'Brand'],
    refinements: { Brand: { values: [{ value: 'Acme' }, { value: 'Bolt', count: 0 }] } },
    navMenu: { data: { children: [{ handle: 'men', children: [] }] } },
  })
})

test('an answer that does not tell of products or brands is no empty one', async () => {
  // The count of 5 does not help: without the list itself the answer is refused.
  await answerWith({ '@odata.count': 5, value: null })
  await expect(partnerDataSource.fetchProductIndex({})).rejects.toThrow('products')
  await answerWith({ value: null })
  await expect(partnerDataSource.fetchDiscoverFeed(undefined)).rejects.toThrow('products')
  // The products are readable here, but the brands come from the `Brand` facet, and that is
  // absent.
  await answerWith({ value: [good], facets: [{ handle: 'Size', values: [] }] })
  await expect(partnerDataSource.fetchBrands()).rejects.toThrow('brands')
  await answerWith({ value: [good], facets: [{ handle: 'Brand', values: null }] })
  await expect(partnerDataSource.fetchBrands()).rejects.toThrow('brands')
})

// Each set of rules is wrapped in an object because `$rules` in the title needs a property of that
// name.
test.each([null, [null], [{ comparator: 'greater_than', match: null }]].map((rules) => ({ rules })))(
  'a campaign with the rules $rules has none',
  async ({ rules }) => {
    // The null beside the campaign is dropped, and the numeric `cartDisplay` does not come
    // through.
    await answerWith([null, { rules, display: 'Twice the points', cartDisplay: 2 }])
    expect(await partnerDataSource.fetchCampaigns()).toEqual([{ rules: [], display: 'Twice the points' }])
  },
)

test('null is absent in points and their history', async () => {
  // The query needs a product, since an empty one is answered with zeros before any request is
  // sent.
  const line = { variantId: '1', quantity: 1, vendorId: 'a', brandName: 'a', primaryCategoryId: 'a' }
  const query = { products: [{ ...line, price: getCurrencyValue(5) }] }
  await answerWith({ points: 130, originalPoints: null, details: null })
  // Without `originalPoints` the value of `points` is taken, so both are 130. `points` itself has
  // no such fallback, and its absence is an error.
  expect(await partnerDataSource.fetchProductPotential(query)).toEqual({
    points: 130,
    originalPoints: 130,
    items: {},
  })
  await answerWith({ points: null })
  await expect(partnerDataSource.fetchProductPotential(query)).rejects.toThrow()
  await answerWith({ total: null, results: null })
  expect(await partnerDataSource.fetchCustomerRewardHistory('7002')).toMatchObject({ total: 0, results: [] })
})

const readEmails = () => partnerDataSource.fetchCommunicationPreferences('ana@shop.test')
const kPage = '<html>Back soon</html>'

// The page of text fails in the response check because it is no object. The two object bodies pass
// that check and are refused when the preferences are read: one null among the four flags is
// enough.
test.each<[string, unknown, () => Promise<unknown>]>([
  ['no e-mails at all', kPage, readEmails],
  ['no e-mails at all', {}, readEmails],
  ['no e-mails at all', { campaigns: true, dailyFinds: true, surveys: null, liveStreams: true }, readEmails],
  ['a member without points', kPage, () => partnerDataSource.fetchCustomerLoyalty('7002')],
  ['an order that cannot be returned', kPage, () => partnerDataSource.fetchReturnBoundary('986')],
])('it is not taken for %s: %j', async (_, body, read) => {
  await answerWith(body)
  await expect(read()).rejects.toThrow(/Missing/)
})

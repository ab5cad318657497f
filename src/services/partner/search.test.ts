import { sandbox } from '@test/sandbox'
import type { ProductIndexQuery } from '@/types'
import { partnerDataSource } from './index'

const lastSearch = () => sandbox.lastRequest('partner', 'GET /search')

test.each<[ProductIndexQuery, Record<string, string>]>([
  [
    { keyword: 'red dress', limit: 50 },
    { term: 'red dress', page: '1', pagesize: '50' },
  ],
  [
    { vectorizeTerm: true, keyword: 'frock', page: 2, limit: 5, sortBy: { field: 'Price', order: 'asc' } },
    { vectorizeTerm: '1', term: 'frock', page: '2', pagesize: '5', sort: 'Price asc' },
  ],
  [
    { hexColor: '#ad2531', limit: 1, refinements: { Brand: { values: { Brand: ["Levi's"] } } } },
    { colorhex: '#ad2531', page: '1', pagesize: '1', filter: "Brand|Levi''s" },
  ],
  [
    { keyword: 'coat', params: { term: 'hat', pagesize: 3 } },
    { term: 'coat', page: '1', pagesize: '3' },
  ],
])('%j is sent as %j', async (query, params) => {
  await partnerDataSource.fetchProductIndex(query)
  const { query: sent, headers } = (await lastSearch())!
  expect(sent).toEqual(params)
  expect(headers['x-kvo-source']).toBe('app')
})

test('a listing carries its page, so that more can be loaded', async () => {
  const refinements = { 'Category/Handle': { values: { categoryId: ['women-coats'] } } }
  const first = await partnerDataSource.fetchProductIndex({ limit: 50, refinements })
  expect(first).toMatchObject({ total: 120, page: 1, limit: 50, hasPrevPage: false, hasNextPage: true })
  expect(first.navMenu.selectedCategory).toEqual([{ id: 'women-coats', title: 'Coats' }])

  const last = await partnerDataSource.fetchProductIndex({ limit: 50, page: 3, refinements })
  expect(last).toMatchObject({ page: 3, hasPrevPage: true, hasNextPage: false })
  expect(last.products).toHaveLength(20)
})

test('a category below another one narrows it, and chosen brands leave the list of brands whole', async () => {
  const category = { values: { categoryId: ['women'], 'Category/Handle': ['women-dresses'] } }
  const all = await partnerDataSource.fetchProductIndex({ refinements: { 'Category/Handle': category } })
  const some = await partnerDataSource.fetchProductIndex({
    refinements: { 'Category/Handle': category, Brand: { values: { Brand: ["Levi's"] } } },
  })
  expect(new Set(all.products.map((product) => product.primaryCategoryId))).toEqual(
    new Set(['women/dresses']),
  )
  expect(some.total).toBe(60)
  expect(new Set(some.products.map((product) => product.brandInfo?.brand))).toEqual(new Set(["Levi's"]))
  expect(some.refinements?.Brand).toEqual(all.refinements?.Brand)
  expect(some.refinementOrder?.slice(0, 4)).toEqual(['Category/Handle', 'Brand', 'Price', 'Size'])
})

test('a chosen price leaves the scale whole', async () => {
  const { total, refinements } = await partnerDataSource.fetchProductIndex({
    refinements: { Price: { from: 430, to: 499 }, Brand: { values: { Brand: ['Acme'] } } },
  })
  expect(total).toBe(0)
  expect(refinements?.Price).toEqual({ id: 'Price', title: 'Price', from: 0, to: 500 })
})

test('some words lead to a category', async () => {
  expect(await partnerDataSource.fetchProductIndex({ keyword: 'gowns' })).toEqual({
    categoryRedirect: 'women-dresses',
    navMenu: {},
    products: [],
  })
})

test('a photo is posted and finds what looks like it', async () => {
  const { Images } = (await sandboxDocument(101))!
  const photo = await fetch(Images[0].replace('.jpg', '_335x.jpg'))
  const base64Image = Buffer.from(await photo.arrayBuffer()).toString('base64')
  const page = await partnerDataSource.fetchProductIndex({
    base64Image,
    refinements: { 'Category/Handle': { values: { categoryId: ['women'] } } },
  })
  expect(page.products[0]).toMatchObject({ id: 'gid://shopify/Product/101', title: 'Silk Dress' })
  expect(page.page).toBeUndefined()
  expect(await sandbox.lastRequest('partner', 'POST /search')).toMatchObject({
    query: { page: '1', pagesize: '96', filter: 'Category/Handle|women' },
    body: { base64Image },
  })
})

async function sandboxDocument(id: number) {
  const { data } = await partnerDataSource.request('GET', '/search', { params: { term: 'silk dress' } })
  return data.value.find((document: { ProductID: number }) => document.ProductID === id)
}

test('brands, designers, categories', async () => {
  const brands = await partnerDataSource.fetchBrands()
  const designers = await partnerDataSource.fetchDesigners()
  expect(brands).toContainEqual({ id: 'acme', title: 'Acme' })
  expect(designers).toContainEqual({ id: 'maison orly', title: 'Maison Orly' })
  expect((await lastSearch())?.query).toEqual({ filter: 'BrandType|1', page: '1', pagesize: '1' })

  const { categories } = await partnerDataSource.fetchCategories()
  expect(categories.map(({ id }) => id)).toEqual([
    'women',
    'men',
    'kids',
    'home',
    'accessories-health-beauty',
  ])
  expect(categories[0]?.categories[1]).toEqual({
    id: 'women-tops',
    handle: 'women-tops',
    title: 'Tops',
    categories: [],
  })
})

test.each([
  { limit: undefined, category: undefined, pagesize: '12', filter: 'ActivePromo|1' },
  { limit: 19, category: 'shoes', pagesize: '19', filter: 'ActivePromo|1,Category/Handle|shoes' },
])('deals ask for $filter', async ({ limit, category, pagesize, filter }) => {
  const deals = await partnerDataSource.fetchDeals(limit, category)
  expect((await lastSearch())?.query).toEqual({ filter, page: '1', pagesize })
  expect(deals.length).toBeGreaterThan(0)
  expect(deals.every((product) => product.promotions?.length)).toBe(true)
})

test.each<[Parameters<typeof partnerDataSource.searchSuggestion>, Record<string, string>]>([
  [[' dress sh ', false, true], { term: ' dress sh ', count: '25', mode: 'oneTermWithContext' }],
  [['dre', true], { term: 'dre', count: '25', filter: 'BrandType|1' }],
])('suggestions for %j are asked with %j', async (input, params) => {
  await partnerDataSource.searchSuggestion(...input)
  expect((await sandbox.lastRequest('partner', 'GET /suggest'))?.query).toEqual(params)
})

test('suggestions name each text once', async () => {
  const { query, categorySuggestions, brandSuggestions } = await partnerDataSource.searchSuggestion('dre')
  expect(query).toBe('dre')
  const titles = categorySuggestions.categories.map(({ title }) => title)
  expect(titles.slice(0, 4)).toEqual(['Dresses', 'Dress Shoes', 'Dress Shirts', 'Silk Dress'])
  expect(new Set(titles).size).toBe(titles.length)
  expect(brandSuggestions.brands.map(({ title }) => title)).toEqual(['Dreamery', 'Dresden Mill', 'Drew Lane'])
})

test('the Discover feed tells the service what the shopper likes', async () => {
  const viewed = [
    { id: 'gid://shopify/Product/110' },
    { id: 'gid://shopify/Product/111', resourceId: '111' },
    { id: 'gid://shopify/Product/112' },
  ]
  const products = await partnerDataSource.fetchDiscoverFeed(
    {
      gender: { womenswear: true, menswear: true },
      colors: { red: true, blue: false },
      brands: { Bolt: true },
    },
    ['101', '102', '103', '104', '105', '106'],
    viewed,
    ['acme'],
  )
  expect(products).toHaveLength(20)
  expect((await sandbox.lastRequest('partner', 'GET /Discover'))?.query).toEqual({
    products: '101|102|103|104|105|110|111',
    genderTag: 'women',
    patternTag: 'red',
    productTypeTag: 'null',
    brandTag: 'Bolt,acme',
    styleTag: 'null',
    occasionTag: 'null',
    colorTag: 'red',
    pagesize: '20',
    page: '1',
  })
  expect(await partnerDataSource.fetchDiscoverFeed(undefined, ['101', '', '103'], [], [], 75, 99)).toEqual([])
  const { query } = (await sandbox.lastRequest('partner', 'GET /Discover'))!
  expect(query).toMatchObject({ products: '101', brandTag: 'null', page: '99' })
})

test("the menu offers what the words and the listing's own category find, whatever else is chosen", async () => {
  const refinements = {
    'Category/Handle': {
      values: { categoryId: ['women-dresses'], 'Category/Handle': ['women-dresses-slip'] },
    },
    Brand: { values: { Brand: ['Acme'] } },
  }
  const { navMenu } = await partnerDataSource.fetchProductIndex({ refinements, limit: 1 })
  expect(navMenu.data?.children).toMatchObject([
    { title: 'Women', children: [{ title: 'Dresses', children: { length: 3 } }] },
  ])
})

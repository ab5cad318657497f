import { loyaltyHistory } from './loyaltyHistory'
import { makeDate } from './makeDate'
import { product } from './product'
import { productLoyaltyPotential } from './productLoyaltyPotential'
import { getRefinementData } from './refinements'
import type { SearchDocument, SearchFacetAnswer } from './searchAnswer'
import { searchSuggestion } from './searchSuggestion'

const document = (fields: Partial<SearchDocument>) => product({ ProductID: 42, Price: 30, ...fields })

test('a document becomes a product', () => {
  expect(
    product({
      ProductID: 42,
      Title: 'Acme CafÃ© Dress',
      Brand: 'Acme',
      Images: ['https://cdn.test/a.jpg?v=1'],
      Price: 30,
      CompareAtPrice: 70,
      AvailabilityQuotient: 0.5,
      PromoList: ['promo_public_20% off', 'nonsense'],
      BrandType: '1',
      color: ['red'],
      Variants: [{ SKU: 'V1', Size: 'M', Image: 'https://cdn.test/b.jpg', ColorHex: null }],
      OneDayPageViewVelocity: 0.00004,
      Editorspick: false,
    }),
  ).toMatchObject({
    id: 'gid://shopify/Product/42',
    title: 'Café Dress',
    images: [{ uri: 'https://cdn.test/a_335x.jpg?v=1', width: 335 }],
    priceDiscount: 0.58,
    available: true,
    inventory: { orderable: true },
    promotions: [{ message: '20% off', isPrivate: false }],
    brandInfo: { brand: 'Acme', isLuxe: true },
    options: [{ id: 'color', name: 'Color', values: [{ name: 'red', value: 'red' }] }],
    variants: [
      {
        id: 'V1',
        optionValues: [{ name: 'Size', value: 'M' }],
        images: [{ uri: 'https://cdn.test/b_335x.jpg', width: 335 }],
      },
    ],
    tags: { trendingToday: true },
  })
})

test('what a document lacks is absent', () => {
  expect(
    document({ CompareAtPrice: 30, PromoList: [1] as never[], OneDayPageViewVelocity: 0.000039 }),
  ).toMatchObject({
    title: '',
    images: [],
    originalPrice: undefined,
    priceDiscount: undefined,
    available: false,
    promotions: undefined,
    brandInfo: { isLuxe: false },
    options: [],
    variants: [],
    tags: {},
  })
})

const facet = (handle: string, values: string[], label?: string): SearchFacetAnswer => ({
  handle,
  label,
  values: values.map((value) => ({ value, count: 1, from: Number(value) || 0 })),
})

test('filters are offered where there is a choice, in a fixed order', () => {
  const facets = [
    facet('Price', ['0', '50', '100'], 'Price Range'),
    facet('Material', ['a', 'b']),
    facet('Brand', ['Acme', 'undefined', 'Bolt']),
    facet('ShoeSize', ['7', '8'], 'Shoe Size'),
    facet('color', ['red']),
    facet('BrandType', ['1']),
    facet('Fzy_Style', ['a', 'b']),
  ]
  const query = { refinements: { BrandType: { values: {} } } }
  const data = getRefinementData(facets, query, 5)
  expect(data?.refinementOrder).toEqual([
    'Category/Handle',
    'Brand',
    'Price',
    'ShoeSize',
    'BrandType',
    'Material',
  ])
  expect(data?.refinements.Price).toEqual({ id: 'Price', title: 'Price', from: 0, to: 100 })
  expect(data?.refinements.Brand).toMatchObject({
    title: 'Brand',
    values: [{ value: 'Acme' }, { value: 'Bolt' }],
  })

  expect(getRefinementData(facets, {}, 0)?.refinements).not.toHaveProperty('Price')
  expect(getRefinementData([], {}, 0)).toEqual({ refinements: {}, refinementOrder: ['Category/Handle'] })
  expect(getRefinementData(undefined, {}, 0)).toBeUndefined()
})

test('a group of suggestions that is missing is an empty one', () => {
  const answer = [null, { searchField: 'Title' }, { searchField: 'Brand', value: [{ text: 'Acme' }] }]
  expect(searchSuggestion(answer, 'ac')).toEqual({
    query: 'ac',
    categorySuggestions: { categories: [] },
    brandSuggestions: { brands: [{ title: 'Acme' }] },
  })
  expect(() => searchSuggestion({}, 'ac')).toThrow('suggestions')
})

test.each([
  [{ total: 51 }, { limit: 25 }, { totalPages: 3, page: 1, hasNextPage: true, hasPrevPage: false }],
  [{}, {}, { total: 0, totalPages: 0, hasNextPage: false, results: [] }],
  [{ total: 1 }, { page: 0 }, { totalPages: 1, hasNextPage: true, hasPrevPage: false }],
])('history %j for %j', (answer, query, page) => {
  expect(loyaltyHistory(answer, query)).toMatchObject(page)
})

test('points without a bonus', () => {
  expect(productLoyaltyPotential({ points: 10, details: [{ id: 'transaction', points: 10 }] })).toEqual({
    points: 10,
    originalPoints: 10,
    items: {},
    transaction: { id: 'transaction', points: 10 },
  })
})

test('a date without a time is that day wherever the shopper is', () => {
  expect(makeDate('2025-03-01')).toEqual(new Date(2025, 2, 1))
})

test.each([undefined, '', 0, 'soon'])('%j is no date', (value) => {
  expect(makeDate(value)).toBeUndefined()
})

import type { ProductIndexQuery } from '@/types'
import { buildProductIndexQuery, type ProductIndexRouteData } from './buildProductIndexQuery'
import { shouldShowAds } from './shouldShowAds'

const brand = { Brand: { values: { Brand: ['Acme'] } } }
const deals = { ActivePromo: { values: { ActivePromo: ['1'] } } }

test.each<[ProductIndexRouteData, ProductIndexQuery]>([
  [{ term: 'Red Dress' }, { keyword: 'red dress', limit: 50, refinements: {} }],
  [
    { term: 'coat', query: { keyword: 'Acme', limit: 12, refinements: brand } },
    { keyword: 'Acme', limit: 12, refinements: brand },
  ],
  [
    { categoryId: 'curated-deals', orderBy: '' },
    { limit: 50, refinements: deals },
  ],
  [
    { categoryId: 'women', filters: 'Category/Handle|women-tops,Price|x-y' },
    {
      limit: 50,
      refinements: {
        'Category/Handle': { values: { categoryId: ['women'], 'Category/Handle': ['women-tops'] } },
      },
    },
  ],
  [{ orderBy: 'Price asc' }, { limit: 50, refinements: {}, sortBy: { field: 'Price', order: 'asc' } }],
  [{ orderBy: 'Price ASC' }, { limit: 50, refinements: {}, sortBy: { field: 'Price', order: 'desc' } }],
  [{ orderBy: 'Trending desc' }, { limit: 50, refinements: {} }],
  [{ orderBy: 'Name asc' }, { limit: 50, refinements: {} }],
  [{ orderBy: 'N/A' }, { limit: 50, refinements: {} }],
  [
    { colorHex: 'ff0000', searchByColor: { value: 'red', hexCode: '#f00000' } },
    { limit: 50, hexColor: 'ff0000', refinements: { color: { values: { color: ['red'] } } } },
  ],
  [
    { colorHex: 'ff0000', searchByColor: { hexCode: '#f00000' } },
    { limit: 50, hexColor: '#f00000', refinements: {} },
  ],
  [
    { query: { base64Image: 'abc' }, colorHex: 'ff0000', orderBy: 'Price asc', filters: 'Brand|Acme' },
    { limit: 50, base64Image: 'abc', refinements: brand } as ProductIndexQuery,
  ],
])('%j', (routeData, query) => {
  expect(buildProductIndexQuery(routeData)).toEqual(query)
})

test('only members see what is meant for members', () => {
  const routeData = { categoryId: 'private-curated-sale' }
  expect(buildProductIndexQuery(routeData, true, true).refinements).toHaveProperty('SiteDisplay')
  expect(buildProductIndexQuery(routeData, false, true).refinements).not.toHaveProperty('SiteDisplay')
})

const listing = (categoryId: string) => ({
  refinements: { 'Category/Handle': { values: { categoryId: [categoryId] } } },
})
const brandTypes = (...types: string[]) => ({ refinements: { BrandType: { values: { luxe: types } } } })

test.each<[boolean, number, number, ProductIndexQuery]>([
  [true, 1, 23, { keyword: 'coat' }],
  [false, 1, 22, { keyword: 'coat' }],
  [false, 2, 50, { keyword: 'coat' }],
  [true, 1, 50, listing('women')],
  [false, 1, 50, listing('store-acme')],
  [false, 1, 50, { refinements: brand }],
  [true, 1, 50, { refinements: { Brand: { values: { Brand: [] } } } }],
  [false, 1, 50, { refinements: { TopSeller: { values: { TopSeller: [] } } } }],
  [false, 1, 50, { refinements: { Price: { from: 1, to: 2 } } }],
  [false, 1, 50, brandTypes('1')],
  [true, 1, 50, brandTypes('1', '0')],
  [false, 1, 50, { sortBy: { field: 'Price', order: 'asc' } }],
  [false, 1, 50, { hexColor: 'ff0000' }],
  [false, 1, 50, { base64Image: 'abc' }],
])('ads may be shown: %s, for page %i with %i products of %j', (mayShow, page, count, query) => {
  expect(shouldShowAds(page, count, query)).toBe(mayShow)
})

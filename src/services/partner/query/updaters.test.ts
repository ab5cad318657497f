import type { CommerceData, ProductIndexQuery, RefinementQuery } from '@/types'
import { convertRefinementsToFilterString } from './filterString'
import { addRefinementsToQuery, getPrimaryCategory, removeRefinement } from './refinements'
import { getSelectedSortOption, sortByProperties } from './sortOptions'
import {
  type QueryUpdater,
  resetQuery,
  setQueryCustomColor,
  setQueryFilter,
  setQueryFilters,
  setQueryLuxeFilter,
  setQueryLuxeOnly,
  setQueryPriceFilter,
  setQuerySort,
  setQueryVectorizeTerm,
} from './updaters'

const category = { values: { categoryId: ['men'] } }
const pageOf = (selectedRefinements: RefinementQuery): CommerceData => ({
  products: [],
  navMenu: {},
  selectedRefinements,
})
const photo: ProductIndexQuery = { base64Image: 'abc', refinements: {} }

/** The filter that a listing with these refinements sends after the change. */
function filterAfter(updater: QueryUpdater, refinements: RefinementQuery) {
  const before = structuredClone(refinements)
  const query = { refinements }
  const next = updater(pageOf(refinements), query, query)
  expect(refinements).toEqual(before)
  return convertRefinementsToFilterString(next.refinements)
}

test.each<[string, QueryUpdater, RefinementQuery, string | undefined]>([
  [
    'a chosen category stands beside the listing’s own',
    setQueryFilter('Category/Handle', ['men-suits']),
    { 'Category/Handle': category },
    'Category/Handle|men,Category/Handle|men-suits',
  ],
  [
    'without a choice the listing’s own category is left',
    setQueryFilter('Category/Handle', []),
    { 'Category/Handle': { values: { categoryId: ['men'], 'Category/Handle': ['men-suits'] } } },
    'Category/Handle|men',
  ],
  [
    'chosen brands replace those that a suggestion brought',
    setQueryFilter('Brand', ['Bolt']),
    { Brand: { values: { 'refinement-1': ['Acme'] } } },
    'Brand|Bolt',
  ],
  ['a range is no list', setQueryFilter('Price', ['1']), { Price: { from: 1, to: 2 } }, 'Price|1-2'],
  ['several sizes', setQueryFilters({ Size: ['M'], ShoeSize: ['8'] }), {}, 'Size|M,ShoeSize|8'],
  ['a price', setQueryPriceFilter(10, 50), {}, 'Price|10-50'],
  ['a price with one end', setQueryPriceFilter(10), { Price: { from: 1, to: 2 } }, undefined],
  ['luxury on', setQueryLuxeOnly(true), {}, 'BrandType|1'],
  [
    'luxury on over regular brands',
    setQueryLuxeOnly(true),
    { BrandType: { values: { BrandType: ['0'] } } },
    'BrandType|1',
  ],
  [
    'luxury on over both brand types',
    setQueryLuxeOnly(true),
    { BrandType: { values: { luxe: ['0', '1'] } } },
    'BrandType|1',
  ],
  ['luxury off', setQueryLuxeOnly(false), { BrandType: { values: { BrandType: ['1'] } } }, 'BrandType|1~0'],
  ['no luxury filter', setQueryLuxeFilter(), { BrandType: { values: { luxe: ['0', '1'] } } }, undefined],
])('%s', (_, updater, refinements, filter) => {
  expect(filterAfter(updater, refinements)).toBe(filter)
})

test('a change starts from the page on screen, at its first page, and keeps what was searched', () => {
  const query = { keyword: 'coat', page: 3, limit: 12, hexColor: 'ff0000', refinements: {} }
  const page = { ...pageOf({ Brand: { values: { Brand: ['Acme'] } } }), keyword: 'coats' }
  expect(setQueryFilter('color', ['red'])(page, query, query)).toEqual({
    keyword: 'coats',
    limit: 50,
    refinements: { Brand: { values: { Brand: ['Acme'] } }, color: { values: { color: ['red'] } } },
  })
})

test('before the first page a change keeps the filters that the listing was opened with', () => {
  const query = { refinements: { 'Category/Handle': category } }
  expect(getPrimaryCategory(setQueryPriceFilter(1, 2)(undefined, query, query))).toBe('men')
})

test('a custom color and chosen colors exclude each other', () => {
  const page = pageOf({ color: { values: { color: ['red'] } } })
  const custom = setQueryCustomColor('00ff00')(page, {}, {})
  expect(custom).toMatchObject({ hexColor: '00ff00', refinements: { color: { values: { color: [] } } } })
  expect(setQueryCustomColor()(page, custom, {})).toMatchObject({ hexColor: undefined })
})

test('a search by photo knows neither sort nor custom color nor closest matches', () => {
  expect(setQueryCustomColor('00ff00')(undefined, photo, photo)).toBe(photo)
  expect(setQueryVectorizeTerm(undefined, photo, photo)).toBe(photo)
  expect(setQuerySort(sortByProperties[2]!)(undefined, photo, photo)).toEqual(photo)
})

test('the order', () => {
  const [byRelevance, , priceUp] = sortByProperties
  const sorted = setQuerySort(priceUp!)(undefined, {}, {})
  expect(getSelectedSortOption(sorted)).toBe(priceUp)
  expect(getSelectedSortOption(setQuerySort(byRelevance!)(undefined, sorted, {}))).toBe(byRelevance)
  expect(getSelectedSortOption({ sortBy: { field: 'Title', order: 'asc' } })).toBeUndefined()
})

test('resetting gives the query that the listing has without any filter', () => {
  expect(resetQuery(undefined, { keyword: 'b' }, { keyword: 'a' })).toEqual({ keyword: 'a' })
})

test('adding and removing values', () => {
  const query = { refinements: { Brand: { values: { Brand: ['a'], other: ['a', 'b'] } } } }
  expect(addRefinementsToQuery(query, {})).toBe(query)
  expect(addRefinementsToQuery(query, { Brand: { values: { Brand: ['c'] } } }).refinements).toEqual({
    Brand: { values: { Brand: ['a', 'c'], other: ['a', 'b'] } },
  })
  expect(removeRefinement(query, 'Brand', 'b', 'Brand')).toBe(query)
  expect(removeRefinement(query, 'Brand', 'a', 'Brand').refinements).toEqual({
    Brand: { values: { Brand: [], other: ['a', 'b'] } },
  })
  expect(removeRefinement(query, 'Brand', 'a').refinements).toEqual({ Brand: { values: { other: ['b'] } } })
  expect(query.refinements.Brand.values).toEqual({ Brand: ['a'], other: ['a', 'b'] })
})

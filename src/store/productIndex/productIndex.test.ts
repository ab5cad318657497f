import { act, renderHook } from '@testing-library/react-native'
import { setQueryFilter, setQueryPriceFilter, setQuerySort, sortByProperties } from '@/services/partner/query'
import type { CommerceData, ProductIndexQuery, ProductRecord } from '@/types'
import { getPipTitle, resolveCollectionConfig, useProductIndex } from './index'

const pageOf = (query: ProductIndexQuery): CommerceData => ({
  products: [],
  selectedRefinements: query.refinements,
  navMenu: {
    data: { title: 'All', children: [{ handle: 'women', title: 'Women' }, { handle: 'men' }] },
  },
})

const openCategory = jest.fn()
const render = (routeQuery: ProductIndexQuery) =>
  renderHook((query: ProductIndexQuery) => useProductIndex(query, openCategory), { initialProps: routeQuery })

test('changes build on each other, also while the first is loading', async () => {
  const { result } = await render({ keyword: 'coat' })
  await act(() => result.current.dataLoaded(pageOf({ refinements: {} })))
  expect(result.current.navTitleMap).toEqual({ women: 'Women', men: 'men' })

  const { setQuery } = result.current
  await act(() => {
    setQuery(setQueryFilter('Brand', ['Acme']))
    setQuery(setQueryFilter('Size', ['M']))
  })
  expect(Object.keys(result.current.query.refinements ?? {})).toEqual(['Brand', 'Size'])
})

test('the shopper’s filters last until the screen asks for something else', async () => {
  const { result, rerender } = await render({ keyword: 'coat' })
  await act(() => result.current.setQuery({ keyword: 'coat', hexColor: 'ff0000' }))
  await rerender({ keyword: 'coat' })
  expect(result.current.query).toEqual({ keyword: 'coat', hexColor: 'ff0000' })
  await rerender({ keyword: 'hat' })
  expect(result.current.query).toEqual({ keyword: 'hat' })
})

test('a filter of a link is given up at once, holds again when that fails, and leaves the listing its own', async () => {
  const open = (filters?: string) => resolveCollectionConfig({ categoryId: 'curated-best-sellers', filters })!
  const { result, rerender } = await renderHook(
    (filters?: string) => useProductIndex(open(filters).query, openCategory, open().query, filters),
    { initialProps: 'TopSeller|false,Brand|Acme' },
  )
  const shown = { ...pageOf(result.current.query), products: [{ id: '1' } as ProductRecord] }
  await act(() => result.current.dataLoaded(shown))
  await act(() => result.current.setQuery(setQueryFilter('TopSeller', [])))
  expect(result.current.heldFilters).toBe('Brand|Acme')
  expect(result.current.query.refinements).toEqual(open('Brand|Acme').query.refinements)

  await rerender(result.current.heldFilters)
  await act(() => result.current.dataFailed(open('TopSeller|false,Brand|Acme').query))
  expect(result.current.heldFilters).toBe('TopSeller|false,Brand|Acme')
  await rerender(result.current.heldFilters)
  expect(result.current.commerceData).toBe(shown)
})

test('the closest match lasts as long as the filters that needed it', async () => {
  const { result } = await render({ keyword: 'sneaker' })
  const isClosest = () =>
    Boolean('vectorizeTerm' in result.current.query && result.current.query.vectorizeTerm)
  await act(() => result.current.setQuery(setQueryPriceFilter(1, 2)))
  await act(() => result.current.dataLoaded(pageOf(result.current.query)))
  expect(isClosest()).toBe(true)
  await act(() => result.current.setQuery(setQuerySort(sortByProperties[2]!)))
  expect(isClosest()).toBe(true)
  await act(() => result.current.setQuery(setQueryPriceFilter()))
  expect(isClosest()).toBe(false)
})

test('a listing that was opened with close matches keeps them', async () => {
  const { result } = await render({ keyword: 'warm coat', vectorizeTerm: true })
  await act(() => result.current.setQuery(setQueryFilter('Brand', ['Acme'])))
  expect(result.current.query).toMatchObject({ keyword: 'warm coat', vectorizeTerm: true })
})

test('a search that stands for a category opens it', async () => {
  const { result } = await render({ keyword: 'gowns' })
  await act(() => result.current.dataLoaded({ products: [], navMenu: {}, categoryRedirect: 'women-dresses' }))
  expect(openCategory).toHaveBeenCalledWith('women-dresses')
  expect(result.current.commerceData).toBeUndefined()
})

test.each([
  [true, undefined, undefined, undefined, 'Search with Photo'],
  [true, 'Similar', undefined, undefined, 'Similar'],
  [false, ' ', 'luxe-store-acme-shoes', 'hats', 'Acme Shoes'],
  [false, undefined, 'curated-best-sellers', undefined, 'Best Sellers'],
  [false, undefined, undefined, ' hats ', 'hats'],
  [false, undefined, undefined, undefined, ''],
])('title: %j, %j, %j, %j', (isPhoto, title, category, term, expected) => {
  expect(getPipTitle(isPhoto, title, category, term)).toBe(expected)
})

const refinementsOf = (categoryId: string, filters?: string) =>
  resolveCollectionConfig({ categoryId, filters })?.query.refinements

test('collections', () => {
  expect(resolveCollectionConfig({})).toBeUndefined()
  expect(resolveCollectionConfig({ categoryId: 'curated-for-you' })?.dataSource).toBeDefined()
  expect(refinementsOf('women')).toEqual({ 'Category/Handle': { values: { categoryId: ['women'] } } })
  expect(Object.keys(refinementsOf('curated-best-sellers', 'Brand|Acme') ?? {})).toEqual([
    'TopSeller',
    'Brand',
  ])
  expect(refinementsOf('curated-clearance', 'Category/Handle|women')).toEqual({
    Discount: { from: 0.85, to: 1 },
    'Category/Handle': { values: { 'Category/Handle': ['women'] } },
  })
})

test('a collection for members asks for what they alone see', () => {
  const find = (isLoggedIn: boolean) =>
    resolveCollectionConfig({ categoryId: 'private-curated-sale' }, isLoggedIn)?.query.refinements
  expect(find(true)).toHaveProperty('SiteDisplay')
  expect(find(false)).not.toHaveProperty('SiteDisplay')
})

test('what is just in is the same all day', () => {
  const at = (time: string) => {
    jest.useFakeTimers({ now: new Date(`2024-05-10T${time}`) })
    return refinementsOf('curated-just-in')
  }
  expect(at('00:01:00')).toEqual(at('23:59:00'))
  expect(at('12:00:00')).toEqual({
    CreateDate: { values: { CreateDate: [new Date('2024-05-04T00:00:00').toISOString()] } },
  })
  jest.useRealTimers()
})

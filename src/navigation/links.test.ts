import { Config } from '@/config'
import {
  getActiveRouteData,
  getPathFromBranchParams,
  getPathFromState,
  getStateFromPath,
  urlToRoute,
} from './links'
import { AppTabs, ScreenName } from './names'
import { appNav } from './routes'

const { HOME_TAB, SHOP_TAB, CART_TAB, ACCOUNT_TAB } = AppTabs

test.each([
  ['open', HOME_TAB, ['home'], {}],
  ['product/123?ref=push', HOME_TAB, ['home', 'product'], { productId: '123', ref: 'push' }],
  ['/?link=corvane%3A%2F%2Fproduct%2F42', HOME_TAB, ['home', 'product'], { productId: '42' }],
  ['brands/pindex/shoes', SHOP_TAB, ['shop', 'pindex'], { categoryId: 'shoes' }],
  ['shop/pindex/caf%C3%A9', SHOP_TAB, ['shop', 'pindex'], { categoryId: 'café' }],
  [
    'external?uri=https%3A%2F%2Fshop.test%2F%3Fback%3D%252Fbag',
    HOME_TAB,
    ['home', 'external'],
    { uri: 'https://shop.test/?back=%2Fbag', openedByLink: true },
  ],
  ['account/orders/55', ACCOUNT_TAB, ['account', 'account/orders/:orderId'], { orderId: '55' }],
  ['bag', CART_TAB, ['cart'], {}],
  ['cart', CART_TAB, ['cart'], {}],
  // Without its parameter, without a path, or unknown: not found
  ['product', HOME_TAB, ['home', 'PageNotFound'], {}],
  ['account/profile', HOME_TAB, ['home', 'PageNotFound'], {}],
  ['no/such/page', HOME_TAB, ['home', 'PageNotFound'], {}],
])('the link %s opens its screen above the first one of %s', (link, tab, names, params) => {
  const state = getStateFromPath(link)
  const tabRoute = state.routes[0]?.state.routes[0]
  expect(tabRoute?.name).toBe(tab)
  expect(tabRoute?.state.routes.map(({ name }) => name)).toEqual(names)
  expect(getActiveRouteData(state)).toEqual([names.at(-1), params])
})

test('a link sets only the parameters that its screen allows, and never those of its path', () => {
  const match = appNav.matchRoute('/product/1?productId=2&title=Shoes&query=3&ref=true')
  expect(match?.routeData).toEqual({ productId: '1', title: 'Shoes', ref: true })
})

test('the address bar shows the uppermost path and no other parameter', () => {
  const stack = (...routes: { name: string; params?: object }[]) => ({
    routes: [{ name: '_bottomTabs', state: { routes: [{ name: SHOP_TAB, state: { routes } }] } }],
  })
  const search = { name: 'pindex', params: { categoryId: 'a&b', query: { base64Image: 'photo' } } }
  expect(getPathFromState(stack({ name: 'shop' }, search))).toBe('/shop/pindex/a%26b')
  expect(getPathFromState(stack({ name: 'cart' }, { name: 'cart/checkout', params: { uri: 'x' } }))).toBe(
    '/bag',
  )
  expect(getPathFromState(stack({ name: 'home' }))).toBe('/')
})

test.each([
  [{ query: { keyword: 'silk & wool' } }, 'pindex', { term: 'silk & wool' }],
  [{ term: 'Acme', orderBy: 'newest' }, 'pindex', { term: 'Acme', orderBy: 'newest' }],
  [{}, 'pindex', {}],
  [{ categoryId: 'women', colorHex: 'aa0000' }, 'pindex', { categoryId: 'women', colorHex: 'aa0000' }],
  [{ query: { base64Image: 'photo' } }, 'shop', {}],
  [{ searchByColor: { hexCode: '#AD2531' } }, 'shop', {}],
  [
    { categoryId: 'curated-deals', title: 'Men’s Deals', filters: 'Category/Handle|men' },
    'pindex',
    { categoryId: 'curated-deals', title: 'Men’s Deals', filters: 'Category/Handle|men' },
  ],
])('the address of the listing %j leads to %s', (params, name, expected) => {
  const address = getPathFromState({ routes: [{ name: 'pindex', params }] })
  expect(getActiveRouteData(getStateFromPath(address))).toEqual([name, expected])
})

test('the list of designers stays one', () => {
  const address = (isLuxe: boolean) =>
    getPathFromState({ routes: [{ name: ScreenName.BrandsList, params: { isLuxe, search: false } }] })
  expect([address(true), address(false)]).toEqual(['/brands/list?isLuxe=true', '/brands/list'])
})

test.each([
  ['/products/blue-dress', '/product/blue-dress'],
  ['/collections/store/acme', 'brands/pindex/acme'],
  ['/collections/store-acme?x=1', 'brands/pindex/store-acme'],
  ['/collections/shoes', '/shop/collections/shoes'],
  ['/collections/store/', null],
  ['/products/blue-dress/', null],
  ['/unknown', null],
])('the shop page %s is shown by %s', (page, path) => {
  expect(urlToRoute(`${Config.kvoDomain}${page}`)).toBe(path)
})

test('of a link service, the path for the app comes first', () => {
  const page = `${Config.kvoDomain}/products/9`
  expect(getPathFromBranchParams({ $deeplink_path: 'product/9', $fallback_url: page })).toBe(
    'corvane://product/9',
  )
  expect(getPathFromBranchParams({ $canonical_url: page })).toBe('corvane:///product/9')
  expect(getPathFromBranchParams({ $fallback_url: 'not an address' })).toBeNull()
})

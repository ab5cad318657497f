/*
 * Checks how recommended products become the app's own records, and how results are spread over a
 * screen's slots. The fixture is mostly nulls, so each test adds or spoils just the fields it is
 * about. Failures that are swallowed on the way are observed through the mocked
 * `captureException`.
 */
import { captureException } from '@sentry/react-native'
import { Config } from '@/config'
import { reduceIndexes } from './EventMixin'
import { getHandleFromUrl, product, productIndex } from './normalizers'
import type { RecommendedProductFragment } from './sdk/generated/graphql'

/**
 * 'ProductType' and 'producttype' become the same key in lower case, and the later value,
 * 'women/dresses', is the one that stays.
 */
const recommended = {
  alternateImageUrls: ['https://pictures.test/b.jpg', null, 'https://pictures.test/c.jpg'],
  attributes: [
    { key: 'ProductType', value: 'women' },
    { key: 'producttype', value: 'women/dresses' },
    { key: '', value: 'lost' },
    null,
  ],
  availability: null,
  brand: null,
  categories: null,
  categoryIds: null,
  currencyCode: 'USD',
  datePublished: null,
  description: null,
  imageUrl: '',
  inventoryLevel: null,
  listPrice: 3,
  name: 'Acme Silk Dress',
  price: 2,
  productId: '42',
  skus: null,
  tags1: ['brand:Acme'],
  tags2: null,
  tags3: null,
  thumbUrl: null,
  url: null,
  variantId: null,
}
/**
 * `totalPrimaryCount` is 9 whatever is passed in, so a total taken from it would stand out.
 */
const result = (resultId: string | null, ...primary: (RecommendedProductFragment | null)[]) => ({
  resultId,
  resultTitle: null,
  totalPrimaryCount: 9,
  primary,
})

test('a recommended product becomes a product like any other', () => {
  // A price of 2 against 3 is a third off, expected as 0.34, so rounded up. The brand tag takes
  // 'Acme' out of the title, and the empty and null pictures leave no gaps.
  expect(product(recommended)).toMatchObject({
    id: 'gid://shopify/Product/42',
    title: 'Silk Dress',
    images: [{ uri: 'https://pictures.test/b_335x.jpg' }, { uri: 'https://pictures.test/c_335x.jpg' }],
    priceDiscount: 0.34,
    primaryCategoryId: 'women/dresses',
    tags: {},
  })
  // A list price equal to the price is no discount, so there is no original price to show.
  expect(product({ ...recommended, listPrice: 2 }).originalPrice).toBeUndefined()
  expect(product(recommended, 'app-frontpage-nosto-2').tags).toEqual({ trendingToday: true })
})

test.each([
  { url: 'https://shop.test/products/silk-dress?ref=a', handle: 'silk-dress' },
  { url: 'https://shop.test/PRODUCTS/silk-dress/red', handle: 'silk-dress' },
  { url: 'https://shop.test/collections/dresses', handle: undefined },
  { url: 'no address', handle: undefined },
  { url: null, handle: undefined },
])('$url names $handle', ({ url, handle }) => {
  expect(getHandleFromUrl(url)).toBe(handle)
})

test('an address without a handle is reported, unless it is that of the service’s stand-ins', () => {
  Object.assign(Config.nostoResource, { placeholderUrl: 'stand-ins.test' })
  // The mock is shared by the whole file, and addresses in the tests above were reported through
  // it as well.
  const report = jest.mocked(captureException).mockClear()
  getHandleFromUrl('https://stand-ins.test/1')
  expect(report).not.toHaveBeenCalled()
  getHandleFromUrl('https://shop.test/pages/1')
  expect(report).toHaveBeenCalledTimes(1)
})

test('a damaged product is left out, the others stay', () => {
  const damaged = [
    { ...recommended, name: null },
    { ...recommended, productId: '' },
    { ...recommended, price: null },
    null,
  ]
  // Four damaged entries and one good one: the total counts what is left, not what the service
  // claims.
  const { products, total } = productIndex(result('slot', ...damaged, recommended))
  expect(products).toHaveLength(1)
  expect(total).toBe(1)
})

test('each result goes to the first free slot of its id', () => {
  const results = [result('b'), null, result(null), result('a'), result('x'), result('a'), result('a')]
  // 'b' fills third, the first 'a' fills first and the next one second. The last 'a' finds no free
  // slot, 'x' belongs to none, and 'c' has no result, so empty is missing. The keys follow the
  // order of the results.
  const slots = reduceIndexes(results, { first: 'a', second: 'a', third: 'b', empty: 'c' })
  expect(Object.keys(slots)).toEqual(['third', 'first', 'second'])
  // Without slots the ids themselves are the keys, so the three results for 'a' share one.
  expect(Object.keys(reduceIndexes(results))).toEqual(['b', 'a', 'x'])
  expect(reduceIndexes(results, {})).toEqual({})
})

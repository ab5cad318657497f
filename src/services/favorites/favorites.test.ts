import { sandbox } from '@test/sandbox'
import { FavoriteSourceLocation } from '@/types'
import { createGid } from '@/utils/ids'
import { shopifyDataSource } from '../shopify'
import { favoritesDataSource } from './favoritesDataSource'

const maya = createGid('Customer', 7004)
const ada = createGid('Customer', 7001)
const product = (id: number) => createGid('Product', id)
const variant = (id: number) => createGid('ProductVariant', id)

test('favorites stay on the list when their product has left the shop', async () => {
  const list = await favoritesDataSource.fetchFavoriteProducts(maya)
  expect(Object.values(list).map(({ productId, productData }) => [productId, productData?.title])).toEqual([
    ['108', 'Leather Boots'],
    ['190', undefined],
    ['101', 'Silk Dress'],
    ['110', 'Day Bag'],
  ])
  expect(list[product(108)]?.lastModified).toBeInstanceOf(Date)
})

test.each(['fetchFavoriteProducts', 'fetchSaveForLater'] as const)(
  '%s fails when its products cannot be looked up',
  async (operation) => {
    await sandbox.data({ customers: [{ id: 7004, favorites: { saved: [10101] } }] })
    await sandbox.fault({ service: 'commerce', status: 500, times: 1 })
    await expect(favoritesDataSource[operation](maya)).rejects.toThrow(operation)
  },
)

test('a long list is kept whole', async () => {
  const products = Array.from({ length: 260 }, (_, index) => 1001 + index)
  await sandbox.data({ customers: [{ id: 7003, favorites: { products, brands: [], saved: [] } }] })
  const list = await favoritesDataSource.fetchFavoriteProducts(createGid('Customer', 7003))
  expect(Object.values(list).filter(({ productData }) => productData)).toHaveLength(260)
})

test('products and brands are added and removed', async () => {
  const dress = await shopifyDataSource.fetchProduct('101')
  expect(await favoritesDataSource.addFavoriteProduct(ada, dress, FavoriteSourceLocation.PDP)).toMatchObject({
    [product(101)]: { productId: '101', brand: 'Acme', title: 'Silk Dress' },
  })
  const { body, query } = (await sandbox.lastRequest('favorites', 'add product'))!
  expect(query).toEqual({ code: 'sandbox-favorites' })
  expect(body).toEqual({
    command: 'add',
    type: 'product',
    customerId: '7001',
    location: 'pdp',
    id: '101',
    title: 'Silk Dress',
    brand: 'Acme',
    handle: dress.handle,
    productType: 'women/dresses',
    source: 'app',
  })
  expect(await favoritesDataSource.removeFavoriteProduct(ada, product(101))).toEqual({})

  const brands = await favoritesDataSource.addFavoriteBrand(ada, { title: 'Bolt' })
  expect(brands).toMatchObject({ Bolt: { brandId: 'bolt' } })
  expect(await favoritesDataSource.removeFavoriteBrand(ada, 'bolt')).toEqual({})
})

test('variants of one product are saved each for itself', async () => {
  await favoritesDataSource.addSaveForLater(ada, product(101), variant(10101))
  const list = await favoritesDataSource.addSaveForLater(ada, product(101), variant(10102))
  expect(Object.entries(list).map(([key, { variantData }]) => [key, variantData?.title])).toEqual([
    ['SFL-101-10101', 'Red / S'],
    ['SFL-101-10102', 'Red / M'],
  ])
  const rest = await favoritesDataSource.removeSaveForLater(ada, product(101), variant(10101))
  expect(Object.keys(rest)).toEqual(['SFL-101-10102'])
})

test.each([
  { command: 'get product', run: () => favoritesDataSource.fetchFavoriteProducts(ada) },
  {
    command: 'add saveForLater',
    run: () => favoritesDataSource.addSaveForLater(ada, product(101), variant(10103)),
  },
  { command: 'remove brand', run: () => favoritesDataSource.removeFavoriteBrand(ada, 'bolt') },
])('"$command" fails when the answer says so, whatever its status', async ({ command, run }) => {
  await sandbox.forgetRequests()
  await sandbox.fault({ service: 'favorites', operation: command, body: { status: 'failure' }, times: 1 })
  await expect(run()).rejects.toThrow('Response has error status')
  expect(await sandbox.requests('favorites')).toHaveLength(1)
})

test('a page of text accepts no change', async () => {
  await sandbox.fault({ service: 'favorites', body: '<html>Back soon</html>', times: 1 })
  const adding = favoritesDataSource.addFavoriteBrand(ada, { title: 'Bolt' })
  await expect(adding).rejects.toThrow('Missing expected response body')
})

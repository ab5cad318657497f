/*
 * Checks how products are fetched and normalized, running the real data source against a sandbox
 * of the commerce service. The tests look both at the records that come back and at the requests
 * that were sent, since some rules, such as grouping and the form of ids, show only there. Several
 * tests first put products of their own into the sandbox.
 */
import { sandbox } from '@test/sandbox'
import { createGid } from '@/utils/ids'
import { shopifyDataSource } from './shopifyDataSource'

const lastVariables = async (operation: string) =>
  (await sandbox.lastRequest('commerce', operation))?.body.variables

test('a product is found by number, global id, handle or variant', async () => {
  const id = createGid('Product', 102)
  const coat = await shopifyDataSource.fetchProduct('102')
  // The plain number was turned into a global id before it was sent.
  expect((await lastVariables('product')).id).toBe(id)
  expect(coat).toMatchObject({
    id,
    resourceId: '102',
    title: 'Wool Coat',
    vendorId: 'Acme',
    brandInfo: { brand: 'Acme' },
    primaryCategoryId: 'women/coats',
    priceDiscount: 0.34,
    available: true,
    shipping: { returnable: true },
    limitPerOrder: Number.MAX_SAFE_INTEGER,
  })
  // The money values are objects, so they are turned into plain numbers to be compared.
  expect([coat.price, coat.originalPrice].map((money) => money?.value.toNumber())).toEqual([66.67, 100])
  expect(coat.options?.[0]).toMatchObject({
    id: 'Color',
    values: [{ value: 'Black', available: true, swatch: { scale: 3, width: 36 } }, { value: 'Camel' }],
  })

  expect(await shopifyDataSource.fetchProduct(coat.handle!)).toEqual(coat)
  // A handle has to be sent as such: an id beside it would ask for something else.
  expect(await lastVariables('product')).not.toHaveProperty('id')
  // Variant 10201 belongs to product 102, so the very same record is expected.
  expect(await shopifyDataSource.fetchProductByVariantId('10201')).toEqual(coat)
  await expect(shopifyDataSource.fetchProduct('190')).rejects.toThrow('No product was returned')
})

test('a list leaves out handles, shows gaps and skips what cannot be read', async () => {
  // Product 190 does not exist and keeps its place as null, while the handle gets no place at all.
  const [dress, former, tote] = await shopifyDataSource.fetchProducts(['101', '190', 'a-handle', '104'])
  expect([dress?.title, former, tote?.title]).toEqual(['Silk Dress', null, 'Canvas Tote'])
  // Four entries were asked for, but only the three ids were sent.
  expect((await lastVariables('productsByIds')).ids).toHaveLength(3)

  // Without variants there is none to select, so basicProduct throws for this one.
  const broken = { __typename: 'Product', id: 'x', variants: { edges: [] } }
  await sandbox.fault({ service: 'commerce', body: { data: { nodes: [broken, null] } }, times: 1 })
  // The unreadable product is dropped, and the null beside it stays as a gap: two nodes give one
  // entry.
  expect(await shopifyDataSource.fetchProducts(['101', '190'])).toEqual([null])
})

test('goods that come in one form have neither an option nor a title for it', async () => {
  await sandbox.data({ products: [{ id: 5001, title: 'Vase' }] })
  const { options, variants } = await shopifyDataSource.fetchProduct('5001')
  expect([options, variants]).toMatchObject([[], [{ title: '', optionValues: [] }]])
})

test('an oversold size takes nothing from the others, and only stores that have a size are named', async () => {
  const options = { Size: ['S', 'M'] }
  const variants = [
    { id: 500201, stock: 5, stores: [1] },
    { id: 500202, stock: -5, stores: [1, 2] },
  ]
  await sandbox.data({ products: [{ id: 5002, options, variants }] })
  const found = await shopifyDataSource.fetchProduct('5002')
  // A total of 5 - 5 = 0 on a product that is for sale would read as sold out, so inventoryOf
  // gives no count. toEqual treats an undefined stock as absent.
  expect(found.inventory).toEqual({ orderable: true })
  // The second size is not for sale, so its count of -5 is kept. Both of its stores are left out,
  // since neither has it.
  expect(found.variants).toMatchObject([
    { inventory: { orderable: true, stock: 5 }, storeAvailability: [{ locationName: 'Acme Downtown' }] },
    { inventory: { orderable: false, stock: -5 }, storeAvailability: [] },
  ])
})

test('a long list is looked up in groups that the service accepts', async () => {
  // Requests of the earlier tests would otherwise be counted below.
  await sandbox.forgetRequests()
  const products = await shopifyDataSource.fetchProducts(
    Array.from({ length: 260 }, (_, index) => `${1001 + index}`),
  )
  // The order of the ids must survive the split into groups.
  expect(products.map((product) => product?.resourceId)).toEqual(
    products.map((_, index) => `${1001 + index}`),
  )
  // One request for all 260 ids would be too many, and one for each would be wasteful.
  expect(await sandbox.requests('commerce')).toHaveLength(2)
})

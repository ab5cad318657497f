import { sandbox } from '@test/sandbox'
import { partnerDataSource } from '@/services/partner'
import type { CommerceData, ProductRecord } from '@/types'
import { nextPageLoader } from './nextPageLoader'
import { interleave } from './useSponsoredProducts'

const products = (ids: string) => [...ids].map((id) => ({ id }) as ProductRecord)
const ids = (list: readonly ProductRecord[]) => list.map(({ id }) => id).join('')

test.each([
  ['', '123', ''],
  ['a', '123', 'a1'],
  ['abcde', '123456', 'a1bcd2e'],
  ['abcdefghij', '12', 'a1bcd2efghij'],
  ['abcdefghijklmnopqrstuvw', '123456789', 'a1bcd2efg3hij4klm5nop6qrstuvw'],
])('"%s" with the placements "%s" gives "%s"', (organic, placements, expected) => {
  expect(ids(interleave(products(organic), products(placements)))).toBe(expected)
})

const coats = {
  limit: 50,
  refinements: { 'Category/Handle': { values: { categoryId: ['women-coats'] } } },
  sortBy: { field: 'CreateDate', order: 'desc' as const },
}

/** Presses "Load More" once. */
async function grow(commerceData: CommerceData) {
  let grown = commerceData
  const press = nextPageLoader({
    commerceData,
    commerceDataLoading: false,
    commerceDataSource: partnerDataSource,
    productQuery: coats,
    setQuery: jest.fn(),
    watchData: () => () => true,
    async setData(data) {
      grown = data ?? grown
    },
  })
  await press()
  return grown
}

const idOf = (product: ProductRecord) => Number(product.id.split('/').at(-1))

/** Takes goods away, and puts as many in at the end. */
const exchange = (products: ProductRecord[]) =>
  sandbox.data({
    products: products.flatMap((product, index) => [
      { id: idOf(product), removed: true },
      { id: 9000 + index, categories: ['women-coats'], createdAt: '2000-01-01T00:00:00Z' },
    ]),
  })

async function damage(change: (documents: unknown[]) => unknown[]) {
  const { data } = await partnerDataSource.search({ ...coats, page: 2 })
  const body = { ...data, value: change(data.value) }
  await sandbox.fault({ service: 'partner', operation: 'GET /search?page=2', body })
}

test.each<[string, (first: CommerceData) => Promise<unknown>, { missing: number }]>([
  [
    'goods that came in at the front are not shown in place of others, nor push any in twice',
    () =>
      sandbox.data({
        products: [1, 2].map((number) => ({
          id: 9000 + number,
          categories: ['women-coats'],
          createdAt: new Date().toISOString(),
        })),
      }),
    { missing: 0 },
  ],
  [
    'goods that have gone let no other one be skipped',
    ({ products }) =>
      sandbox.data({
        products: products.slice(0, 2).map((product) => ({ id: idOf(product), removed: true })),
      }),
    { missing: 0 },
  ],
  [
    'as many goods that came as went let no other one be skipped',
    ({ products }) => exchange(products.slice(0, 2)),
    { missing: 0 },
  ],
  ['nor does a whole page of them', ({ products }) => exchange(products), { missing: 0 }],
  [
    'an unreadable product costs only itself',
    () => damage(([, ...others]) => [null, ...others]),
    { missing: 1 },
  ],
  ['a page without a readable product costs only itself', () => damage(() => [{}]), { missing: 50 }],
  [
    'a product that is sent twice stands there once',
    () => damage(([first, , ...others]) => [first, first, ...others]),
    { missing: 1 },
  ],
])('from page to page %s', async (_, change, { missing }) => {
  await sandbox.reset()
  const before = await partnerDataSource.fetchProductIndex({ ...coats, limit: 200 })
  let listing = await partnerDataSource.fetchProductIndex(coats)
  await change(listing)
  while (listing.hasNextPage) {
    const { length } = listing.products
    listing = await grow(listing)
    expect(listing.products.length).toBeGreaterThan(length)
  }
  const shown = listing.products.map(idOf)
  expect(new Set(shown).size).toBe(shown.length)
  expect(before.products.map(idOf).filter((id) => !shown.includes(id))).toHaveLength(missing)
  expect(listing.total).toBe(shown.length)
})

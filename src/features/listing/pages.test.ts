import type { CommerceData, ProductRecord } from '@/types'
import { mergeProductData } from './mergeProductData'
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

const page = (number: number, list: string, minPage?: number): CommerceData => ({
  products: products(list),
  navMenu: {},
  page: number,
  minPage,
})

test.each([
  { loaded: page(1, 'ab'), fetched: page(2, 'cd'), shown: 'abcd', pages: [1, 2] },
  { loaded: page(2, 'cd'), fetched: page(1, 'ab'), shown: 'abcd', pages: [1, 2] },
  { loaded: page(3, 'abcdef', 1), fetched: page(2, 'xy'), shown: 'xy', pages: [1, 2] },
])('page $fetched.page after page $loaded.page shows "$shown"', ({ loaded, fetched, shown, pages }) => {
  const merged = mergeProductData(loaded, fetched)
  expect([ids(merged.products), merged.minPage, merged.page]).toEqual([shown, ...pages])
})

import type { SaveForLaterEntry } from '@/types'
import { createGid } from '@/utils/ids'
import { getCurrencyValue } from '@/utils/money'
import { savedLines } from './savedLines'

const product = { id: '', title: 'Coat', images: [], price: getCurrencyValue(120) }
const entry = (variantId: string, day: number, fields: Partial<SaveForLaterEntry>) =>
  ({ productId: '123', variantId, lastModified: new Date(2026, 0, day), ...fields }) as SaveForLaterEntry
const variantData = { id: '', optionValues: [], price: getCurrencyValue(66) }
const stocked = (orderable: boolean) => ({
  productData: { ...product, inventory: { orderable } },
  variantData,
})

test('the newest comes first, but what cannot be bought any more last', () => {
  const lines = savedLines({
    old: entry('1', 1, stocked(true)),
    soldOut: entry('2', 4, stocked(false)),
    withoutVariant: entry('3', 3, { ...stocked(true), variantData: undefined }),
    gone: entry('4', 5, {}),
    young: entry('5', 2, stocked(true)),
  })
  expect(lines.map(({ itemId }) => itemId)).toEqual(['5', '1', '4', '2', '3'].map((id) => `SFL123-${id}`))
  expect(lines[0]).toMatchObject({ price: variantData.price, quantity: 1, title: 'Coat' })
  expect(lines[2]).toMatchObject({ savedVariantId: createGid('ProductVariant', 4), title: '' })
  expect(lines[4]?.price).toBe(product.price)
})

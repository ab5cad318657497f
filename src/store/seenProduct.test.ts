import type { ProductRecord } from '@/types'
import { findSeenVariant } from './seenProduct'

const images = (name: string) => [{ uri: `https://cdn.test/${name}.jpg`, width: 335 }]
const variants = [
  { id: 'plain', available: true, images: [] },
  { id: 'red, sold out', available: false, images: images('red_335x') },
  { id: 'red', available: true, images: images('red_335x') },
]

test.each([
  { seen: { images: images('red_800x') }, id: 'red' },
  { seen: { images: images('blue_800x') }, id: undefined },
  { seen: { images: [] }, id: undefined },
  { seen: undefined, id: undefined },
])('of $seen the shopper saw the variant $id', ({ seen, id }) => {
  const product = { id: '1', title: 'Dress', variants } as unknown as ProductRecord
  expect(findSeenVariant(product, seen && { ...product, ...seen })?.id).toBe(id)
})

import { productTags } from './productTags'

test('tags say what kind of product it is; unknown ones are ignored', () => {
  const tags = [
    'brand:Maison: Orly',
    'luxe',
    'brandCategory:Shoes',
    'sku:A-1',
    'returnable',
    'handling:1-2d',
    'noship:CA, NY,',
    'limit:3',
    'condition:Preowned - Good',
    'promo_public_20% off',
    'promo_private_Extra 10% off',
    'trendingToday',
    'isAd',
    'constructor',
    'summer:2024',
  ]
  expect(productTags(tags)).toEqual({
    brandInfo: { brand: 'Maison: Orly', isLuxe: true, category: 'Shoes' },
    tags: { variantId: 'A-1', trendingToday: true },
    shipping: { returnable: true, handlingTime: '1-2d', restrictedStates: ['CA', 'NY'] },
    limitPerOrder: 3,
    condition: 'Preowned - Good',
    promotions: [
      { message: '20% off', isPrivate: false },
      { message: 'Extra 10% off', isPrivate: true },
    ],
  })
})

test('a tag that was left without its value says nothing', () => {
  const unfinished = ['handling:', 'noship: ', 'condition:', 'limit:']
  expect(productTags(unfinished)).toEqual(productTags([]))
})

test('without tags nothing is known', () => {
  expect(productTags()).toEqual({
    brandInfo: {},
    tags: {},
    limitPerOrder: Number.MAX_SAFE_INTEGER,
  })
})

import { sandbox } from '@test/sandbox'
import { kShop } from '@/config'
import { MiraklPageType, miraklAdsDataSource } from './index'
import { product } from './product'

afterEach(() => sandbox.endFaults())

const { SEARCH, COLLECTION, PRODUCT } = MiraklPageType
test.each<[Parameters<typeof miraklAdsDataSource.fetchSponsoredProducts>, string, string]>([
  [[], '', '2000'],
  [['linen', SEARCH, 12], 'linen', '2000'],
  [['linen', SEARCH, 0], 'linen', '3400'],
  [['women', COLLECTION, 0], 'women', '1400'],
  [['101', PRODUCT], '101', '1200'],
])('%j asks with handle "%s" for page %s', async (input, handle, pageId) => {
  await miraklAdsDataSource.fetchSponsoredProducts(...input)
  const { query, path } = (await sandbox.lastRequest('ads'))!
  expect(path).toBe(`/ads/${kShop.adsPath}/`)
  expect(query).toEqual({ 'subscription-key': 'sandbox-ads', customerId: '', handle, pageId })
})

test('placements are marked as ads and keep their order', async () => {
  await sandbox.data({ ads: [{ id: 'bags', products: [112, 110] }] })
  const [sweater, bag] = await miraklAdsDataSource.fetchSponsoredProducts('bags')
  expect(sweater).toMatchObject({
    id: '112',
    title: 'Knit Sweater',
    brandInfo: { brand: 'Acme' },
    promotions: [{ message: '20% off', isPrivate: false }, { isPrivate: true }],
    tags: { isAd: true },
  })
  expect(bag).toMatchObject({ id: '110', title: 'Day Bag', tags: { isAd: true } })
})

const placement = {
  ProductID: 1,
  Title: 'Hat',
  Images: [],
  Price: 10,
  Variants: [
    { variantId: 11, Size: 'M', Color: 'Red', Price: 10 },
    { variantId: 12, Price: 10 },
  ],
}

test('a placement', () => {
  const { variants, tags } = product({ ...placement, TopSeller: true, OneDayPageViewVelocity: 0.0000399 })
  expect(variants?.map(({ optionValues }) => optionValues)).toEqual([
    [
      { name: 'Size', value: 'M' },
      { name: 'Color', value: 'Red' },
    ],
    [],
  ])
  expect(tags).toEqual({ isAd: true, bestSeller: true })
})

test('no answer is no failure, and half a placement is left out', async () => {
  await sandbox.fault({ service: 'ads', body: {} })
  expect(await miraklAdsDataSource.fetchSponsoredProducts('hats')).toEqual([])
  await sandbox.fault({ service: 'ads', body: { value: [placement, { ...placement, Images: undefined }] } })
  expect(await miraklAdsDataSource.fetchSponsoredProducts('hats')).toMatchObject([{ title: 'Hat' }])
})

import { MobileCore } from '@adobe/react-native-aepcore'
import { Consent } from '@adobe/react-native-aepedgeconsent'
import type { CartItemRecord, ProductRecord, VariantRecord } from '@/types'
import { getCurrencyValue } from '@/utils/money'
import { Analytics } from './Analytics'
import { allowTracking } from './gate'

const dress: ProductRecord = {
  id: 'gid://shopify/Product/101',
  title: 'Silk Dress',
  vendorId: 'Acme Store',
  brandInfo: { brand: 'Acme' },
  images: [],
  price: getCurrencyValue(87.5),
  tags: { variantId: 'V10101' },
  shipping: { returnable: true },
  promotions: [
    { message: '20% off', isPrivate: false },
    { message: 'Extra 10% off', isPrivate: true },
  ],
}
const small: VariantRecord = { id: 'gid://shopify/ProductVariant/10101', sku: 'V10101', optionValues: [] }

beforeEach(() => {
  jest.clearAllMocks()
  Analytics.clearCustomerId()
  allowTracking(true)
})

const states = () => jest.mocked(MobileCore.trackState).mock.calls
const actions = () => jest.mocked(MobileCore.trackAction).mock.calls

test.each<[name: string, parameters: Record<string, unknown> | undefined, page: string]>([
  ['home', undefined, 'home'],
  ['external', undefined, 'external:unknown'],
  [
    'modal/external',
    { uri: 'https://shop.test/pages/faq?token=secret#top' },
    'modal/external:https://shop.test/pages/faq',
  ],
  ['collection', { categoryId: 'best-sellers' }, 'collection:best-sellers'],
  ['collection', { title: 'Best Sellers', categoryId: 'best-sellers' }, 'collection:Best Sellers'],
  ['landing', { landingId: 'summer' }, 'landing:summer'],
  ['https://ambassador.test/home?id_token=secret', undefined, 'https://ambassador.test/home'],
])('the screen %s with %j is seen as %s', (name, parameters, page) => {
  Analytics.trackScreenView(name, parameters)
  expect(states()).toEqual([[page, expect.objectContaining({ pageName: page })]])
  expect(JSON.stringify(states())).not.toContain('secret')
})

test('a screen view carries its parameters as texts and the customer, until consent is withdrawn', () => {
  const parameters = {
    customerId: 'from a link',
    page: 2,
    tags: ['a', 'b'],
    onClose: () => undefined,
    term: undefined,
  }
  Analytics.setCustomerId('gid://shopify/Customer/7002')
  Analytics.trackScreenView('pindex', parameters)
  Analytics.updateCollectConsent(false)
  Analytics.updateCollectConsent(true)
  Analytics.trackScreenView('home')

  expect(states()).toEqual([
    ['pindex', { pageName: 'pindex', customerId: '7002', page: '2', tags: 'a,b', term: 'undefined' }],
    ['home', { pageName: 'home' }],
  ])
  expect(jest.mocked(Consent.update).mock.calls).toEqual([
    [{ consents: { collect: { val: 'n' } } }],
    [{ consents: { collect: { val: 'y' } } }],
  ])
})

test('a product view tells what the shopper saw', () => {
  Analytics.trackProductView(dress)
  Analytics.setCustomerId('gid://shopify/Customer/7002')
  Analytics.trackProductView({ ...dress, shipping: undefined }, 'frontpage-1')
  Analytics.trackProductView({ ...dress, tags: {} })

  const eVars = actions().map(([name, data]) => {
    expect(name).toBe('ProductDetailsView')
    const product = JSON.parse(data!.product)
    expect(product).toMatchObject({ SKU: 'V10101', name: 'Silk Dress' })
    return product._experience.analytics.customDimensions.eVars
  })
  const seen = { eVar20: 'Acme Store', eVar21: 'Silk Dress', eVar22: 'Acme' }
  expect(eVars).toEqual([
    { ...seen, eVar47: '20% off', eVar48: null },
    {
      ...seen,
      eVar47: 'Extra 10% off',
      eVar48: 'FINAL SALE',
      eVar49: 'Silk Dress',
      eVar50: 'nosto:frontpage-1',
    },
  ])
})

test('a purchase names its products; without an order number it is a failed one', () => {
  const item = {
    itemId: 'line',
    productId: dress.id,
    product: {
      ...dress,
      tags: {},
      collections: [
        { id: '1', title: 'Women', handle: 'women' },
        { id: '2', title: 'Sale', handle: 'sale' },
      ],
    },
    quantity: 2,
    title: 'Acme Silk Dress',
    images: [],
    price: getCurrencyValue(87.5),
  } satisfies CartItemRecord
  Analytics.trackPurchase(getCurrencyValue(175), 1001, [item])
  Analytics.trackPurchase(getCurrencyValue(175))

  const [purchase, failure] = actions()
  expect(purchase).toEqual([
    'purchase',
    { orderNumber: '1001', revenue: '175', products: expect.any(String) },
  ])
  expect(JSON.parse(purchase![1]!.products)).toEqual([
    {
      SKU: 'No SKU Found',
      priceTotal: 87.5,
      quantity: 2,
      currencyCode: 'USD',
      lineItemId: 'women,sale',
      name: 'Acme Silk Dress',
      _experience: {
        analytics: { customDimensions: { eVars: { eVar20: '', eVar21: 'Acme Silk Dress', eVar22: 'Acme' } } },
      },
    },
  ])
  expect(failure).toEqual(['trackPurchaseFail', undefined])
})

test('saved items are reported by their SKU only', () => {
  Analytics.trackMoveToBag(dress, { ...small, sku: undefined }, 1000, 2)
  Analytics.trackSaveForLater('cart', dress, { ...small, sku: undefined }, 3)
  Analytics.trackMoveToBag(dress, small, 1000, 2)
  Analytics.trackSaveForLater('cart', dress, small, 3)

  const item = { productId: dress.id, SKU: 'V10101', retailer: 'Acme Store' }
  expect(actions()).toEqual([
    ['MoveToBag', { ...item, timeMsInSaveForLater: '1000', itemsInSaveForLater: '2' }],
    ['SaveForLater', { location: 'cart', ...item, itemsInSaveForLater: '3' }],
  ])
})

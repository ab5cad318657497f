import { captureException } from '@sentry/react-native'
import Airship from '@ua/react-native-airship'
import { Klaviyo } from 'klaviyo-react-native-sdk'
import { NativeModules } from 'react-native'
import branchSdk, { BranchEvent } from 'react-native-branch'
import { Settings } from 'react-native-fbsdk-next'
import type { ProductRecord } from '@/types'
import { getCurrencyValue } from '@/utils/money'
import { airship } from './airship'
import { attentive } from './attentive'
import { branch } from './branch'
import { klaviyo } from './klaviyo'
import { configureAppTracking } from './tracking'

const dress: ProductRecord = {
  id: 'gid://shopify/Product/101',
  resourceId: '101',
  title: 'Silk Dress',
  handle: 'silk-dress',
  vendorId: 'Acme Store',
  primaryCategoryId: 'Dresses',
  brandInfo: { brand: 'Acme' },
  images: [{ uri: 'https://images.test/101.jpg' }],
  price: getCurrencyValue(87.5),
}
const variantId = 'gid://shopify/ProductVariant/10101'
const customerId = 'gid://shopify/Customer/7002'

beforeEach(() => jest.clearAllMocks())

test('services are told of the shopper only while the shopper agrees', async () => {
  const eventsAfter = async (consent?: boolean) => {
    jest.clearAllMocks()
    if (consent !== undefined) await configureAppTracking(consent)
    await branch.viewItem(dress)
    await airship.trackBrowsedPDP(dress)
    const { addCustomEvent } = Airship.analytics
    return [BranchEvent, addCustomEvent].map((event) => jest.mocked(event).mock.calls.length)
  }
  expect(await eventsAfter()).toEqual([0, 0])
  expect(await eventsAfter(false)).toEqual([0, 0])
  expect(Settings.setAutoLogAppEventsEnabled).toHaveBeenCalledWith(false)
  expect(Settings.setAdvertiserIDCollectionEnabled).toHaveBeenCalledWith(false)
  expect(await eventsAfter(true)).toEqual([1, 1])
  expect(Settings.setAutoLogAppEventsEnabled).toHaveBeenCalledWith(true)
})

describe('links', () => {
  const events = () => jest.mocked(BranchEvent).mock.calls
  const contents = () => jest.mocked(branchSdk.createBranchUniversalObject).mock.calls

  test('an item in the cart is logged with its variant; what is incomplete is not', async () => {
    await branch.search('')
    await branch.addToCart(dress, undefined, 1)
    await branch.addToCart(dress, variantId, 2)
    expect(contents()).toEqual([
      [
        'addToCart/101',
        expect.objectContaining({
          canonicalUrl: expect.stringMatching(/^http:\/\/shop\.localhost:\d+\/products\/silk-dress$/),
          contentImageUrl: 'https://images.test/101.jpg',
          contentMetadata: {
            price: 87.5,
            quantity: 2,
            productName: 'Silk Dress',
            productBrand: 'Acme Store',
            productVariant: '10101',
            currency: 'USD',
          },
        }),
      ],
    ])
    expect(events()).toEqual([
      ['AddToCart', expect.objectContaining({ ident: 'addToCart/101' }), expect.anything()],
    ])
  })

  test('a purchase lists its lines side by side, also those that left the cart', async () => {
    const confirmation = {
      orderNumber: 1001,
      subtotal: 100,
      totalTax: 8,
      discountAmount: 10,
      lineItems: [
        { productId: 101, quantity: 1, price: '87.50', appliedDiscounts: [{ description: 'SAVE10' }] },
        { productId: '104', price: 12.5 },
      ],
    }
    const item = { itemId: '1', productId: dress.id, product: dress, quantity: 1, title: '', images: [] }
    await branch.purchase(1001, getCurrencyValue(100), confirmation, [item])

    const [[name, content, data]] = events() as [[string, unknown, any]]
    expect([name, content]).toEqual(['Purchase', undefined])
    expect(data).toMatchObject({ transactionID: '1001', revenue: 100, currency: 'USD', tax: 8 })
    expect(data.customData).toMatchObject({ discountAmount: '10', conversionType: 'Sale', customerID: '' })
    expect(JSON.parse(data.customData.itemData)).toEqual({
      sku: ['101', '104'],
      quantity: [1, 0],
      price: [87.5, 12.5],
      product_name: ['Silk Dress', ''],
      brand: ['Acme', ''],
      coupon: ['SAVE10', ''],
      cat: ['Dresses', ''],
    })
  })

  test('a shared link opens the app by number and the web shop by name', async () => {
    expect(await branch.getProductShareUrl(dress)).toBe('https://links.test/1')
    expect(contents()).toEqual([
      ['product/silk-dress', expect.objectContaining({ canonicalUrl: 'corvane://product/101' })],
    ])
    const content = await jest.mocked(branchSdk.createBranchUniversalObject).mock.results[0]!.value
    expect(content.generateShortUrl).toHaveBeenCalledWith(
      { feature: 'sharing', channel: 'app' },
      { $fallback_url: expect.stringMatching(/\/products\/silk-dress$/) },
    )
    expect(content.release).toHaveBeenCalled()
  })

  test('a failed cart event names itself', async () => {
    jest.mocked(branchSdk.createBranchUniversalObject).mockRejectedValueOnce(new Error('no native half'))
    await expect(branch.addToCart(dress, variantId, 1)).rejects.toThrow('[branch.addToCart]: no native half')
  })
})

describe('push', () => {
  const status = (areNotificationsAllowed: boolean, isUserNotificationsEnabled: boolean) =>
    jest
      .mocked(Airship.push.getNotificationStatus)
      .mockResolvedValueOnce({ areNotificationsAllowed, isUserNotificationsEnabled } as any)

  test.each([
    { allowed: true, enabled: false, switchedOn: 1 },
    { allowed: true, enabled: true, switchedOn: 0 },
    { allowed: false, enabled: false, switchedOn: 0 },
  ])('the start switches notifications on only when %j', async ({ allowed, enabled, switchedOn }) => {
    status(allowed, enabled)
    await airship.initialize()
    expect(Airship.takeOff).toHaveBeenCalledWith({
      default: { appKey: 'sandbox-push', appSecret: 'sandbox-push-secret' },
      site: 'us',
      urlAllowListScopeOpenUrl: ['*'],
      android: { notificationConfig: { icon: 'ic_notification', accentColor: '#FF9F005B' } },
    })
    expect(Airship.push.setUserNotificationsEnabled).toHaveBeenCalledTimes(switchedOn)
    expect(Airship.analytics.associateIdentifier).toHaveBeenCalledWith('AA_visitorID', 'visitor-1')
  })

  test('events carry what is known, and nothing is sent about nothing', async () => {
    await airship.trackPurchase(1001)
    await airship.trackBrowsedCollection(undefined, 'Sale')
    await airship.trackAddToCart(dress, undefined, 1)
    await airship.trackFavoritedProduct(dress, false)
    await airship.trackBrowsedCollection('sale')
    await airship.trackPurchase(1001, getCurrencyValue(87.5))

    const product = { category: 'Dresses', id: '101', product_name: 'Silk Dress', brand: 'Acme', price: 87.5 }
    expect(jest.mocked(Airship.analytics.addCustomEvent).mock.calls.flat()).toEqual([
      { eventName: 'added_to_cart', properties: { ...product, quantity: 1 } },
      { eventName: 'unfavorited_product', properties: product },
      { eventName: 'browsed_collection', properties: { id: 'sale' } },
      {
        eventName: 'purchased',
        eventValue: 87.5,
        transactionId: '1001',
        properties: { subtotal: 87.5, currencyCode: 'USD', orderNumber: '1001' },
      },
    ])
  })
})

test('services know customers by their number', async () => {
  await airship.setUserId(customerId)
  await branch.setIdentity(customerId)
  expect(Airship.contact.identify).toHaveBeenCalledWith('7002')
  expect(branchSdk.setIdentity).toHaveBeenCalledWith('7002')
})

test('a phone without the SMS library reports that and goes on', async () => {
  attentive.identify({ email: 'ana@shop.test' })
  attentive.initialize()
  await Promise.resolve()
  expect(jest.mocked(captureException).mock.calls.map(([error]) => (error as Error).message)).toEqual([
    '[attentive.initialize]: The native module AttentiveReactNativeSdk is missing',
  ])

  const sms = { initialize: jest.fn(), identify: jest.fn() }
  NativeModules.AttentiveReactNativeSdk = sms
  attentive.initialize()
  attentive.identify({ customerId, email: 'ana@shop.test' })
  expect(sms.initialize).toHaveBeenCalledWith({ attentiveDomain: 'corvane', mode: 'production' })
  expect(sms.identify).toHaveBeenCalledWith({ email: 'ana@shop.test', shopifyId: '7002' })
})

test('the e-mail service is not called on Android', () => {
  klaviyo.setUserWithEmail('ana@shop.test')
  klaviyo.registerDeviceToken('token')
  expect(Klaviyo.setEmail).not.toHaveBeenCalled()
  expect(Klaviyo.setPushToken).not.toHaveBeenCalled()
})

import { MobileCore } from '@adobe/react-native-aepcore'
import { Identity } from '@adobe/react-native-aepedgeidentity'
import { ReactNativeLDClient } from '@launchdarkly/react-native-client-sdk'
import { captureException } from '@sentry/react-native'
import { sandbox } from '@test/sandbox'
import { act } from '@testing-library/react-native'
import Airship from '@ua/react-native-airship'
import { Klaviyo } from 'klaviyo-react-native-sdk'
import { NativeModules } from 'react-native'
import branchSdk, { BranchEvent } from 'react-native-branch'
import { Settings } from 'react-native-fbsdk-next'
import { kShop } from '@/config'
import { nativeConfig } from '@/platform/nativeConfig'
import type { ProductRecord } from '@/types'
import { getCurrencyValue } from '@/utils/money'
import { Analytics } from './Analytics'
import { airship } from './airship'
import { attentive } from './attentive'
import { branch } from './branch'
import { trackForFlags } from './featureFlags'
import { klaviyo } from './klaviyo'
import { trackAddToBag } from './trackAddToBag'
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

const flags = jest.mocked(jest.mocked(ReactNativeLDClient).mock.results[0]!.value as ReactNativeLDClient)

beforeEach(() => jest.clearAllMocks())

/** All that is ever told of a shopper, with the customer and the visitor as the services know them. */
async function tellAll() {
  Analytics.setCustomerId(customerId)
  Analytics.trackScreenView('home')
  attentive.identify({ customerId, email: 'ana@shop.test' })
  await airship.setUserId(customerId)
  await airship.trackBrowsedPDP(dress)
  await branch.setIdentity(customerId)
  await branch.viewItem(dress)
  await trackForFlags('purchase', {}, 87.5)
  await trackAddToBag(dress, { id: variantId, sku: 'V10101', optionValues: [] }, 1)
  await act(async () => {}) // the push service hears of the visitor by itself
}

const heard = () => ({
  analytics: jest.mocked(MobileCore.trackState).mock.lastCall?.[1],
  push: [Airship.contact.identify, Airship.analytics.addCustomEvent].map(
    (call) => jest.mocked(call).mock.calls.length,
  ),
  links: [branchSdk.setIdentity, BranchEvent].map((call) => jest.mocked(call).mock.calls.length),
  sms: NativeModules.AttentiveReactNativeSdk.identify.mock.calls.length,
  flags: flags.track.mock.calls.length,
})

test('services are told of the shopper only while the shopper agrees', async () => {
  NativeModules.AttentiveReactNativeSdk = { identify: jest.fn() }
  const nothing = { analytics: { pageName: 'home' }, push: [0, 0], links: [0, 0], sms: 0, flags: 0 }
  const visitor = jest.mocked(Airship.analytics.associateIdentifier)
  const level = jest.mocked(branchSdk.setConsumerProtectionAttributionLevel)
  nativeConfig.ADOBE_APP_ID = 'analytics'
  await airship.initialize()
  await tellAll()
  expect(heard()).toEqual(nothing) // not before the answer is known

  await configureAppTracking(true)
  await tellAll()
  expect(heard()).toEqual({
    analytics: { pageName: 'home', customerId: '7002' },
    push: [1, 2],
    links: [1, 2],
    sms: 1,
    flags: 1,
  })
  expect(await sandbox.requests('fit', 'POST /events')).toHaveLength(1)
  expect(visitor.mock.calls).toEqual([['AA_visitorID', 'visitor-1']])
  expect(level.mock.lastCall).toEqual(['FULL'])
  expect(Settings.setAutoLogAppEventsEnabled).toHaveBeenCalledWith(true)

  await configureAppTracking(false)
  await tellAll()
  expect(heard()).toMatchObject({ ...nothing, push: [1, 2], links: [1, 2], sms: 1, flags: 1 })
  expect(await sandbox.requests('fit', 'POST /events')).toHaveLength(1)
  expect(level.mock.lastCall).toEqual(['NONE'])
  expect(Settings.setAutoLogAppEventsEnabled).toHaveBeenLastCalledWith(false)
  expect(Settings.setAdvertiserIDCollectionEnabled).toHaveBeenLastCalledWith(false)

  delete NativeModules.AttentiveReactNativeSdk
  delete nativeConfig.ADOBE_APP_ID
  await configureAppTracking(true)
  await tellAll()
  expect(Identity.getExperienceCloudId).toHaveBeenCalledTimes(1) // without its key the service would only fail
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

  test('who does not agree shares the address of the web shop, and waits for no service', async () => {
    await configureAppTracking(false)
    expect(await branch.getProductShareUrl(dress)).toMatch(
      /^http:\/\/shop\.localhost:\d+\/products\/silk-dress$/,
    )
    expect(contents()).toEqual([])
    await configureAppTracking(true)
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
  expect(sms.initialize).toHaveBeenCalledWith({ attentiveDomain: kShop.attentive, mode: 'production' })
  expect(sms.identify).toHaveBeenCalledWith({ email: 'ana@shop.test', shopifyId: '7002' })
})

test('the e-mail service is not called on Android', () => {
  klaviyo.setUserWithEmail('ana@shop.test')
  klaviyo.registerDeviceToken('token')
  expect(Klaviyo.setEmail).not.toHaveBeenCalled()
  expect(Klaviyo.setPushToken).not.toHaveBeenCalled()
})

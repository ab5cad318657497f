import { Config } from '@/config'
import { analytics } from '@/platform/analytics'
import { type PushEvent, push } from '@/platform/push'
import { type Agreed, KvoError, type Money, type ProductRecord } from '@/types'
import { reportError } from '@/utils/errors'
import { getCustomerResId, getProductResId, getVariantResId } from '@/utils/ids'
import { tell } from './gate'
import { inServiceTime } from './inServiceTime'

export enum AirshipEventName {
  ADDED_TO_CART = 'added_to_cart',
  BROWSED_PDP = 'browsed_pdp',
  BROWSED_COLLECTION = 'browsed_collection',
  PURCHASED = 'purchased',
  FAVORITED_PRODUCT = 'favorited_product',
  UNFAVORITED_PRODUCT = 'unfavorited_product',
  FAVORITED_BRAND = 'favorited_brand',
  UNFAVORITED_BRAND = 'unfavorited_brand',
}

type Properties = Record<string, string | number | undefined>

const isGiven = (entry: [string, string | number | undefined]): entry is [string, string | number] =>
  entry[1] !== undefined

async function track(
  eventName: AirshipEventName,
  properties: Properties,
  sale?: Pick<PushEvent, 'eventValue' | 'transactionId'>,
) {
  const event: PushEvent = {
    eventName,
    ...sale,
    properties: Object.fromEntries(Object.entries(properties).filter(isGiven)),
  }
  await tell(event, push.addCustomEvent)
}

const productProperties = (product: ProductRecord, variantId?: string): Properties => ({
  category: product.primaryCategoryId,
  id: getProductResId(product.id)[0],
  product_name: product.title,
  description: product.description,
  brand: product.brandInfo?.brand,
  price: product.price?.value.toNumber(),
  variantId: getVariantResId(variantId)[0],
})

const kVisitor = 'AA_visitorID'
const associate = (visitor: Agreed<string>) => push.associateId(kVisitor, visitor)

let takingOff = Promise.resolve()

/** What the push service is told, so that its messages fit the shopper. */
export const airship = {
  async initialize() {
    takingOff = push.takeOff({
      default: { appKey: Config.airship.appKey, appSecret: Config.airship.appSecret },
      site: 'us',
      // A page in a message may lead anywhere, but not use the SDK.
      urlAllowListScopeOpenUrl: ['*'],
    })
    await takingOff
    const { allowed, enabled } = await push.getStatus()
    if (allowed && !enabled) push.enableNotifications().catch(reportError)
  },
  /** Lets the push service find the visitor that the analytics service knows. */
  async associateVisitor() {
    try {
      await takingOff
      await tell(await analytics.getVisitorId(), associate)
    } catch (cause) {
      reportError(new KvoError('airship.initialize', { cause }))
    }
  },
  async forgetVisitor() {
    await inServiceTime(takingOff)
    await inServiceTime(push.forgetId(kVisitor))
  },
  async setUserId(customerId: string) {
    await tell(getCustomerResId(customerId)[0], push.setUser)
  },
  reset: () => inServiceTime(push.resetUser()),

  async trackPurchase(orderNumber?: string | number, subtotal?: Money) {
    if (!orderNumber || !subtotal) return
    const amount = subtotal.value.toNumber()
    const order = String(orderNumber)
    await track(
      AirshipEventName.PURCHASED,
      { subtotal: amount, currencyCode: subtotal.currencyCode, orderNumber: order },
      { eventValue: amount, transactionId: order },
    )
  },
  async trackAddToCart(product: ProductRecord | undefined, variantId: string | undefined, quantity: number) {
    if (!product) return
    await track(AirshipEventName.ADDED_TO_CART, { ...productProperties(product, variantId), quantity })
  },
  async trackBrowsedPDP(product?: ProductRecord) {
    if (product) await track(AirshipEventName.BROWSED_PDP, productProperties(product))
  },
  async trackBrowsedCollection(id?: string, title?: string) {
    if (id) await track(AirshipEventName.BROWSED_COLLECTION, { id, title })
  },
  async trackFavoritedProduct(product?: ProductRecord, isFavorite = true) {
    const { FAVORITED_PRODUCT, UNFAVORITED_PRODUCT } = AirshipEventName
    if (product) await track(isFavorite ? FAVORITED_PRODUCT : UNFAVORITED_PRODUCT, productProperties(product))
  },
  async trackFavoritedBrand(brand?: { id: string; title?: string }, isFavorite = true) {
    const { FAVORITED_BRAND, UNFAVORITED_BRAND } = AirshipEventName
    if (!brand) return
    await track(isFavorite ? FAVORITED_BRAND : UNFAVORITED_BRAND, { id: brand.id, title: brand.title })
  },
}

import { Config } from '@/config'
import { type LinkContent, type LinkEventData, type LinkEventName, links } from '@/platform/links'
import { type CartItemRecord, KvoError, type Money, type ProductRecord } from '@/types'
import { reportError } from '@/utils/errors'
import { pathSegment } from '@/utils/http'
import { getCustomerResId, getProductResId, getVariantResId } from '@/utils/ids'
import { isTrackingAllowed, tell } from './gate'
import { inServiceTime } from './inServiceTime'
import { type OrderConfirmation, purchasedLines } from './purchasedLines'

/** The product's page in the web shop */
export const productWebAddress = ({ handle = '' }: ProductRecord) =>
  `${Config.kvoDomain}/products/${pathSegment(handle)}`

const productContent = (
  event: string,
  product: ProductRecord,
  chosen?: { productVariant?: string; quantity: number },
): LinkContent => ({
  canonicalIdentifier: `${event}/${getProductResId(product.id)[0]}`,
  canonicalUrl: productWebAddress(product),
  title: product.title,
  contentDescription: product.description,
  contentImageUrl: product.images?.[0]?.uri,
  contentMetadata: {
    price: product.price?.value.toNumber(),
    productName: product.title,
    productBrand: product.vendorId,
    currency: product.price?.currencyCode,
    ...chosen,
  },
})

const log = (event: LinkEventName, content?: LinkContent, data?: LinkEventData) =>
  tell(event, (agreed) => links.logEvent(agreed, content, data))

/** What the link service is told about the way from a link to a purchase, and the links to share. */
export const branch = {
  async setIdentity(customerId: string) {
    await tell(getCustomerResId(customerId)[0], links.setIdentity)
  },
  logout: () => inServiceTime(links.logout()),

  register: () => log('CompleteRegistration'),
  login: () => log('Login'),
  viewCart: () => log('ViewCart'),
  async search(title?: string) {
    if (title) await log('Search', { canonicalIdentifier: `search/${title}`, title })
  },
  async viewItem(product?: ProductRecord) {
    if (product) await log('ViewItem', productContent('viewItem', product))
  },
  addToWishlist: async (product: ProductRecord) =>
    log('AddToWishlist', productContent('addToWishlist', product)),
  async addToCart(product: ProductRecord | undefined, variantId: string | undefined, quantity: number) {
    if (!product || !variantId) return
    try {
      const [productVariant] = getVariantResId(variantId)
      await log('AddToCart', productContent('addToCart', product, { productVariant, quantity }))
    } catch (cause) {
      throw new KvoError('branch.addToCart', { cause })
    }
  },
  purchase: async (
    orderNumber: string | number,
    subtotal: Money,
    confirmation: OrderConfirmation,
    items: readonly CartItemRecord[] = [],
    customerId?: string,
  ) =>
    log('Purchase', undefined, {
      transactionID: String(orderNumber),
      revenue: subtotal.value.toNumber(),
      currency: subtotal.currencyCode,
      tax: confirmation.totalTax,
      coupon: confirmation.discountCode,
      customData: {
        discountAmount: confirmation.discountAmount ?? '',
        conversionType: 'Sale',
        customerID: getCustomerResId(customerId)[0] ?? '',
        itemData: JSON.stringify(purchasedLines(confirmation, items)),
      },
    }),

  /** Reports that a product is being shared. Nobody waits for it. */
  async shareProduct(product: ProductRecord) {
    log('Share', productContent('shareProduct', product)).catch(reportError)
  },
  /** A short link that opens the product in the app, or in the web shop where there is no app. */
  async getProductShareUrl(product: ProductRecord): Promise<string> {
    const webAddress = productWebAddress(product)
    // The service makes no links for who is not to be recognized, and would be waited for in vain.
    if (!isTrackingAllowed()) return webAddress
    return inServiceTime(
      links.createLink(
        {
          canonicalIdentifier: `product/${product.handle ?? ''}`,
          title: product.title,
          contentDescription: product.description,
          canonicalUrl: `${Config.deepLinkScheme}://product/${getProductResId(product.id)[0]}`,
        },
        { feature: 'sharing', channel: 'app' },
        { $fallback_url: webAddress },
      ),
    )
  },
}

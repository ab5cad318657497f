/*
 * Checks the shop's settings and fills in what they leave out. `getShopifyConfig` first refuses a
 * resource that is absent or lacks one of the four required texts, then lays the given options
 * over default lists. Those defaults are built from the constant tables, whose values are also the
 * names that a configuration may list.
 */
import { EnvironmentTypeError } from '@/utils/errors'
import type { HttpClient } from '@/utils/http'
import type { PersistentStorage } from '@/utils/persistentStorage'
import { isContentfulString } from '@/utils/text'

/** What the shop's access token may read beyond the usual. */
export const AccessScopes = {
  ProductTags: 'unauthenticated_read_product_tags',
  ProductInventory: 'unauthenticated_read_product_inventory',
  ProductStoreAvailability: 'unauthenticated_read_product_pickup_locations',
  CustomerTags: 'unauthenticated_read_customer_tags',
  SellingPlans: 'unauthenticated_read_selling_plans',
} as const

export const ProductListExpansions = {
  Inventory: 'inventory',
  Metadata: 'metadata',
  Options: 'options',
  Tags: 'tags',
  Variants: 'variants',
} as const

export const OrderListExpansions = {
  ProductInventory: 'ProductInventory',
  ProductStoreAvailability: 'ProductStoreAvailability',
  ProductTags: 'ProductTags',
} as const

export type ShopifyResource = {
  apiVersion: string
  /** Only the origin counts. */
  baseURL: string
  storefrontAccessToken: string
  storeCurrencyCode: string
}

/** Each list may also be one text with commas. */
export type ShopifyConfig = ShopifyResource & {
  /**
   * A list left out gets the default from `getShopifyConfig`; a given one replaces that default as
   * a whole and is not merged with it.
   */
  productListExpansion?: readonly string[] | string
  orderListExpansion?: readonly string[] | string
  extraAccessScopes?: readonly string[] | string
  networkClient?: HttpClient
  persistentStorage?: PersistentStorage
  /** Milliseconds before its end at which a customer token is renewed */
  tokenRefreshWindow?: number
}

export function getShopifyConfig(resource?: Partial<ShopifyConfig>): ShopifyConfig {
  // Builds the error without throwing it, so that the `throw` stands at the call and TypeScript
  // can narrow the types after each check.
  const invalid = (message: string) =>
    new EnvironmentTypeError('shopifyResource', 'getShopifyConfig', message)
  if (!resource) throw invalid('Current environment does not define required Shopify API config.')

  // The required texts are taken out by name so that the checks below narrow them from optional to
  // `string`; `rest` holds just the optional settings.
  const { apiVersion, baseURL, storeCurrencyCode, storefrontAccessToken, ...rest } = resource
  if (
    !isContentfulString(apiVersion) ||
    !isContentfulString(baseURL) ||
    !isContentfulString(storeCurrencyCode) ||
    !isContentfulString(storefrontAccessToken)
  ) {
    throw invalid(
      'Current environment is incorrectly configured. Ensure Shopify API config defines an api version, secure domain (https://), storefrontAccessToken, and storeCurrencyCode.',
    )
  }
  // `rest` is spread last so that given options win over the defaults. A key that is present with
  // the value undefined also wins and removes its default, so leave the key out to keep it.
  return {
    apiVersion,
    baseURL,
    storeCurrencyCode,
    storefrontAccessToken,
    productListExpansion: Object.values(ProductListExpansions),
    orderListExpansion: [OrderListExpansions.ProductTags, OrderListExpansions.ProductInventory],
    extraAccessScopes: [
      AccessScopes.ProductTags,
      AccessScopes.ProductInventory,
      AccessScopes.ProductStoreAvailability,
    ],
    ...rest,
  }
}

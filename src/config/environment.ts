import { type NativeConfig, nativeConfig } from '@/platform/nativeConfig'
import { kRequiredKeys } from './requiredKeys'
import { kShop } from './shop'

type Environment = NativeConfig & Record<(typeof kRequiredKeys)[number], string>

/** Stops the start on the first key that is missing; an empty value is a value. */
export function validateEnvironmentConfig(values: NativeConfig): asserts values is Environment {
  for (const key of kRequiredKeys) {
    if (!Object.hasOwn(values, key)) throw new Error(`Environment configuration missing ${key}`)
  }
}

const withKey = (key: string) => ({ 'Ocp-Apim-Subscription-Key': key })

function environmentResources(values: NativeConfig) {
  validateEnvironmentConfig(values)
  return {
    airship: { appKey: values.AIRSHIP_APP_KEY, appSecret: values.AIRSHIP_APP_SECRET },
    ambassadorResource: {
      baseURL: values.AMBASSADOR_URL,
      headers: { 'X-Client-Token': values.AMBASSADOR_TOKEN },
    },
    branch: { key: values.BRANCH_KEY, linkDomain: values.BRANCH_LINK_DOMAIN },
    bundlePackage: values.KVO_BUNDLE_PACKAGE,
    cdnUrl: values.KVO_CDN_URL,
    centersUrl: values.KVO_CENTERS_URL,
    chatResource: { baseURL: values.CHAT_URL, headers: withKey(values.CHAT_KEY) },
    corporateUrl: values.KVO_CORPORATE_URL,
    datoCMS: {
      uri: values.DATO_URL || 'https://graphql.datocms.com/',
      apiKey: values.DATO_API_KEY,
      environment: values.DATO_ENVIRONMENT,
    },
    deepLinkScheme: values.KVO_DEEPLINK_SCHEME,
    envName: values.KVO_ENV_NAME,
    facebook: {
      appId: values.FACEBOOK_APP_ID,
      appSecret: values.FACEBOOK_CLIENT_TOKEN,
      appDisplayName: kShop.facebook,
    },
    favoritesResource: { baseURL: values.FAVORITES_URL, token: values.FAVORITES_TOKEN },
    fitPredictorResource: {
      baseURL: values.FITPREDICTOR_URL,
      partnerKey: kShop.fitPredictor,
      serviceKey: values.FITPREDICTOR_KEY,
    },
    instagramUrl: values.KVO_INSTAGRAM_URL,
    klarna: { clientId: values.KLARNA_CLIENT_ID },
    kvoDomain: values.KVO_SHOP_DOMAIN,
    kvoReturns: { domain: values.KVO_RETURNS_DOMAIN },
    kvobaDomain: values.KVO_BA_DOMAIN,
    launchDarkly: { mobileKey: values.LAUNCH_DARKLY_PROD_KEY },
    miraklAdsResource: { baseURL: values.MIRAKL_URL, subscriptionKey: values.MIRAKL_KEY },
    nostoResource: {
      uri: values.NOSTO_URL || 'https://api.nosto.com/v1/graphql',
      token: values.NOSTO_TOKEN,
      isPreview: false,
      /** What the service's stand-ins for products have in place of an address in the shop */
      placeholderUrl: values.NOSTO_PLACEHOLDER_URL,
    },
    partnerResource: { baseURL: values.PARTNER_URL, headers: withKey(values.PARTNER_KEY) },
    payPalLoginResource: {
      baseURL: values.PAYPAL_LOGIN_URL,
      clientId: values.PAYPAL_LOGIN_CLIENT_ID,
      authScopes: values.PAYPAL_LOGIN_SCOPES,
      returnUrl: values.PAYPAL_LOGIN_RETURN_URL,
    },
    sentry: { dsn: values.SENTRY_DSN },
    shopifyResource: {
      apiVersion: values.SHOPIFY_API_VERSION,
      baseURL: values.SHOPIFY_URL,
      storefrontAccessToken: values.SHOPIFY_ACCESS_TOKEN,
      storeCurrencyCode: 'USD',
    },
  }
}

export const environment = environmentResources(nativeConfig)

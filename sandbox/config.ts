/*
 * Builds the flat table of settings that points an app at one local port. Services share an origin
 * and differ by path, whereas websites get a host name of their own below `localhost`. Apart from
 * the port, what varies is the version, which comes from the package file.
 */
import { readFileSync } from 'node:fs'
import { join } from 'node:path'

/**
 * Read once, on import, from the working directory: a process that starts in another folder
 * without a package file fails right here.
 */
const { version } = JSON.parse(readFileSync(join(process.cwd(), 'package.json'), 'utf8'))

/** The app's table of keys, for a sandbox on the given port. */
export function sandboxConfig(port: number): Record<string, string> {
  const origin = `http://localhost:${port}`
  const site = (name: string) => `http://${name}.localhost:${port}`
  // A bare host with its port, without a scheme, unlike the two above. The five link domains share
  // it.
  const links = `links.localhost:${port}`
  // Values go out as they stand here. The PayPal scopes are already percent-encoded, so encoding
  // them once more would turn `%20` into `%2520`.
  return {
    AIRSHIP_APP_KEY: 'sandbox-push',
    AIRSHIP_APP_SECRET: 'sandbox-push-secret',
    AMBASSADOR_URL: `${origin}/ambassador`,
    AMBASSADOR_TOKEN: 'sandbox-ambassador',
    BRANCH_KEY: 'sandbox-links',
    BRANCH_LINK_DOMAIN: links,
    BRANCH_ALT_LINK_DOMAIN: links,
    BRANCH_CTD_DOMAIN: links,
    BRANCH_DEFAULT_LINK_DOMAIN: links,
    BRANCH_DEFAULT_ALT_LINK_DOMAIN: links,
    CHAT_URL: `${origin}/chat`,
    CHAT_KEY: 'sandbox-chat',
    DATO_API_KEY: 'sandbox-cms',
    DATO_ENVIRONMENT: 'sandbox',
    FACEBOOK_APP_ID: 'sandbox-social',
    FACEBOOK_CLIENT_TOKEN: 'sandbox-social-token',
    FAVORITES_URL: `${origin}/favorites`,
    FAVORITES_TOKEN: 'sandbox-favorites',
    FITPREDICTOR_URL: `${origin}/fit/`,
    FITPREDICTOR_KEY: 'sandbox-fit',
    KLARNA_CLIENT_ID: 'sandbox-pay-later',
    KLAVIYO_API_KEY: 'sandbox-email',
    LAUNCH_DARKLY_PROD_KEY: 'sandbox-flags',
    LAUNCH_DARKLY_DEV_KEY: 'sandbox-flags',
    MIRAKL_URL: `${origin}/ads`,
    MIRAKL_KEY: 'sandbox-ads',
    NOSTO_TOKEN: 'sandbox-recommendations',
    PARTNER_URL: `${origin}/partner-api`,
    PARTNER_KEY: 'sandbox-partner',
    SENTRY_DSN: '',
    SHOPIFY_API_VERSION: '2022-10',
    SHOPIFY_URL: origin,
    SHOPIFY_ACCESS_TOKEN: 'sandbox-commerce',
    KVO_BA_DOMAIN: site('ambassador'),
    KVO_DEEPLINK_SCHEME: 'corvane',
    KVO_ENV_NAME: 'sandbox',
    KVO_RETURNS_DOMAIN: site('returns'),
    KVO_SHOP_DOMAIN: site('shop'),
    KVO_VERSION_NAME: version,
    KVO_BUNDLE_PACKAGE: 'com.corvane.app',
    PAYPAL_LOGIN_URL: site('paypal'),
    PAYPAL_LOGIN_CLIENT_ID: 'sandbox-paypal',
    PAYPAL_LOGIN_SCOPES: 'openid%20email',
    PAYPAL_LOGIN_RETURN_URL: `${site('shop')}/pages/paypal-return`,
    DATO_URL: `${origin}/cms`,
    NOSTO_URL: `${origin}/recommendations/v1/graphql`,
    KVO_CDN_URL: `${origin}/images`,
    KVO_CORPORATE_URL: site('corporate'),
    KVO_CENTERS_URL: site('centers'),
    KVO_INSTAGRAM_URL: `${site('social')}/corvane`,
  }
}

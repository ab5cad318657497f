import { kShop } from './shop'

/** Origins of pages that a link from outside may open in the app: few, for anybody can write a link. */
export const kLinkOrigins = [
  ...kShop.origins,
  // Parcels
  'https://www.ups.com',
  'https://www.fedex.com',
  'https://tools.usps.com',
  'https://www.dhl.com',
  'https://www.ontrac.com',
]

/**
 * Origins that a page inside the app may load from. The content service can add more while the app
 * is out; the configured shop is always allowed.
 */
export const kOriginWhitelist = [
  ...kLinkOrigins,
  // Commerce platform
  'https://*.myshopify.com',
  'https://pay.shopify.com',
  'https://shop.app',
  'https://checkout.shopify.com',
  'https://checkout.shopifycs.com',
  'https://*.shopifycdn.com',
  // Payment
  'https://pay.google.com',
  'https://*.paypal.com',
  'https://*.paypalobjects.com',
  'https://paypal.com',
  'https://*.amazon.com',
  'https://*.klarna.com',
  'https://*.klarnacdn.net',
  // Captchas
  'https://www.recaptcha.net',
  'https://*.hcaptcha.com',
  // Live video, social pages and videos
  'https://*.firebaseio.com',
  'https://www.instagram.com',
  'https://www.facebook.com',
  'https://www.youtube.com',
  // Blank and internal pages
  'about',
]

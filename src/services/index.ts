export { chatDataSource } from './chat'
export { nostoDataSource } from './nosto'
export { PartnerAPIError, partnerDataSource } from './partner'
export { ShopifyAPIError, shopifyDataSource } from './shopify'

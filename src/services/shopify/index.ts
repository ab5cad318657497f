export { cartLineInput } from './CartApiMixin'
export { isOnCheckoutSite } from './checkoutSites'
export { defaultProductImageArgs } from './imageArgs'
export {
  hasCustomerUserErrors,
  isGraphQLClientError,
  isShopifyError,
  isSoldOut,
  OrderNotFoundError,
  ProductNotFoundError,
  ShopifyAPIError,
  type UserError,
  WrongCredentialsError,
} from './ShopifyAPIError'
export { shopifyDataSource } from './shopifyDataSource'

export { cartLineInput } from './CartApiMixin'
export { defaultProductImageArgs } from './imageArgs'
export {
  hasCustomerUserErrors,
  isGraphQLClientError,
  isShopifyError,
  ShopifyAPIError,
  type UserError,
} from './ShopifyAPIError'
export { shopifyDataSource } from './shopifyDataSource'

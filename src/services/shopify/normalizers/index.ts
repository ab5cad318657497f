export { cart, cartItem } from './cart'
export { customer, customerAddress, savedAddresses, sessionToken } from './customer'
export { getAppliedDiscount, getItemDiscountedPrice, getOrderDiscountAmount } from './discounts'
export { imageFromNode } from './image'
export {
  billingAddress,
  getOrderStatus,
  mapFulfillmentURLs,
  order,
  orderItem,
  readMetafields,
} from './order'
export { basicProduct, getVariantFragments, product } from './product'
export { shipment, shippingMethod, shippingMethods } from './shipment'
export { basicVariant, findMatchingVariant, getOptionAvailabilityMap, getOptions, toVariant } from './variant'

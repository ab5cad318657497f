export { kDefaultPage, kDefaultPageLimit } from './constants'
export { assertSuccessfulPartnerResponse } from './failures'
export type { ReturnBoundary, ReturnsShop } from './mixins/ReturnsMixin'
export { PartnerAPIError } from './PartnerAPIError'
export { PartnerDataSource, partnerDataSource } from './PartnerDataSource'
export {
  getProductPotentialQuery,
  type ProductPotentialEntry,
  type ProductPotentialQuery,
  serializeProductPotentialQuery,
} from './requests/productPotential'

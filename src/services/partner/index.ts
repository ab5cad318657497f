export { kDefaultPage, kDefaultPageLimit } from './constants'
export { assertSuccessfulPartnerResponse, isPartnerRefusal } from './failures'
export type { ReturnBoundary, ReturnsShop } from './normalizers/returns'
export { PartnerAPIError } from './PartnerAPIError'
export { PartnerDataSource, partnerDataSource } from './PartnerDataSource'
export {
  getProductPotentialQuery,
  type ProductPotentialEntry,
  type ProductPotentialQuery,
  serializeProductPotentialQuery,
} from './requests/productPotential'

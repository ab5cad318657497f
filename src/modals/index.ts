// A member's own module is loaded when the member is first used.

export { BrandFilterModal } from './BrandFilter'
export { CameraModal } from './Camera'
export { CartItemAdd } from './CartItemAdd'
export { CartItemEditModal } from './CartItemEdit'
export { CategoryFilter } from './CategoryFilter'
export { ColorFilterModal } from './ColorFilter'
export { FindSimilarModal } from './FindSimilar'
export { PickupLocationsModal } from './PickupLocations'
export { ProductConditionModal } from './ProductCondition'
export { ProductDetails } from './ProductDetails'
export {
  AddAnniversaryModal,
  AddBirthdayModal,
  AddPhoneNumberModal,
  CashCommissionHistoryModal,
  DeliveryAddressFormModal,
  EmailSubscriptionModal,
  FollowFacebookModal,
  FollowInstagramModal,
  MembershipTiersModal,
  PaymentHistoryModal,
  PayPalLoginModal,
  PayPalLoginWebViewModal,
  PointHistoryModal,
  RewardsInformation,
  TakeOurSurveyModal,
  ValidateInstagramFollowModal,
} from './placeholders'
export { SignInOptionsModal } from './SignInOptions'
export { SizeFilter } from './SizeFilter'
export { WebViewModal } from './WebViewModal'

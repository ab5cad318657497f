// A member's own module is loaded when the member is first used.

export { BrandFilterModal } from './BrandFilter'
export { CategoryFilter } from './CategoryFilter'
export { ColorFilterModal } from './ColorFilter'
export {
  AddAnniversaryModal,
  AddBirthdayModal,
  AddPhoneNumberModal,
  CameraModal,
  CartItemAdd,
  CartItemEditModal,
  CashCommissionHistoryModal,
  DeliveryAddressFormModal,
  EmailSubscriptionModal,
  FindSimilarModal,
  FollowFacebookModal,
  FollowInstagramModal,
  MembershipTiersModal,
  PaymentHistoryModal,
  PayPalLoginModal,
  PayPalLoginWebViewModal,
  PickupLocationsModal,
  PointHistoryModal,
  ProductConditionModal,
  ProductDetails,
  RewardsInformation,
  SignInOptionsModal,
  TakeOurSurveyModal,
  ValidateInstagramFollowModal,
} from './placeholders'
export { SizeFilter } from './SizeFilter'
export { WebViewModal } from './WebViewModal'

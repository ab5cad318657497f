import { Placeholder } from '@/components/Placeholder'
import { makeModal } from '@/navigation'

/** Stands where a modal is still to be built. */
const placeholder = () => makeModal(Placeholder)

export const AddAnniversaryModal = placeholder()
export const AddBirthdayModal = placeholder()
export const AddPhoneNumberModal = placeholder()
export const DeliveryAddressFormModal = placeholder()
export const EmailSubscriptionModal = placeholder()
export const FollowFacebookModal = placeholder()
export const FollowInstagramModal = placeholder()
export const MembershipTiersModal = placeholder()
export const PaymentHistoryModal = placeholder()
export const PayPalLoginModal = placeholder()
export const PayPalLoginWebViewModal = placeholder()
export const PointHistoryModal = placeholder()
export const CashCommissionHistoryModal = placeholder()
export const RewardsInformation = placeholder()
export const TakeOurSurveyModal = placeholder()
export const ValidateInstagramFollowModal = placeholder()

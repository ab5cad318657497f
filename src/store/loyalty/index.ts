export { findDifference, isPriceWithinLoyaltyCampaignRules } from './campaignRules'
export * from './emailPreferences'
export * from './loyaltyActionFunctions'
export {
  type DateParts,
  getMonthDayYear,
  validateDate,
  validateDayOfYear,
  validateMinLoyaltyAge,
} from './loyaltyDates'
export * from './loyaltyHooks'
export * from './loyaltyPotential'
export { RewardReminderScreen } from './loyaltySlice'
export * from './selectors'

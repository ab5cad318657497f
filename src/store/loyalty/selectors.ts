import { LoyaltyActivityId, LoyaltyTier } from '@/types'
import type { RootState } from '../rootReducer'

export const selectLoyaltyProfile = (state: RootState) => state.loyalty.profile.value
export const selectLoyaltyProfileLoading = (state: RootState) => state.loyalty.profile.loading
export const selectLoyaltyProfileError = (state: RootState) => state.loyalty.profile.error
export const selectQuizActivity = (state: RootState) =>
  selectLoyaltyProfile(state)?.eligibleActivities.find(({ id }) => id === LoyaltyActivityId.STYLE_QUIZ)
export const selectEmailPreferences = (state: RootState) => state.loyalty.emailPreferences
export const selectPushPreferences = (state: RootState) => state.loyalty.pushPreferences
export const selectDismissedRewardReminders = (state: RootState) => state.loyalty.dismissedRewardReminders
export const selectExpirationSchedule = (state: RootState) => selectLoyaltyProfile(state)?.expirationSchedule
export const selectLoyaltyCampaigns = (state: RootState) => state.loyalty.campaigns

const selectStaticConfig = (state: RootState) => state.config.loyalty.value
export const selectLoyaltyTiersResult = (state: RootState) => state.config.loyalty
export const selectLoyaltyTiers = (state: RootState) => selectStaticConfig(state)?.loyaltyTiers
export const selectLoyaltyTier = (tierId?: string) => (state: RootState) =>
  tierId ? selectLoyaltyTiers(state)?.[tierId as LoyaltyTier] : undefined
/** A guest stands on the first tier. */
export const selectUserLoyaltyTier = (state: RootState) =>
  selectLoyaltyTier(selectLoyaltyProfile(state)?.loyaltyTierId ?? LoyaltyTier.MEMBER)(state)
export const selectSurveyConfig = (state: RootState) => selectStaticConfig(state)?.surveyConfig

const kNoActivities: never[] = []
export const selectGuestActivities = (state: RootState) =>
  selectStaticConfig(state)?.guestActivities ?? kNoActivities

/** The profile of a member who has left the program still lists rewards, which the checkout does not take. */
export function selectUsableRewards(state: RootState) {
  const profile = selectLoyaltyProfile(state)
  return profile?.hasOptedOut ? undefined : profile?.currentRewards
}

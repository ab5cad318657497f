import { type CustomerLoyalty, LoyaltyActivityId, LoyaltyTier } from '@/types'
import type { RootState } from '../rootReducer'
import { selectIsLoggedIn } from '../selectors'

export const selectLoyaltyProfile = (state: RootState) => state.loyalty.profile.value
/** Right after a sign-in the profile has not even been asked for, but it will be. */
export function selectLoyaltyProfileLoading(state: RootState) {
  const { loading, value, error } = state.loyalty.profile
  return loading || (selectIsLoggedIn(state) && value === undefined && error === undefined)
}
export const selectLoyaltyProfileError = (state: RootState) => state.loyalty.profile.error
/** Who has left the program still has a profile there, with points and rewards that are of no use to them. */
const selectMembership = (state: RootState) => {
  const profile = selectLoyaltyProfile(state)
  return profile?.hasOptedOut ? undefined : profile
}
export const findQuizActivity = (profile?: CustomerLoyalty) =>
  profile?.eligibleActivities.find(({ id }) => id === LoyaltyActivityId.STYLE_QUIZ)
/** The quiz, as long as it would earn the member points. */
export const selectQuizReward = (state: RootState) => {
  const quiz = findQuizActivity(selectMembership(state))
  return quiz?.isAvailableToUser ? quiz : undefined
}
export const selectEmailPreferences = (state: RootState) => state.loyalty.emailPreferences
export const selectPushPreferences = (state: RootState) => state.loyalty.pushPreferences
export const selectDismissedRewardReminders = (state: RootState) => state.loyalty.dismissedRewardReminders
export const selectExpirationSchedule = (state: RootState) => selectMembership(state)?.expirationSchedule
export const selectUsableRewards = (state: RootState) => selectMembership(state)?.currentRewards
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

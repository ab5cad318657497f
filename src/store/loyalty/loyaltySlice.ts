import type { CommunicationPreferences, CustomerLoyalty, LoyaltyCampaign, PushSubscription } from '@/types'
import {
  type APIResult,
  asyncReducer,
  combinedReducer,
  createEmptyAPIResult,
  generateActionTypes,
  keepValue,
  mapReducersArray,
  partialResult,
  resetAsyncReducer,
} from '@/utils/results'

/** Where the shopper is reminded of a reward, each place with dismissals of its own. */
export enum RewardReminderScreen {
  Account = 'account',
  Home = 'home',
  Rewards = 'rewards',
}

export type LoyaltyState = {
  campaigns: APIResult<LoyaltyCampaign[]>
  dismissedRewardReminders: Record<RewardReminderScreen, Record<string, true>>
  emailPreferences: APIResult<CommunicationPreferences>
  profile: APIResult<CustomerLoyalty>
  /** By channel */
  pushPreferences: APIResult<Record<string, PushSubscription>>
}

const types = generateActionTypes('loyalty')
const profile = types.subType('profile')
const emails = types.subType('email_preferences')
const push = types.subType('push_subscription')

export const loyaltyActions = {
  logout: types.value('logout'),
  fetchProfile: profile.async('fetch'),
  updateProfile: profile.async('update'),
  fetchCampaigns: types.subType('campaign').async('fetch'),
  fetchPreferences: emails.async('fetch'),
  updatePreferences: emails.async('update'),
  forgetPreferences: emails.value('forget'),
  fetchPushSubscriptions: push.async('fetch'),
  createPushSubscription: push.async('create'),
  deletePushSubscription: push.async('delete'),
  dismissRewardAvailable: profile.value('dismiss_reward'),
}

const kNoDismissals = { account: {}, home: {}, rewards: {} }

const keepEmails = keepValue<LoyaltyState>('emailPreferences')
/** The last profile stays beside an error: without it a member would look like a newcomer. */
const keepProfile = keepValue<LoyaltyState>('profile')
const keepPush = keepValue<LoyaltyState>('pushPreferences')

export const loyaltyReducer = mapReducersArray<LoyaltyState>(
  [
    asyncReducer(loyaltyActions.fetchPreferences, 'emailPreferences', keepEmails),
    asyncReducer(loyaltyActions.updatePreferences, 'emailPreferences', keepEmails),
    [loyaltyActions.forgetPreferences, resetAsyncReducer<LoyaltyState>('emailPreferences')],
    asyncReducer(loyaltyActions.fetchProfile, 'profile', keepProfile),
    asyncReducer(loyaltyActions.updateProfile, 'profile', keepProfile),
    asyncReducer(loyaltyActions.fetchCampaigns, 'campaigns'),
    asyncReducer(loyaltyActions.fetchPushSubscriptions, 'pushPreferences', keepPush),
    asyncReducer(loyaltyActions.deletePushSubscription, 'pushPreferences', keepPush),
    asyncReducer(loyaltyActions.createPushSubscription, 'pushPreferences', {
      ...keepPush,
      success: partialResult('pushPreferences'),
    }),
    combinedReducer(
      loyaltyActions.logout,
      resetAsyncReducer<LoyaltyState>('profile'),
      resetAsyncReducer<LoyaltyState>('emailPreferences'),
      resetAsyncReducer<LoyaltyState>('pushPreferences'),
      (state) => ({ ...state, dismissedRewardReminders: kNoDismissals }),
    ),
    [
      loyaltyActions.dismissRewardAvailable,
      (state, { value: { rewardId, placement } }) => {
        const reminders = state.dismissedRewardReminders
        const dismissed = { ...reminders[placement as RewardReminderScreen], [rewardId]: true }
        return { ...state, dismissedRewardReminders: { ...reminders, [placement]: dismissed } }
      },
    ],
  ],
  {
    campaigns: createEmptyAPIResult(),
    dismissedRewardReminders: kNoDismissals,
    emailPreferences: createEmptyAPIResult(),
    profile: createEmptyAPIResult(),
    pushPreferences: createEmptyAPIResult(),
  },
)

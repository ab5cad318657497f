import { partnerDataSource } from '@/services/partner'
import {
  type CustomerLoyalty,
  type CustomerRecord,
  LoyaltyActivityId,
  LoyaltySocialNetwork,
  type PushChannel,
} from '@/types'
import { ContainerKeys, getStorageItem } from '@/utils/containers'
import { reportError } from '@/utils/errors'
import { asyncAction, type Dispatch } from '@/utils/results'
import { customerAction } from '../customerAction'
import { fetchLoyaltyPreferences } from './emailPreferences'
import { loyaltyActions, type RewardReminderScreen } from './loyaltySlice'

export const fetchLoyaltyProfile = (dispatch: Dispatch, customerId: string) =>
  customerAction(partnerDataSource.fetchCustomerLoyalty(customerId), loyaltyActions.fetchProfile, dispatch)

export async function updateLoyaltyProfile(
  dispatch: Dispatch,
  customerId: string,
  changes: Partial<CustomerLoyalty>,
) {
  const update = partnerDataSource.updateCustomerLoyalty(customerId, changes)
  await customerAction(update, loyaltyActions.updateProfile, dispatch)
}

export async function fetchLoyaltyCampaigns(dispatch: Dispatch) {
  await asyncAction(partnerDataSource.fetchCampaigns(), loyaltyActions.fetchCampaigns, dispatch)
}

export async function fetchPushSubscriptions(dispatch: Dispatch, customerId: string) {
  const subscriptions = partnerDataSource.fetchPushSubscriptions(customerId)
  await customerAction(subscriptions, loyaltyActions.fetchPushSubscriptions, dispatch)
}

export async function createPushSubscription(dispatch: Dispatch, channel: PushChannel, customerId: string) {
  const subscription = partnerDataSource.createPushSubscription(channel, customerId)
  await customerAction(subscription, loyaltyActions.createPushSubscription, dispatch)
}

export async function deletePushSubscription(dispatch: Dispatch, channel: PushChannel, customerId: string) {
  const subscriptions = partnerDataSource.deletePushSubscription(channel, customerId)
  await customerAction(subscriptions, loyaltyActions.deletePushSubscription, dispatch)
}

/** Points, activities and tier may change with what was written, so the profile is read again. The write alone decides. */
async function writeAndReadProfile(dispatch: Dispatch, customerId: string, write: Promise<unknown>) {
  await write
  await fetchLoyaltyProfile(dispatch, customerId).catch(reportError)
}

export const updateLoyaltyBirthday = (dispatch: Dispatch, customerId: string, birthday: string) =>
  writeAndReadProfile(dispatch, customerId, partnerDataSource.setCustomerBirthday(customerId, birthday))

export const updateLoyaltyAnniversary = (dispatch: Dispatch, customerId: string, anniversary: string) =>
  writeAndReadProfile(dispatch, customerId, partnerDataSource.setCustomerAnniversary(customerId, anniversary))

export const createSmsSubscription = (
  dispatch: Dispatch,
  customerId: string,
  number: string,
  countryCode: string,
) =>
  writeAndReadProfile(
    dispatch,
    customerId,
    partnerDataSource.createCustomerSmsSubscription(customerId, number, countryCode),
  )

const follow = (network: LoyaltySocialNetwork) => (dispatch: Dispatch, customerId: string, handle: string) =>
  writeAndReadProfile(dispatch, customerId, partnerDataSource.applySocialFollow(customerId, network, handle))

export const followOnInstagram = follow(LoyaltySocialNetwork.INSTA)
export const followOnTwitter = follow(LoyaltySocialNetwork.TWITTER)

async function loadProfile(dispatch: Dispatch, customerId: string, token?: string) {
  const { eligibleActivities } = await fetchLoyaltyProfile(dispatch, customerId)
  const mobileLogin = eligibleActivities.find(({ id }) => id === LoyaltyActivityId.MOBILE_LOGIN)
  if (!token || !mobileLogin?.isAvailableToUser) return
  await partnerDataSource.applyMobileLogin(customerId, token)
  await fetchLoyaltyProfile(dispatch, customerId)
}

async function loadPreferences(dispatch: Dispatch, customerEmail?: string) {
  const email = customerEmail || (await getStorageItem<string>(ContainerKeys.AlertDealsEmail))
  if (email) await fetchLoyaltyPreferences(dispatch, email)
}

/** Loads what the program knows of a member, or of a guest who asked for deal alerts. */
export async function fetchLoyaltyUserData(dispatch: Dispatch, customer?: CustomerRecord, token?: string) {
  await Promise.all([
    customer?.customerId && loadProfile(dispatch, customer.customerId, token),
    loadPreferences(dispatch, customer?.email),
  ])
}

export async function logoutLoyalty(dispatch: Dispatch) {
  dispatch({ type: loyaltyActions.logout })
}

export const dismissRewardAvailableReminder = (
  dispatch: Dispatch,
  rewardId: string,
  placement: RewardReminderScreen,
) => {
  dispatch({ type: loyaltyActions.dismissRewardAvailable, value: { rewardId, placement } })
}

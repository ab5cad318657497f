import { isPartnerRefusal, partnerDataSource } from '@/services/partner'
import {
  type CustomerLoyalty,
  type CustomerRecord,
  ErrorType,
  KvoError,
  LoyaltyActivityId,
  LoyaltySocialNetwork,
  type PushChannel,
} from '@/types'
import { createQueue } from '@/utils/async'
import { ContainerKeys, getStorageItem } from '@/utils/containers'
import { reportError } from '@/utils/errors'
import { CustomerLeftError, whilePresent } from '@/utils/presence'
import type { Dispatch } from '@/utils/results'
import { createCustomerWriter } from '../customerAction'
import { recordRequests } from '../recordRequests'
import { selectAccount, selectCustomerId } from '../selectors'
import { appStore } from '../store'
import { asyncReading } from '../storeReading'
import { fetchLoyaltyPreferences } from './emailPreferences'
import { loyaltyActions, type RewardReminderScreen } from './loyaltySlice'
import { selectLoyaltyProfile, selectPushPreferences } from './selectors'

const memberships = createCustomerWriter(isPartnerRefusal)
const profileRequests = recordRequests(loyaltyActions.fetchProfile, loyaltyActions.updateProfile)

const enrollments = createQueue()
let enrolledId: string | undefined

/** Whoever joins the shop joins the rewards program too, once. */
export function joinProgram(customer: CustomerRecord) {
  const goOn = whilePresent()
  const join = async () => {
    if (enrolledId === customer.customerId) return
    await partnerDataSource.register(customer)
    enrolledId = customer.customerId
  }
  return enrollments(() => goOn(join))
}

const isNoMember = (error: unknown) => error instanceof KvoError && error.extras.statusCode === 404

/** Where joining the program has failed, the next look at the profile makes up for it. */
async function readProfile(customerId: string): Promise<CustomerLoyalty> {
  const goOn = whilePresent()
  try {
    return await partnerDataSource.fetchCustomerLoyalty(customerId)
  } catch (error) {
    const customer = selectAccount(appStore.getState())
    if (!isNoMember(error) || customer?.customerId !== customerId) throw error
    await joinProgram(customer)
    return goOn(() => partnerDataSource.fetchCustomerLoyalty(customerId))
  }
}

/** What follows a write may ask for a customer who has left by now. */
export async function fetchLoyaltyProfile(dispatch: Dispatch, customerId: string) {
  if (selectCustomerId(appStore.getState()) !== customerId) throw new CustomerLeftError()
  return profileRequests.read(dispatch, () => readProfile(customerId))
}

export const updateLoyaltyProfile = (
  dispatch: Dispatch,
  customerId: string,
  changes: Pick<CustomerLoyalty, 'hasOptedOut'>,
) =>
  profileRequests.write(dispatch, () =>
    memberships(
      () => partnerDataSource.updateCustomerLoyalty(customerId, changes),
      async () => {
        const profile = await partnerDataSource.fetchCustomerLoyalty(customerId)
        return profile.hasOptedOut === changes.hasOptedOut ? profile : undefined
      },
    ),
  )

export async function fetchLoyaltyCampaigns(dispatch: Dispatch) {
  await asyncReading(() => partnerDataSource.fetchCampaigns(), loyaltyActions.fetchCampaigns, dispatch)
}

const pushRequests = recordRequests(
  loyaltyActions.fetchPushSubscriptions,
  loyaltyActions.createPushSubscription,
)

export async function fetchPushSubscriptions(dispatch: Dispatch, customerId: string) {
  await pushRequests.read(dispatch, () => partnerDataSource.fetchPushSubscriptions(customerId))
}

const pushChanges = createCustomerWriter(isPartnerRefusal)

/** What the service holds, when the channel is as it was to be. */
async function findPushSubscriptions(customerId: string, channel: PushChannel, isOn: boolean) {
  const held = await partnerDataSource.fetchPushSubscriptions(customerId)
  return (held[channel]?.active === true) === isOn ? held : undefined
}

export async function createPushSubscription(dispatch: Dispatch, channel: PushChannel, customerId: string) {
  const create = () =>
    pushChanges(
      () => partnerDataSource.createPushSubscription(channel, customerId),
      () => findPushSubscriptions(customerId, channel, true),
    )
  try {
    await pushRequests.write(dispatch, create)
  } finally {
    // The first one earns points, even if its answer got lost.
    fetchLoyaltyProfile(dispatch, customerId).catch(reportError)
  }
}

export async function deletePushSubscription(dispatch: Dispatch, channel: PushChannel, customerId: string) {
  const remove = async () => {
    const goOn = whilePresent()
    await partnerDataSource.deletePushSubscription(channel, customerId)
    try {
      return await goOn(() => partnerDataSource.fetchPushSubscriptions(customerId))
    } catch (error) {
      // The channel is off all the same.
      reportError(error)
      const { [channel]: _, ...others } = selectPushPreferences(appStore.getState()).value ?? {}
      return others
    }
  }
  await pushRequests.write(
    dispatch,
    () => pushChanges(remove, () => findPushSubscriptions(customerId, channel, false)),
    loyaltyActions.deletePushSubscription,
  )
}

/**
 * Does what earns a member points. That closes its activity, by which one can tell that it was done. The write alone
 * decides, and the profile is read again for its points, activities and tier.
 */
function earn<Entries extends unknown[]>(
  activityId: LoyaltyActivityId | undefined,
  send: (customerId: string, ...entries: Entries) => Promise<unknown>,
) {
  const write = createCustomerWriter(isPartnerRefusal)
  return async (dispatch: Dispatch, customerId: string, ...entries: Entries) => {
    const isOpen = (profile?: CustomerLoyalty) =>
      profile?.eligibleActivities.some(({ id, isAvailableToUser }) => id === activityId && isAvailableToUser)
    const wasOpen = isOpen(selectLoyaltyProfile(appStore.getState()))
    await write<unknown>(
      () => send(customerId, ...entries).then(() => true),
      async () => (wasOpen && !isOpen(await fetchLoyaltyProfile(dispatch, customerId))) || undefined,
      [customerId, ...entries],
    )
    await fetchLoyaltyProfile(dispatch, customerId).catch(reportError)
  }
}

export const updateLoyaltyBirthday = earn(LoyaltyActivityId.BIRTHDAY, (customerId, birthday: string) =>
  partnerDataSource.setCustomerBirthday(customerId, birthday),
)

export const updateLoyaltyAnniversary = earn(
  LoyaltyActivityId.ANNIVERSARY,
  (customerId, anniversary: string) => partnerDataSource.setCustomerAnniversary(customerId, anniversary),
)

export const createSmsSubscription = earn(
  LoyaltyActivityId.SMS,
  (customerId, number: string, countryCode: string) =>
    partnerDataSource.createCustomerSmsSubscription(customerId, number, countryCode),
)

const follow = (network: LoyaltySocialNetwork, activityId?: LoyaltyActivityId) =>
  earn(activityId, (customerId, handle: string) =>
    partnerDataSource.applySocialFollow(customerId, network, handle),
  )

export const followOnInstagram = follow(LoyaltySocialNetwork.INSTA, LoyaltyActivityId.SOCIAL_INSTA)
export const followOnTwitter = follow(LoyaltySocialNetwork.TWITTER)

/** Signing in to the app earns points, which a member may still have open. */
export async function loadLoyaltyProfile(dispatch: Dispatch, customerId: string, token?: string) {
  const goOn = whilePresent()
  const { eligibleActivities } = await fetchLoyaltyProfile(dispatch, customerId)
  const mobileLogin = eligibleActivities.find(({ id }) => id === LoyaltyActivityId.MOBILE_LOGIN)
  if (!token || !mobileLogin?.isAvailableToUser) return
  await goOn(() => partnerDataSource.applyMobileLogin(customerId, token))
  await fetchLoyaltyProfile(dispatch, customerId)
}

/** Of a guest, the service knows the address that they gave for deal alerts. */
export async function loadEmailPreferences(dispatch: Dispatch, customer?: CustomerRecord) {
  const goOn = whilePresent()
  const email = customer ? customer.email : await getStorageItem<string>(ContainerKeys.AlertDealsEmail)
  try {
    if (email) await goOn(() => fetchLoyaltyPreferences(dispatch, email))
  } catch (error) {
    // Many have no marketing profile, which is no failure.
    if (!(error instanceof KvoError) || error.type !== ErrorType.IGNORED) throw error
  }
}

/** Loads what the program knows of a member, or of a guest who asked for deal alerts. */
export async function fetchLoyaltyUserData(dispatch: Dispatch, customer?: CustomerRecord, token?: string) {
  await Promise.all([
    customer?.customerId && loadLoyaltyProfile(dispatch, customer.customerId, token),
    loadEmailPreferences(dispatch, customer),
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

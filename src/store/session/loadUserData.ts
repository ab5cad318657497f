import { branch } from '@/analytics'
import { NostoTypes, nostoDataSource } from '@/services/nosto'
import { partnerDataSource } from '@/services/partner'
import { shopifyDataSource } from '@/services/shopify'
import type { CustomerRecord } from '@/types'
import { atMost, noop } from '@/utils/async'
import { ContainerKeys, deleteStorageItem } from '@/utils/containers'
import { reportAllSettledErrors, reportError } from '@/utils/errors'
import type { Dispatch } from '@/utils/results'
import { fetchAccount } from '../account/fetchAccount'
import { fetchCart } from '../cart/cartActionFunctions'
import { fetchFavoriteBrands, fetchFavoriteProducts, fetchSaveForLater } from '../favorites'
import {
  fetchLoyaltyProfile,
  joinProgram,
  loadEmailPreferences,
  loadLoyaltyProfile,
} from '../loyalty/loyaltyActionFunctions'
import { selectQuizActivity } from '../loyalty/selectors'
import {
  fetchStylePreferences,
  syncLocalStylePreferences,
} from '../personalization/personalizationActionFunctions'
import { selectAccount, selectCustomerId } from '../selectors'
import { appStore } from '../store'
import { clearIdentities, setIdentities } from './identities'

/** What a member answered as a guest goes to the account, as long as the program still rewards the quiz. */
async function loadStylePreferences(dispatch: Dispatch) {
  const state = appStore.getState()
  const customerId = selectCustomerId(state)
  if (customerId && selectQuizActivity(state)?.isAvailableToUser) {
    const handedOver = await syncLocalStylePreferences(dispatch, customerId).catch(reportError)
    if (selectCustomerId(appStore.getState()) !== customerId) return
    if (handedOver) {
      // The answers have earned points.
      await fetchLoyaltyProfile(dispatch, customerId)
      return
    }
  }
  await fetchStylePreferences(dispatch, customerId)
}

/** A sign-in that has just happened */
type SignIn = { token: string; isNew: boolean }

/**
 * Loads what belongs to a shopper, side by side. Nothing here fails as a whole. Only what would tell others of the
 * shopper waits for the consent.
 */
export async function loadShopperData(
  dispatch: Dispatch,
  trackingConsent: boolean | Promise<boolean>,
  customer: CustomerRecord | undefined,
  signIn?: SignIn,
) {
  // The consent, or the cart, may come so late that somebody else is shopping.
  const findPresent = () => selectAccount(appStore.getState())
  const startSession = async () => {
    const isAllowed = await trackingConsent
    const { type } = await nostoDataSource.fetchSession(isAllowed ? findPresent() : undefined)
    // Who no longer agrees to be known goes on as a stranger.
    const isNamed = type === NostoTypes.LookupParams.ByRef
    if (isNamed && !isAllowed) await nostoDataSource.fetchSession(undefined, undefined, true)
  }
  const introduce = async () => {
    const isAllowed = await trackingConsent
    const present = findPresent()
    // A guest was never named, and a reset would make the services take each start for another guest.
    if (present) await (isAllowed ? setIdentities(present) : clearIdentities())
  }
  const loadRecommendations = async () => {
    if (customer && signIn && (await trackingConsent)) {
      await nostoDataSource.attachCustomer(customer).catch(reportError)
    }
    await startSession()
  }
  const loadMembership = async (member: CustomerRecord) => {
    // It only earns points. The profile comes without it, too.
    const token = signIn?.token ?? (await shopifyDataSource.getCustomerToken().catch(noop))
    if (signIn?.isNew) await joinProgram(member).catch(reportError)
    if (signIn) await partnerDataSource.applyMobileLogin(member.customerId, signIn.token)
    await loadLoyaltyProfile(dispatch, member.customerId, token)
  }
  const loadCart = async () => {
    await fetchCart(dispatch, customer?.customerId)
    await startSession()
  }
  const loadFavorites = ({ customerId }: CustomerRecord) =>
    Promise.all([
      fetchFavoriteProducts(dispatch, customerId),
      fetchFavoriteBrands(dispatch, customerId),
      fetchSaveForLater(dispatch, customerId),
    ])

  const loads = [
    loadRecommendations(),
    // Only the loyalty profile says whether the quiz is open to the member.
    (customer ? loadMembership(customer) : Promise.resolve()).finally(() => {
      loadStylePreferences(dispatch).catch(reportError)
    }),
    loadEmailPreferences(dispatch, customer),
    loadCart(),
    customer && loadFavorites(customer),
    introduce(),
    signIn?.isNew && branch.register(),
    signIn && branch.login(),
    signIn && deleteStorageItem(ContainerKeys.AlertDealsEmail),
  ]
  reportAllSettledErrors('loadUserData', await Promise.allSettled(loads))
}

/** How long a sign-in waits for what surrounds the account (ms) */
const kPatience = 3000

/**
 * Brings the app in line with whoever is using it after a sign-in, of which the session token tells, or
 * whenever that may have changed. What is late by then comes by itself.
 */
export async function loadUserData(
  dispatch: Dispatch,
  trackingConsent: boolean,
  sessionToken?: { token: string },
  isNew = false,
): Promise<CustomerRecord | undefined> {
  const customer = await fetchAccount(dispatch)
  const signIn = customer && sessionToken && { token: sessionToken.token, isNew }
  await atMost(loadShopperData(dispatch, trackingConsent, customer, signIn), kPatience)
  return customer
}

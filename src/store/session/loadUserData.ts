import { branch } from '@/analytics'
import { NostoTypes, nostoDataSource } from '@/services/nosto'
import { partnerDataSource } from '@/services/partner'
import { shopifyDataSource } from '@/services/shopify'
import { type CustomerRecord, ErrorType, KvoError } from '@/types'
import { ContainerKeys, deleteStorageItem } from '@/utils/containers'
import { reportAllSettledErrors, reportError } from '@/utils/errors'
import type { Dispatch } from '@/utils/results'
import { fetchAccount } from '../account/fetchAccount'
import { fetchCart } from '../cart/cartActionFunctions'
import { fetchFavoriteBrands, fetchFavoriteProducts, fetchSaveForLater } from '../favorites'
import { fetchLoyaltyProfile, fetchLoyaltyUserData } from '../loyalty/loyaltyActionFunctions'
import { selectQuizActivity } from '../loyalty/selectors'
import {
  fetchStylePreferences,
  syncLocalStylePreferences,
} from '../personalization/personalizationActionFunctions'
import { selectCustomerId } from '../selectors'
import { appStore } from '../store'
import { clearIdentities, setIdentities } from './identities'

const reportFailures = async (work: unknown[]) =>
  reportAllSettledErrors('loadUserData', await Promise.allSettled(work))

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

/** Loads what belongs to a shopper, side by side. Nothing here fails as a whole. */
export async function loadShopperData(
  dispatch: Dispatch,
  trackingConsent: boolean,
  customer: CustomerRecord | undefined,
) {
  const startSession = async () => {
    const { type } = await nostoDataSource.fetchSession(trackingConsent ? customer : undefined)
    // Who no longer agrees to be known goes on as a stranger.
    const isNamed = type === NostoTypes.LookupParams.ByRef
    if (isNamed && !trackingConsent) await nostoDataSource.fetchSession(undefined, undefined, true)
  }
  const loadLoyalty = async () => {
    const token = await shopifyDataSource.getCustomerToken()
    try {
      await fetchLoyaltyUserData(dispatch, customer, token)
    } catch (error) {
      // Many have no marketing profile. A report of the whole batch would hide that this is no failure.
      if (!(error instanceof KvoError) || error.type !== ErrorType.IGNORED) throw error
    }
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

  await reportFailures([
    startSession(),
    // Only the loyalty profile says whether the quiz is open to the member.
    loadLoyalty().finally(() => {
      loadStylePreferences(dispatch).catch(reportError)
    }),
    loadCart(),
    customer && loadFavorites(customer),
    // A guest was never named, and a reset would make the services take each start for another guest.
    customer && (trackingConsent ? setIdentities(customer) : clearIdentities()),
  ])
}

/**
 * Brings the app in line with whoever is using it after a sign-in, of which the session token tells, or
 * whenever that may have changed.
 */
export async function loadUserData(
  dispatch: Dispatch,
  trackingConsent: boolean,
  sessionToken?: { token: string },
  isNew = false,
): Promise<CustomerRecord | undefined> {
  const customer = await fetchAccount(dispatch)

  if (customer && isNew) await reportFailures([partnerDataSource.register(customer), branch.register()])
  if (customer && sessionToken) {
    await reportFailures([
      partnerDataSource.applyMobileLogin(customer.customerId, sessionToken.token),
      trackingConsent && nostoDataSource.attachCustomer(customer),
      branch.login(),
      deleteStorageItem(ContainerKeys.AlertDealsEmail),
    ])
  }

  await loadShopperData(dispatch, trackingConsent, customer)
  return customer
}

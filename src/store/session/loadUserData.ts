import { branch } from '@/analytics'
import { partnerDataSource } from '@/services/partner'
import { shopifyDataSource } from '@/services/shopify'
import type { CustomerRecord } from '@/types'
import { atMost, noop } from '@/utils/async'
import { ContainerKeys, deleteStorageItem } from '@/utils/containers'
import { reportAllSettledErrors, reportError } from '@/utils/errors'
import { whilePresent } from '@/utils/presence'
import type { Dispatch } from '@/utils/results'
import { fetchAccount } from '../account/fetchAccount'
import { fetchCart } from '../cart/cartActionFunctions'
import { fetchFavoriteBrands, fetchFavoriteProducts, fetchSaveForLater } from '../favorites'
import { joinProgram, loadEmailPreferences, loadLoyaltyProfile } from '../loyalty/loyaltyActionFunctions'
import { fetchStylePreferences } from '../personalization/personalizationActionFunctions'
import { personalizationActions } from '../personalization/personalizationSlice'
import { updateIdentities, updateVisitor } from './identities'

/** A sign-in that has just happened */
type SignIn = { token: string; isNew: boolean }

/**
 * Loads what belongs to a shopper, side by side, for as long as they are there. Nothing here fails as a whole. Only what
 * would tell others of the shopper waits for the consent.
 */
export async function loadShopperData(
  dispatch: Dispatch,
  trackingConsent: boolean | Promise<boolean>,
  customer: CustomerRecord | undefined,
  signIn?: SignIn,
) {
  const goOn = whilePresent()
  const startSession = async () => {
    await trackingConsent
    await updateVisitor()
  }
  const introduce = async () => {
    await trackingConsent
    await updateIdentities()
  }
  const loadMembership = async (member: CustomerRecord) => {
    // It only earns points. The profile comes without it, too.
    const token = signIn?.token ?? (await shopifyDataSource.getCustomerToken().catch(noop))
    if (signIn?.isNew) await goOn(() => joinProgram(member)).catch(reportError)
    if (signIn) await goOn(() => partnerDataSource.applyMobileLogin(member.customerId, signIn.token))
    await goOn(() => loadLoyaltyProfile(dispatch, member.customerId, token))
  }
  // A service that is slow to answer must not hold all connections to it: nobody waits for these.
  const loadPreferences = async (membership?: Promise<void>) => {
    await membership?.catch(noop)
    await goOn(() => loadEmailPreferences(dispatch, customer))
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

  // A guest's must not pass for those of the account while these are on their way.
  if (signIn) dispatch({ type: personalizationActions.forgetStylePreferences })
  const membership = customer && loadMembership(customer)
  const loads = [
    startSession(),
    membership,
    fetchStylePreferences(dispatch, customer?.customerId),
    loadPreferences(membership),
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
  const goOn = whilePresent()
  const customer = await fetchAccount(dispatch)
  return goOn(async () => {
    const signIn = customer && sessionToken && { token: sessionToken.token, isNew }
    await atMost(loadShopperData(dispatch, trackingConsent, customer, signIn), kPatience)
    return customer
  })
}

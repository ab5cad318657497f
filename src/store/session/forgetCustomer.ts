import { cookies } from '@/platform/cookies'
import { nostoDataSource } from '@/services/nosto'
import { shopifyDataSource } from '@/services/shopify'
import { ContainerKeys, deleteStorageItem, queueStorageChange } from '@/utils/containers'
import { reportAllSettledErrors, reportError } from '@/utils/errors'
import type { Dispatch } from '@/utils/results'
import { releaseCart } from '../cart/cartActionFunctions'
import { StoreFlag, setStoreFlag } from '../flags/flagsSlice'
import { logoutLoyalty } from '../loyalty/loyaltyActionFunctions'
import { fetchStylePreferences } from '../personalization/personalizationActionFunctions'
import { loadRecentlyViewed } from '../recentlyViewed/recentlyViewedSlice'
import { clearIdentities } from './identities'

/** Lets go of all that belonged to the customer who was here. The lines of the cart stay. */
export async function forgetCustomer(dispatch: Dispatch) {
  setStoreFlag(dispatch, StoreFlag.UPDATED_PASSWORD, false)
  const resets = [
    logoutLoyalty(dispatch),
    releaseCart(dispatch),
    fetchStylePreferences(dispatch),
    nostoDataSource.fetchSession(undefined, undefined, true),
    clearIdentities(),
    // The next shopper's checkout, and the next ambassador's payouts, must not know this one.
    cookies.clear(),
  ]
  reportAllSettledErrors('logout', await Promise.allSettled(resets))
}

const kTraces = [
  ContainerKeys.SearchHistory,
  ContainerKeys.RecentlyViewed,
  ContainerKeys.UnsentQuizResults,
  ContainerKeys.MemberQuizResult,
]

/** What the device remembers of its shopper beyond a sign-out. */
export async function eraseTraces(dispatch: Dispatch) {
  const erasures = [
    shopifyDataSource.persistentStorage.deleteEmail(),
    ...kTraces.map((key) => queueStorageChange(key, () => deleteStorageItem(key))),
  ]
  reportAllSettledErrors('eraseTraces', await Promise.allSettled(erasures))
  await loadRecentlyViewed(dispatch).catch(reportError)
}

import { isTrackingAllowed } from '@/analytics'
import { createSingleRun } from '@/utils/async'
import { reportError } from '@/utils/errors'
import { keepFresh } from '@/utils/results'
import { accountReading } from '../account/fetchAccount'
import { refreshCart } from '../cart/cartActionFunctions'
import { selectIsAccountLoading, selectIsCustomerUnknown } from '../selectors'
import { appStore } from '../store'
import { loadUserData } from './loadUserData'

/** Asks again who is shopping, and for all that is theirs: after a start that failed at it, nobody knows. */
export const reloadSession = () => loadUserData(appStore.dispatch, isTrackingAllowed()).catch(reportError)

/** As `reloadSession`, for all who do it by themselves, perhaps at once. */
export const recoverSession = async () =>
  selectIsAccountLoading(appStore.getState()) ? undefined : reloadSession()

const runAlone = createSingleRun()

async function renewSession() {
  if (selectIsCustomerUnknown(appStore.getState())) {
    await recoverSession()
    return
  }
  // The cart may have changed in another tab of the browser.
  await Promise.all([accountReading.renew(), refreshCart(appStore.dispatch).catch(reportError)])
}

/** Has the shopper found after a start that could not, and their account and cart looked at again. */
export const keepSessionFresh = () =>
  // Who comes back often must not wait behind a row of readings.
  keepFresh({ renew: async () => runAlone(renewSession) })

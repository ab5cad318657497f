import { useTrackingConsent } from '@/analytics'
import { createSingleRun } from '@/utils/async'
import { reportAllSettledErrors, reportError } from '@/utils/errors'
import type { APIResult } from '@/utils/results'
import { refreshCart } from '../cart/cartActionFunctions'
import { fetchLoyaltyTiers } from '../config/configSlice'
import { selectFavoriteBrands, selectFavoriteProducts, selectSaveForLater } from '../favorites'
import { fetchLoyaltyCampaigns } from '../loyalty/loyaltyActionFunctions'
import { selectLoyaltyCampaigns, selectLoyaltyTiersResult } from '../loyalty/selectors'
import type { RootState } from '../rootReducer'
import { selectIsCustomerUnknown, selectIsLoggedIn } from '../selectors'
import { useAppStore } from '../store'
import { loadUserData } from './loadUserData'

/** Asks again who is shopping, and for all that is theirs: after a start that failed at it, nobody knows. */
export function useReloadSession() {
  const { dispatch } = useAppStore()
  const trackingConsent = useTrackingConsent()
  return () => loadUserData(dispatch, Boolean(trackingConsent)).catch(reportError)
}

const isMissing = ({ value, error }: APIResult<unknown>) => value === undefined && error !== undefined

function selectIsSessionIncomplete(state: RootState) {
  const ofMember = selectIsLoggedIn(state)
    ? [
        state.loyalty.profile,
        selectFavoriteProducts(state),
        selectFavoriteBrands(state),
        selectSaveForLater(state),
      ]
    : []
  return selectIsCustomerUnknown(state) || [state.cart.data, ...ofMember].some(isMissing)
}

const runAlone = createSingleRun()

/** Loads what the start could not, and looks at the cart again, which another tab of the browser may have changed. */
export function useSessionRecovery() {
  const { dispatch, getState } = useAppStore()
  const reloadSession = useReloadSession()
  return () =>
    runAlone(async () => {
      const state = getState()
      const outcomes = await Promise.allSettled([
        selectIsSessionIncomplete(state) ? reloadSession() : refreshCart(dispatch),
        isMissing(selectLoyaltyTiersResult(state)) && fetchLoyaltyTiers(dispatch),
        isMissing(selectLoyaltyCampaigns(state)) && fetchLoyaltyCampaigns(dispatch),
      ])
      reportAllSettledErrors('recovery', outcomes)
    })
}

import { updateLoyaltyProfile } from '@/store/loyalty'
import { selectCustomerId } from '@/store/selectors'
import { useAppDispatch, useAppSelector } from '@/store/store'
import { reportError } from '@/utils/errors'
import { useAPIResultState } from '@/utils/results'

/** Leaving the rewards program and joining it again. */
export function useMembership() {
  const dispatch = useAppDispatch()
  const customerId = useAppSelector(selectCustomerId)
  const [{ loading, error }, run] = useAPIResultState<unknown>()

  const setOptedOut = async (hasOptedOut: boolean) => {
    if (customerId) await run(updateLoyaltyProfile(dispatch, customerId, { hasOptedOut })).catch(reportError)
  }
  return {
    optOut: () => setOptedOut(true),
    joinAgain: () => setOptedOut(false),
    isBusy: loading,
    hasFailed: error !== undefined,
  }
}

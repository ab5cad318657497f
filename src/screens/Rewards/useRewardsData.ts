import { fetchLoyaltyTiers } from '@/store/config/configSlice'
import {
  fetchLoyaltyProfile,
  selectLoyaltyProfile,
  selectLoyaltyProfileError,
  selectLoyaltyTiersResult,
} from '@/store/loyalty'
import { selectCustomerId } from '@/store/selectors'
import { useAppDispatch, useAppSelector } from '@/store/store'
import { reportAllSettledErrors } from '@/utils/errors'

/** The member's profile, once all is there that it is drawn with. The session loads it, and the launch the tiers. */
export function useRewardsData() {
  const dispatch = useAppDispatch()
  const customerId = useAppSelector(selectCustomerId)
  const profile = useAppSelector(selectLoyaltyProfile)
  const profileError = useAppSelector(selectLoyaltyProfileError)
  const tiers = useAppSelector(selectLoyaltyTiersResult)
  const lacksTiers = !tiers.value && !profile?.hasOptedOut
  return {
    profile: lacksTiers ? undefined : profile,
    // Right after a sign-in the profile is neither there nor asked for yet: that counts as loading.
    hasFailed: Boolean((!profile && profileError) || (lacksTiers && tiers.error)),
    async reload() {
      const loads = [customerId && fetchLoyaltyProfile(dispatch, customerId), fetchLoyaltyTiers(dispatch)]
      reportAllSettledErrors('useRewardsData', await Promise.allSettled(loads))
    },
  }
}

import { RewardsJoinBanner } from '@/features/rewards'
import { selectIsGuest } from '@/store/selectors'
import { useAppSelector } from '@/store/store'

export function HomeRewardsBanner() {
  return useAppSelector(selectIsGuest) ? <RewardsJoinBanner /> : null
}

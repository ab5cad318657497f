import { RewardsJoinBanner } from '@/features/rewards'
import { selectIsLoggedIn } from '@/store/selectors'
import { useAppSelector } from '@/store/store'

export function HomeRewardsBanner() {
  return useAppSelector(selectIsLoggedIn) ? null : <RewardsJoinBanner />
}

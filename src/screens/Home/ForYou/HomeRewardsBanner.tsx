import { RewardsJoinBanner } from '@/features/rewards/RewardsJoinBanner'
import { selectIsGuest } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import { $homeScreen } from '../styles'

export function HomeRewardsBanner() {
  return useAppSelector(selectIsGuest) ? <RewardsJoinBanner style={$homeScreen.section} /> : null
}

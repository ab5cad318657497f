import { MemberNotice } from '@/features/rewards'
import { RewardReminderScreen, useHighestRewardNotDismissed } from '@/store/loyalty'
import { $accountDetails } from './styles'

/** Whoever has dismissed the reward here gets no other notice in its place. */
export function AccountNotifications() {
  const [reward, dismissReward, dismissedRewards] = useHighestRewardNotDismissed(RewardReminderScreen.Account)
  if (reward && dismissedRewards[reward.id]) return null
  return <MemberNotice reward={reward} onDismissReward={dismissReward} style={$accountDetails.notice} />
}

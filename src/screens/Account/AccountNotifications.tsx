import { ExpiryReminder, RewardReminder } from '@/features/rewards'
import { RewardReminderScreen, useHighestRewardNotDismissed, usePointsExpiring } from '@/store/loyalty'
import { $accountDetails } from './styles'

/** One notice at most: of a reward, else of points that expire soon. */
export function AccountNotifications() {
  const [reward, dismissReward, dismissedRewards] = useHighestRewardNotDismissed(RewardReminderScreen.Account)
  const [expiresSoon, points, , dismissExpiry, isExpiryDismissed] = usePointsExpiring()

  if (reward) {
    if (dismissedRewards[reward.id]) return null
    return <RewardReminder reward={reward} onClose={dismissReward} style={$accountDetails.notice} />
  }
  if (!expiresSoon || isExpiryDismissed) return null
  return <ExpiryReminder points={points} onClose={dismissExpiry} style={$accountDetails.notice} />
}

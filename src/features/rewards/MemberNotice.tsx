/*
 * Chooses between two notices that share the RewardNotice frame. A given reward wins and is told
 * by CurrentRewardMsg; without one, points about to expire are told in plain text. Closing the
 * reward goes to the caller, closing the expiry notice to the function that usePointsExpiring
 * returns.
 */
import type { StyleProp, ViewStyle } from 'react-native'
import { Text } from '@/components/Text'
import { translate } from '@/i18n'
import {
  selectLoyaltyProfile,
  selectUserLoyaltyTier,
  useLoyaltyAccent,
  usePointsExpiring,
} from '@/store/loyalty'
import { useAppSelector } from '@/store/store'
import type { LoyaltyReward } from '@/types'
import { CurrentRewardMsg } from './CurrentRewardMsg'
import { RewardNotice } from './RewardNotice'
import { $rewardNotice } from './styles'

type Props = {
  /** What this place recalls */
  reward?: LoyaltyReward
  onDismissReward?: () => unknown
  /** A second sentence below points that expire */
  advice?: string
  style?: StyleProp<ViewStyle>
}

/** One notice at most: of a reward that can be used now, else of points that expire soon. */
export function MemberNotice({ reward, onDismissReward, advice = '', style }: Props) {
  const tier = useAppSelector(selectUserLoyaltyTier)
  const $accent = useLoyaltyAccent(useAppSelector(selectLoyaltyProfile)?.loyaltyTierId)
  // All hooks run before the first return, so their order holds when the reward comes or goes.
  const [expiresSoon, points, expirationDate, dismissExpiry, isExpiryDismissed] = usePointsExpiring()

  // Dismissing the expiry notice has no effect here: a reward that costs points still names the
  // date while points expire soon.
  if (reward) {
    return (
      <RewardNotice icon={tier?.giftboxIcon?.image} onClose={onDismissReward} style={style}>
        <CurrentRewardMsg
          reward={reward}
          expirationDate={expiresSoon ? expirationDate : undefined}
          style={$rewardNotice.message}
        />
      </RewardNotice>
    )
  }
  if (!expiresSoon || isExpiryDismissed) return null
  const text = [
    translate('rewardsStatus.your'),
    translate('rewardsStatus.pointCount', { count: points }),
    `${translate('rewardsStatus.pointsExpireSoon')}!`,
    advice,
  ].join(' ')
  return (
    <RewardNotice icon={tier?.icon?.image} iconMatchFontSize onClose={dismissExpiry} style={style}>
      <Text type="bodySm" text={text} style={[$rewardNotice.message, $accent]} />
    </RewardNotice>
  )
}

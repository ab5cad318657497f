/*
 * Offers two notices in the RewardNotice frame, one for a usable reward and one for points about
 * to expire. Each draws itself whenever it is rendered: whether it is due, and what closing it
 * does, is up to the caller.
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

/**
 * Both reminders spread these into RewardNotice, so one without onClose has no close icon.
 */
type NoticeProps = { onClose?: () => unknown; style?: StyleProp<ViewStyle> }

/** Reminds of a reward that can be used now. */
export function RewardReminder({ reward, ...notice }: NoticeProps & { reward: LoyaltyReward }) {
  const tier = useAppSelector(selectUserLoyaltyTier)
  // The points in second place are skipped. The date is passed on only while points expire soon,
  // since CurrentRewardMsg takes any date as a reason to name it for a reward that costs points.
  const [expiresSoon, , expirationDate] = usePointsExpiring()
  return (
    <RewardNotice icon={tier?.giftboxIcon?.image} {...notice}>
      <CurrentRewardMsg
        reward={reward}
        expirationDate={expiresSoon ? expirationDate : undefined}
        style={$rewardNotice.message}
      />
    </RewardNotice>
  )
}

/** Reminds of points that expire soon; `advice` is a second sentence. */
export function ExpiryReminder({
  points,
  advice = '',
  ...notice
}: NoticeProps & { points: number; advice?: string }) {
  const tier = useAppSelector(selectUserLoyaltyTier)
  const $accent = useLoyaltyAccent(useAppSelector(selectLoyaltyProfile)?.loyaltyTierId)
  const text = [
    translate('rewardsStatus.your'),
    translate('rewardsStatus.pointCount', { count: points }),
    `${translate('rewardsStatus.pointsExpireSoon')}!`,
    advice,
  ].join(' ')
  return (
    <RewardNotice icon={tier?.icon?.image} iconMatchFontSize {...notice}>
      <Text type="bodySm" text={text} style={[$rewardNotice.message, $accent]} />
    </RewardNotice>
  )
}

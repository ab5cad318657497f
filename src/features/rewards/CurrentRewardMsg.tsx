/*
 * Tells of a usable reward in two sentences: usage picks the one on how to redeem it, and
 * RewardLine puts that behind the offer itself.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { translate } from '@/i18n'
import type { LoyaltyReward } from '@/types'
import { RewardLine } from './RewardLine'

type Props = {
  reward: LoyaltyReward
  /** Given only when points expire soon. */
  expirationDate?: string
  style?: StyleProp<ViewStyle>
}

/** How the reward is used. Points that expire matter only to a reward that costs some. */
function usage({ redeemPoints, numericRewardValue, bounds }: LoyaltyReward, expiryDate?: string) {
  const minSubTotal = bounds?.subtotal?.greaterThanOrEqualTo
  if (redeemPoints === 0) {
    return minSubTotal === undefined
      ? translate('rewardsStatus.availableReward.subtext.default')
      : translate('rewardsStatus.availableReward.subtext.bounds', { minSubTotal })
  }
  // Goes before the points, so a reward of 500 points with a date is told by that date, whatever
  // its minimum is.
  if (expiryDate) return translate('rewardsStatus.availableReward.subtext.expiring', { expiryDate })
  // The price in points is named when value and minimum agree, as with 10 and 10; a value of 10
  // with a minimum of 50 gets the default sentence.
  return numericRewardValue === minSubTotal
    ? translate('rewardsStatus.availableReward.subtext.redeemPoints', { redeemPoints })
    : translate('rewardsStatus.availableReward.subtext.default')
}

export const CurrentRewardMsg = ({ reward, expirationDate, style }: Props) => (
  <View style={style}>
    <RewardLine reward={reward} sign="." usage={usage(reward, expirationDate)} />
  </View>
)

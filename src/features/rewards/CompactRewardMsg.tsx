/*
 * Draws a touchable row of gift box, reward sentence and chevron. The gift box belongs to the
 * member's tier in the store, so the row goes without a picture while no tier is known. RewardLine
 * builds the sentence.
 */
import { Image, type StyleProp, type ViewStyle } from 'react-native'
import { Icon } from '@/components/Icon'
import { Touchable } from '@/components/Touchable'
import { useAppSize } from '@/platform/appSize'
import { selectUserLoyaltyTier } from '@/store/loyalty'
import { useAppSelector } from '@/store/store'
import type { LoyaltyReward } from '@/types'
import { RewardLine } from './RewardLine'
import { kTextIconSize } from './RewardNotice'
import { $rewardNotice } from './styles'

type Props = {
  reward: Pick<LoyaltyReward, 'name' | 'rewardValue'>
  onPress?: () => void
  style?: StyleProp<ViewStyle>
}

/** One line that leads to the reward. */
export function CompactRewardMsg({ reward, onPress, style }: Props) {
  const giftbox = useAppSelector(selectUserLoyaltyTier)?.giftboxIcon
  // The picture grows with the font scale to keep step with the text: at 1.5 each side is 14 * 1.5
  // = 21.
  const side = kTextIconSize * useAppSize().fontScale
  return (
    <Touchable onPress={() => onPress?.()} style={[$rewardNotice.compact, style]}>
      {giftbox && <Image source={giftbox.image} resizeMode="contain" style={{ width: side, height: side }} />}
      <RewardLine reward={reward} sign="!" style={$rewardNotice.compactText} />
      <Icon icon="chevronRight12Px" />
    </Touchable>
  )
}

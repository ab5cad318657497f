import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { selectLoyaltyTier } from '@/store/loyalty'
import { useAppSelector } from '@/store/store'
import { colors, rewardsAssets } from '@/theme'

/** The art in the upper right corner of its parent. `style` places the frame, which has the color of the tier. */
export function Creative({ tier, style }: { tier?: string; style?: StyleProp<ViewStyle> }) {
  const borderColor = useAppSelector(selectLoyaltyTier(tier))?.accent ?? colors.loyaltyAccentMemberTier
  return (
    <>
      <Image source={rewardsAssets.creative} style={$rewardsCreative.art} />
      <View style={[$rewardsCreative.frame, style]}>
        <View style={[$rewardsCreative.outline, { borderColor }]} />
      </View>
    </>
  )
}

const kSide = 168

const $rewardsCreative = StyleSheet.create({
  art: { position: 'absolute', top: 0, right: 0, height: kSide },
  frame: { position: 'absolute', width: kSide, height: kSide },
  outline: {
    top: -17,
    left: -23,
    width: kSide,
    height: kSide,
    borderWidth: 2,
    transform: [{ rotate: '-45deg' }],
  },
})

import { Image, StyleSheet, View } from 'react-native'
import { InlineLink, Text } from '@/components'
import { useUnlockPromotions } from '@/navigation'
import { colors, rewardsAssets, spacing } from '@/theme'
import { useFontScaledImageSize } from '@/utils/imageSize'

type Props = { text: string; signInForMore: boolean }

/** The promotion that holds for this shopper, and for guests the way to a better one. */
export function PromotionBlock({ text, signInForMore }: Props) {
  if (!text && !signInForMore) return null
  return (
    <View style={$promotionBlock.container}>
      {!!text && <Text type="bodyMedium" accent text={text} />}
      {signInForMore && <SignInLine />}
    </View>
  )
}

function SignInLine() {
  const unlockPromotions = useUnlockPromotions()
  const lockSize = useFontScaledImageSize(rewardsAssets.memberLock)
  return (
    <View style={$promotionBlock.signIn}>
      <Image source={rewardsAssets.memberLock} style={lockSize} />
      <Text type="bodyMedium" accent style={$promotionBlock.text}>
        <InlineLink
          tx="common.signIn"
          type="bodyMedium"
          onPress={unlockPromotions}
          style={$promotionBlock.link}
        />
        <Text type="bodyMedium" accent tx="pdp.promoSignInForExtraSavings" />
      </Text>
    </View>
  )
}

const $promotionBlock = StyleSheet.create({
  container: { marginTop: spacing.extraSmall },
  signIn: { flexDirection: 'row', alignItems: 'center', gap: spacing.extraSmall },
  text: { flexShrink: 1 },
  link: { color: colors.textAccent },
})

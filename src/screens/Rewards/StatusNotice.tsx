import { Image, StyleSheet, View } from 'react-native'
import { Text } from '@/components'
import { translate } from '@/i18n'
import { colors, spacing } from '@/theme'
import type { LoyaltyReward, LoyaltyTierInfo } from '@/types'

/** Announces the free reward that came with a tier, if there is one. */
export function StatusNotice({ tier, rewards }: { tier: LoyaltyTierInfo; rewards?: LoyaltyReward[] }) {
  const { eligibleTiersList, rewardValue, bounds } =
    rewards?.find(({ redeemPoints }) => redeemPoints === 0) ?? {}
  if (!eligibleTiersList?.length || !rewardValue) return null
  const greaterThanOrEqualTo = bounds?.subtotal?.greaterThanOrEqualTo
  return (
    <View style={$statusNotice.container}>
      {tier.giftboxIcon && (
        <View style={$statusNotice.diamond}>
          <Image source={tier.giftboxIcon.image} style={$statusNotice.icon} />
        </View>
      )}
      <Text center>
        {translate('rewardsStatus.pointStatusNotice.pt1', { loyaltyTier: tier.name })}
        <Text
          type="bodySemiBold"
          tx="rewardsStatus.pointStatusNotice.pt2SemiBold"
          txOptions={{ rewardValue }}
        />
        {greaterThanOrEqualTo === undefined
          ? `! ${translate('rewardsStatus.availableReward.subtext.default')}`
          : translate('rewardsStatus.pointStatusNotice.pt3', { greaterThanOrEqualTo })}
      </Text>
    </View>
  )
}

const $statusNotice = StyleSheet.create({
  container: {
    alignItems: 'center',
    gap: spacing.large,
    paddingHorizontal: spacing.large,
    paddingVertical: spacing.extraLarge,
    borderBottomWidth: 1,
    borderColor: colors.separatorPrimary,
  },
  diamond: {
    width: 56,
    height: 56,
    marginTop: spacing.extraSmall,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.systemBackgroundSecondary,
    transform: [{ rotate: '45deg' }],
  },
  icon: { transform: [{ rotate: '-45deg' }] },
})

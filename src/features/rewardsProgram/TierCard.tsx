import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { renderInOrder } from '@/components/renderInOrder'
import { Text } from '@/components/Text'
import { translate } from '@/i18n'
import { useAppSize } from '@/platform/appSize'
import { selectLoyaltyTier } from '@/store/loyalty'
import { useAppSelector } from '@/store/store'
import { colors } from '@/theme/colors'
import { rewardsAssets } from '@/theme/generated/pictures'
import { spacing } from '@/theme/layout'
import type { Picture } from '@/theme/registries'
import { LoyaltyTier, type LoyaltyTierInfo } from '@/types'
import { TierLogo } from './TierLogo'

type Props = {
  tier: LoyaltyTier
  /** The member's own tier */
  isAccountTier?: boolean
  /** For those who only want to know about the tiers: no label, no padlock, no dimming. */
  isFixedContainer?: boolean
  showLock?: boolean
  containerStyle?: StyleProp<ViewStyle>
}

export function TierCard({ tier, isAccountTier, isFixedContainer, showLock, containerStyle }: Props) {
  const info = useAppSelector(selectLoyaltyTier(tier))
  if (!info) return null
  const accent = info.accent ?? colors.loyaltyAccentMemberTier
  const isDimmed = !isAccountTier && !isFixedContainer
  return (
    <View style={[$tierCard.container, isAccountTier && { borderColor: accent }, containerStyle]}>
      <View aria-disabled={isDimmed} style={[$tierCard.content, isDimmed && $tierCard.dimmed]}>
        <View style={[$tierCard.header, !isFixedContainer && $tierCard.besideLabel]}>
          <TierLogo tier={info} />
          <Text type="bodySm" secondary text={pointRange(info)} />
        </View>
        {renderInOrder(info.perks, (perk) => (
          <TierAttribute textDescription={perk} accent={accent} />
        ))}
      </View>
      {!isFixedContainer && <ActiveTierLabel {...{ tier, isAccountTier, showLock, accent }} />}
    </View>
  )
}

const pointRange = ({ range: [min, max] }: LoyaltyTierInfo) =>
  max
    ? `${min ?? 0} - ${max}${translate('rewardsInformation.incentiveTiers.pointRange')}`
    : `${min ?? 0}${translate('rewardsInformation.incentiveTiers.pointRangeUpperRange')}`

const kPadlocks: Partial<Record<LoyaltyTier, Picture>> = {
  [LoyaltyTier.SELECT]: rewardsAssets.selectLock,
  [LoyaltyTier.ELITE]: rewardsAssets.eliteLock,
}

function ActiveTierLabel({ tier, isAccountTier, showLock, accent }: Props & { accent: string }) {
  if (isAccountTier) {
    return (
      <View style={[$tierCard.label, { backgroundColor: accent }]}>
        <Text
          type="bodySmMedium"
          tx="rewardsInformation.incentiveTiers.activeLabel"
          style={$tierCard.labelText}
        />
      </View>
    )
  }
  const padlock = showLock ? kPadlocks[tier] : undefined
  return padlock && <Image source={padlock} style={$tierCard.padlock} />
}

const kPerkLine = 18.75
const kDiamond = 5.66

function TierAttribute({ textDescription, accent }: { textDescription: string; accent: string }) {
  const marginTop = (kPerkLine * useAppSize().fontScale - kDiamond) / 2
  return (
    <View style={$tierCard.perk}>
      <View style={[$tierCard.diamond, { backgroundColor: accent, marginTop }]} />
      <Text preferred text={textDescription} style={$tierCard.perkText} />
    </View>
  )
}

const $tierCard = StyleSheet.create({
  container: {
    marginHorizontal: spacing.medium,
    marginBottom: spacing.medium,
    borderRadius: 4,
    borderWidth: 1,
    borderColor: colors.systemBackgroundSecondary,
    backgroundColor: colors.systemBackgroundSecondary,
  },
  content: { gap: spacing.small, paddingHorizontal: spacing.medium, paddingVertical: 20 },
  dimmed: { opacity: 0.4 },
  header: { gap: spacing.tiny, marginBottom: spacing.tiny },
  besideLabel: { marginRight: 44 },
  label: {
    position: 'absolute',
    top: spacing.medium,
    right: 0,
    paddingHorizontal: 10,
    paddingVertical: spacing.micro,
    borderTopLeftRadius: 2,
    borderBottomLeftRadius: 2,
  },
  labelText: { color: colors.textNotification },
  padlock: { position: 'absolute', top: spacing.medium, right: spacing.medium, width: 18, height: 25 },
  perk: { flexDirection: 'row', gap: spacing.small, paddingLeft: spacing.micro },
  diamond: { width: kDiamond, height: kDiamond, transform: [{ rotate: '45deg' }] },
  perkText: { flex: 1, lineHeight: kPerkLine },
})

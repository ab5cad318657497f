/*
 * Shows a touchable row on the member's standing in the rewards program, in a full and a compact
 * form. A ghost takes its place while the profile loads. After that the row asks those who have
 * opted out to join again, tells the points if they are known, and otherwise shows just a logo or
 * badge with the chevron. Profile, loading state and tier come from the store.
 */
import { Image, StyleSheet, View } from 'react-native'
import { Ghost, GhostChild } from '@/components/Ghost'
import { Icon } from '@/components/Icon'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { translate } from '@/i18n'
import { useAppSize } from '@/platform/appSize'
import { selectLoyaltyProfile, selectLoyaltyProfileLoading, selectUserLoyaltyTier } from '@/store/loyalty'
import { useAppSelector } from '@/store/store'
import { rewardsAssets } from '@/theme/generated/pictures'
import { spacing } from '@/theme/layout'
import { iconBasisMap } from '@/theme/tierArt'
import { kTextIconSize } from './RewardNotice'

type Props = {
  onPress: () => unknown
  /** One small line in the tier's color, with its badge instead of its logo. */
  compact?: boolean
}

/** The member's tier and points, below a greeting. */
export function RewardStatusCTA({ onPress, compact }: Props) {
  const profile = useAppSelector(selectLoyaltyProfile)
  const isLoading = useAppSelector(selectLoyaltyProfileLoading)
  const tier = useAppSelector(selectUserLoyaltyTier)
  const { fontScale } = useAppSize()
  // Stands below all hooks, so that their order is the same during and after loading.
  if (isLoading) return compact ? <CompactGhost /> : <RewardsStatusGhost />

  const { availablePoints, hasOptedOut } = profile ?? {}
  // The loose comparison rules out null and undefined but lets 0 through, so a member with no
  // points still reads a count.
  const hasPoints = !hasOptedOut && availablePoints != null
  // False when the profile is missing or came without points. The row then has no words of its
  // own, which is why the touchable gets a label.
  const hasText = hasOptedOut || hasPoints
  const type = compact ? 'bodySm' : 'body'
  // Also the height of the compact badge, whose width follows in proportion: an entry of 36 in
  // iconBasisMap would give 14 * 36 / 24 = 21 at a font scale of 1. A tier without an entry counts
  // as 24 and comes out square.
  const side = kTextIconSize * fontScale
  // Without a profile, nobody knows the member's tier.
  const ownTier = profile && tier
  const $color = compact && ownTier?.accent ? { color: ownTier.accent } : undefined
  // The tier's own logo is for members in the program; the general one serves those who have opted
  // out and those whose tier or logo is unknown.
  const logo = (
    <Image
      source={(!hasOptedOut && ownTier?.logo?.image) || rewardsAssets.titleLogoRow}
      resizeMode="contain"
      style={$rewardStatus.logo}
    />
  )
  return (
    <Touchable
      accessibilityLabel={hasText ? undefined : translate('screenTitles.rewards')}
      hitSlop="auto"
      onPress={() => onPress()}
      style={compact ? $rewardStatus.compact : $rewardStatus.full}
    >
      {!compact && hasText && logo}
      <View style={$rewardStatus.line}>
        {/* Never a chevron alone */}
        {!hasText && !(compact && ownTier?.icon) && logo}
        {compact && ownTier?.icon && (
          <Image
            source={ownTier.icon.image}
            resizeMode="contain"
            style={{
              height: side,
              width: (side * (iconBasisMap[ownTier.id] ?? kBadgeHeight)) / kBadgeHeight,
            }}
          />
        )}
        {hasOptedOut && <Text type={type} tx="rewardsOptOut.joinAgain" style={$color} />}
        {hasPoints && (
          <Text type={type} style={$color}>
            {`${translate('rewardsStatus.youHave')} `}
            <Text
              type={compact ? 'bodySmSemiBold' : 'bodySemiBold'}
              tx="rewardsStatus.pointCount"
              txOptions={{ count: availablePoints }}
              style={$color}
            />
          </Text>
        )}
        <Icon icon="chevronRight12Px" />
      </View>
    </Touchable>
  )
}

export const RewardsStatusGhost = () => (
  <View style={$rewardStatus.full}>
    <Ghost gap={spacing.extraSmall}>
      <GhostChild height={kLogoHeight} width={kGhostWidth} />
      <GhostChild height={24} width={kGhostWidth} />
    </Ghost>
  </View>
)

const CompactGhost = () => (
  <View style={$rewardStatus.compact}>
    <Ghost>
      <GhostChild height={22} width={kGhostWidth} />
    </Ghost>
  </View>
)

/** The height at which a badge is as wide as `iconBasisMap` says */
const kBadgeHeight = 24
const kLogoHeight = 14
const kGhostWidth = 203

/**
 * Without as const the values would widen to string, which the style types don't accept.
 */
const centered = { alignSelf: 'center', alignItems: 'center' } as const

const $rewardStatus = StyleSheet.create({
  full: { ...centered, minHeight: 46, marginTop: spacing.large, gap: spacing.extraSmall },
  compact: { ...centered, marginTop: spacing.tiny },
  logo: { width: 195, height: kLogoHeight },
  line: { flexDirection: 'row', alignItems: 'center', minHeight: 22, gap: spacing.tiny },
})

import { Image, StyleSheet, View } from 'react-native'
import { Text } from '@/components'
import { $rewardNotice, CurrentRewardMsg, RewardNotice } from '@/features/rewards'
import { translate } from '@/i18n'
import { useAppSize } from '@/platform/appSize'
import {
  RewardReminderScreen,
  selectUserLoyaltyTier,
  useHighestRewardNotDismissed,
  useLoyaltyAccent,
  usePointsExpiring,
} from '@/store/loyalty'
import { useAppSelector } from '@/store/store'
import { colors, spacing } from '@/theme'
import type { CustomerLoyalty } from '@/types'
import { Creative } from './Creative'

export function RewardsHeader({ profile }: { profile: CustomerLoyalty }) {
  const tier = useAppSelector(selectUserLoyaltyTier)
  const $accent = useLoyaltyAccent(profile.loyaltyTierId)
  const [reward, , dismissed] = useHighestRewardNotDismissed(RewardReminderScreen.Rewards)
  const [expiresSoon, expiringPoints, expiryDate] = usePointsExpiring()
  const { fontScale } = useAppSize()
  const count = profile.availablePoints
  if (!tier) return null

  const status = expiresSoon
    ? translate('rewardsStatus.makeAnyPurchaseToKeep', { expiryDate })
    : rewardStatus(profile)
  return (
    <View>
      <View style={[rewardsHeaderStyles.panel, { minHeight: 302 * fontScale }]}>
        <Creative tier={profile.loyaltyTierId} style={rewardsHeaderStyles.creative} />
        {tier.icon && <Image source={tier.icon.image} style={rewardsHeaderStyles.badge} />}
        {expiresSoon && (
          <View accessibilityRole="header" accessible style={rewardsHeaderStyles.points}>
            <Text type="h1Bold">
              {translate('rewardsStatus.your')}{' '}
              <Text type="h1Bold" style={$accent}>
                {translate('rewardsStatus.pointCountShort', { count: expiringPoints })}{' '}
                {translate('rewardsStatus.pointsExpireSoon')}
              </Text>
            </Text>
          </View>
        )}
        {!expiresSoon && count !== undefined && (
          <View accessibilityRole="header" accessible style={rewardsHeaderStyles.points}>
            <Text type="h1Bold" tx="rewardsStatus.youHave" />
            <Text type="h1Bold" tx="rewardsStatus.pointCount" txOptions={{ count }} style={$accent} />
          </View>
        )}
        {status ? <Text type="bodySm" text={status} style={rewardsHeaderStyles.status} /> : null}
      </View>
      {reward && !dismissed[reward.id] && (
        <RewardNotice icon={tier.giftboxIcon?.image} style={rewardsHeaderStyles.notice}>
          <CurrentRewardMsg
            reward={reward}
            expirationDate={expiresSoon ? expiryDate : undefined}
            style={$rewardNotice.message}
          />
        </RewardNotice>
      )}
    </View>
  )
}

function rewardStatus({ currentRewards, nextReward }: CustomerLoyalty) {
  if (currentRewards?.length) return translate('rewardsStatus.congrats')
  const count = nextReward?.pointsNeeded
  return count ? translate('rewardsStatus.pointsToNextReward', { count }) : undefined
}

const rewardsHeaderStyles = StyleSheet.create({
  panel: {
    overflow: 'hidden',
    justifyContent: 'flex-end',
    paddingVertical: spacing.large,
    backgroundColor: colors.systemBackgroundSecondary,
  },
  creative: { top: 22, right: -48 },
  badge: { marginLeft: spacing.medium, marginBottom: spacing.small },
  points: { width: '66%', marginLeft: spacing.medium },
  status: { width: '70%', marginLeft: spacing.medium, marginTop: spacing.extraSmall },
  notice: { marginTop: spacing.micro },
})

import { Text } from '@/components'
import { $rewardNotice, CurrentRewardMsg, RewardNotice } from '@/features/rewards'
import { translate } from '@/i18n'
import {
  selectLoyaltyProfile,
  selectUserLoyaltyTier,
  useLoyaltyAccent,
  usePointsExpiring,
} from '@/store/loyalty'
import { useAppSelector } from '@/store/store'
import type { CartRecord, LoyaltyReward } from '@/types'
import { ContainerKeys } from '@/utils/containers'
import { reportError } from '@/utils/errors'
import { useStorageItem } from '@/utils/useStorageItem'

/** The one that costs most points among those that this cart is large enough for. */
function findReward(rewards: readonly LoyaltyReward[] = [], { items, subtotal }: CartRecord) {
  if (items.length === 0) return undefined
  const amount = subtotal?.value.toNumber() ?? 0
  return rewards
    .filter(({ bounds }) => !((bounds?.subtotal?.greaterThanOrEqualTo ?? 0) > amount))
    .sort((one, other) => other.redeemPoints - one.redeemPoints)[0]
}

/** Reminds a member of a reward for this cart, else of points that are about to expire. */
export function CartNotifications({ cart }: { cart: CartRecord }) {
  const profile = useAppSelector(selectLoyaltyProfile)
  const tier = useAppSelector(selectUserLoyaltyTier)
  const [dismissed, isReading, setDismissed] = useStorageItem<{ cartId: string }>(
    ContainerKeys.DismissedRewardBanner,
  )
  const [expiresSoon, points, expirationDate, dismissExpiry, isExpiryDismissed] = usePointsExpiring()

  const reward = isReading ? undefined : findReward(profile?.currentRewards, cart)
  const isRewardDismissed = cart.id !== undefined && dismissed?.cartId === cart.id
  if (reward && !isRewardDismissed) {
    const { id } = cart
    return (
      <RewardNotice
        icon={tier?.giftboxIcon?.image}
        onClose={() => id && setDismissed({ cartId: id }).catch(reportError)}
      >
        <CurrentRewardMsg
          reward={reward}
          expirationDate={expiresSoon ? expirationDate : undefined}
          style={$rewardNotice.message}
        />
      </RewardNotice>
    )
  }
  if (!expiresSoon || isExpiryDismissed) return null
  return (
    <RewardNotice icon={tier?.icon?.image} iconMatchFontSize onClose={dismissExpiry}>
      <ExpiryText points={points} tierId={profile?.loyaltyTierId} />
    </RewardNotice>
  )
}

function ExpiryText({ points, tierId }: { points: number; tierId?: string }) {
  const text = [
    translate('rewardsStatus.your'),
    translate('rewardsStatus.pointCount', { count: points }),
    `${translate('rewardsStatus.pointsExpireSoon')}!`,
    translate('rewardsStatus.completeOrder'),
  ].join(' ')
  return <Text type="bodySm" text={text} style={[$rewardNotice.message, useLoyaltyAccent(tierId)]} />
}

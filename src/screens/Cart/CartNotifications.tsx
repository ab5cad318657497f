import { ExpiryReminder, RewardReminder } from '@/features/rewards'
import { translate } from '@/i18n'
import { selectUsableRewards, usePointsExpiring } from '@/store/loyalty'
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
  const rewards = useAppSelector(selectUsableRewards)
  const [dismissed, isReading, setDismissed] = useStorageItem<{ cartId: string }>(
    ContainerKeys.DismissedRewardBanner,
  )
  const [expiresSoon, points, , dismissExpiry, isExpiryDismissed] = usePointsExpiring()

  const reward = isReading ? undefined : findReward(rewards, cart)
  const isRewardDismissed = cart.id !== undefined && dismissed?.cartId === cart.id
  if (reward && !isRewardDismissed) {
    const { id } = cart
    return (
      <RewardReminder reward={reward} onClose={() => id && setDismissed({ cartId: id }).catch(reportError)} />
    )
  }
  if (!expiresSoon || isExpiryDismissed) return null
  return (
    <ExpiryReminder
      points={points}
      advice={translate('rewardsStatus.completeOrder')}
      onClose={dismissExpiry}
    />
  )
}

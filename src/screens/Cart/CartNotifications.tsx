import { MemberNotice } from '@/features/rewards'
import { translate } from '@/i18n'
import { selectUsableRewards } from '@/store/loyalty'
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

/** Recalls a reward for this cart, until that was dismissed for it. */
export function CartNotifications({ cart }: { cart: CartRecord }) {
  const rewards = useAppSelector(selectUsableRewards)
  const [dismissed, isReading, setDismissed] = useStorageItem<{ cartId: string }>(
    ContainerKeys.DismissedRewardBanner,
  )
  const { id } = cart
  const isDismissed = id !== undefined && dismissed?.cartId === id
  return (
    <MemberNotice
      reward={isReading || isDismissed ? undefined : findReward(rewards, cart)}
      onDismissReward={() => id && setDismissed({ cartId: id }).catch(reportError)}
      advice={translate('rewardsStatus.completeOrder')}
    />
  )
}

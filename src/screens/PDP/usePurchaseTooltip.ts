import { use, useEffect, useEffectEvent } from 'react'
import { TooltipContext } from '@/components/Tooltip'
import { useAddedToCartNotice, useCartRefusalNotice } from '@/features/cart'
import { playHaptic } from '@/platform/haptics'

/** Says below the bag icon what became of a purchase. An option sheet that opens takes the message away. */
export function usePurchaseTooltip(isSheetOpen: boolean) {
  const { cancelTooltipAnimation } = use(TooltipContext)
  const confirm = useAddedToCartNotice()
  const tell = useCartRefusalNotice()
  const cancel = useEffectEvent(cancelTooltipAnimation)
  useEffect(() => {
    if (isSheetOpen) cancel()
  }, [isSheetOpen])

  return {
    onAddToCartSuccess: confirm,
    onAddToCartError: (text?: string) => (text ? tell(text) : playHaptic('notificationError')),
  }
}

import { use, useEffect, useEffectEvent } from 'react'
import { TooltipChannel, TooltipContext, TooltipPosition } from '@/components/Tooltip'
import { translate } from '@/i18n'
import { playHaptic } from '@/platform/haptics'

/** Says below the bag icon what became of a purchase. An option sheet that opens takes the message away. */
export function usePurchaseTooltip(isSheetOpen: boolean) {
  const { setTooltipMessage, cancelTooltipAnimation } = use(TooltipContext)
  const cancel = useEffectEvent(cancelTooltipAnimation)
  useEffect(() => {
    if (isSheetOpen) cancel()
  }, [isSheetOpen])

  const show = (text: string) =>
    setTooltipMessage({ channel: TooltipChannel.BagUpdate, position: TooltipPosition.topRight, text })
  return {
    onAddToCartSuccess() {
      playHaptic('notificationSuccess')
      show(translate('pdp.addToBagTooltip'))
    },
    onAddToCartError(text?: string) {
      playHaptic('notificationError')
      if (text) show(text)
    },
  }
}

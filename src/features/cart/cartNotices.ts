/** What became of a press is said wherever the shopper is by then, and points at their cart. */
import { use } from 'react'
import { TooltipChannel, TooltipContext, type TooltipMessage, TooltipPosition } from '@/components/Tooltip'
import { translate } from '@/i18n'
import { ScreenName } from '@/navigation/names'
import { navigationRef } from '@/navigation/navigationRef'
import { playHaptic } from '@/platform/haptics'
import { reportError } from '@/utils/errors'
import { CustomerLeftError } from '@/utils/presence'

type Haptic = Parameters<typeof playHaptic>[0]

/** In the cart itself, `listPosition` points at one of its two lists. */
export function useCartNotice(haptic?: Haptic, listPosition?: TooltipPosition) {
  const { setTooltipMessage } = use(TooltipContext)
  return (text: string) => {
    if (haptic) playHaptic(haptic)
    setTooltipMessage({ text, ...findPlace(listPosition) })
  }
}

function findPlace(listPosition?: TooltipPosition): Omit<TooltipMessage, 'text'> {
  const screen = navigationRef.isReady() ? navigationRef.getCurrentRoute()?.name : undefined
  const isOnCart = screen === ScreenName.Cart
  if (isOnCart && listPosition !== undefined) {
    return { channel: TooltipChannel.SaveForLaterUpdate, position: listPosition }
  }
  const position = screen === ScreenName.PDP ? TooltipPosition.topRight : TooltipPosition.bottomTab
  return { channel: TooltipChannel.BagUpdate, position, isAboveButtons: isOnCart }
}

export function useAddedToCartNotice() {
  const tell = useCartNotice('notificationSuccess')
  return () => tell(translate('pdp.addToBagTooltip'))
}

/** Tells the shopper what `addToBag` answers. */
export const useCartRefusalNotice = () => useCartNotice('notificationError')

/** Tells the shopper of a failure, and crash reporting too. */
export function useCartFailureNotice() {
  const tell = useCartNotice('notificationError')
  return (error: unknown) => {
    // Whoever has pressed is not the one who would read it.
    if (error instanceof CustomerLeftError) return
    reportError(error)
    tell(translate('errorScreen.title'))
  }
}

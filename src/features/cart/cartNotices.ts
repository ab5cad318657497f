/** What became of a change of the cart is said above the cart's tab. */
import { NavigationRouteContext } from '@react-navigation/native'
import { use } from 'react'
import { TooltipChannel, TooltipContext, TooltipPosition } from '@/components/Tooltip'
import { translate } from '@/i18n'
import { ScreenName } from '@/navigation/names'
import { playHaptic } from '@/platform/haptics'
import { reportError } from '@/utils/errors'

export function useAddedToCartNotice() {
  const tell = useNotice('notificationSuccess')
  return () => tell(translate('pdp.addToBagTooltip'))
}

/** Tells the shopper what `addToBag` answers. */
export const useCartRefusalNotice = () => useNotice('notificationError')

/** Tells the shopper of a failure, and crash reporting too. */
export function useCartFailureNotice() {
  const tell = useNotice('notificationError')
  return (error: unknown) => {
    reportError(error)
    tell(translate('errorScreen.title'))
  }
}

function useNotice(haptic: Parameters<typeof playHaptic>[0]) {
  const { setTooltipMessage } = use(TooltipContext)
  const isOnCart = use(NavigationRouteContext)?.name === ScreenName.Cart
  return (text: string) => {
    playHaptic(haptic)
    setTooltipMessage({
      channel: TooltipChannel.BagUpdate,
      text,
      position: TooltipPosition.bottomTab,
      isAboveButtons: isOnCart,
    })
  }
}

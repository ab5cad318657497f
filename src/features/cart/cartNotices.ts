/** What became of a change of the cart is said above the cart's tab. */
import { NavigationRouteContext } from '@react-navigation/native'
import { use } from 'react'
import { TooltipChannel, TooltipContext, TooltipPosition } from '@/components/Tooltip'
import { type TxKey, translate } from '@/i18n'
import { ScreenName } from '@/navigation/names'
import { playHaptic } from '@/platform/haptics'
import { reportError } from '@/utils/errors'

export const useAddedToCartNotice = () => useNotice('pdp.addToBagTooltip', 'notificationSuccess')

export const useCartLimitNotice = () => useNotice('pdp.bagLimit', 'notificationError')

/** Tells the shopper of a failure, and crash reporting too. */
export function useCartFailureNotice() {
  const tell = useNotice('errorScreen.title', 'notificationError')
  return (error: unknown) => {
    reportError(error)
    tell()
  }
}

function useNotice(tx: TxKey, haptic: Parameters<typeof playHaptic>[0]) {
  const { setTooltipMessage } = use(TooltipContext)
  const isOnCart = use(NavigationRouteContext)?.name === ScreenName.Cart
  return () => {
    playHaptic(haptic)
    setTooltipMessage({
      channel: TooltipChannel.BagUpdate,
      text: translate(tx),
      position: TooltipPosition.bottomTab,
      isAboveButtons: isOnCart,
    })
  }
}

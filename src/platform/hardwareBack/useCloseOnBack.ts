import { useEffectEvent, useLayoutEffect } from 'react'
import { hardwareBack } from './hardwareBack'

/** For a `Modal`: while it is open, every way back closes it and nothing else. */
export function useCloseOnBack(isOpen: boolean, onClose?: () => void) {
  const close = useEffectEvent(() => onClose?.())
  // A layout effect also ends when its screen is covered and frozen.
  useLayoutEffect(() => (isOpen ? hardwareBack.addLayer(() => close()) : undefined), [isOpen])
}

import type { NavigationContainerRefWithCurrent } from '@react-navigation/native'
import { useEffectEvent, useLayoutEffect } from 'react'
import { hardwareBack } from '@/platform/hardwareBack'
import { getActiveRouteData } from './links'

/**
 * Answers the phone's back button: by the caller's own handler, or by going back in the container.
 * Not handled, it leaves the app.
 */
export function useHardwareBackButton(
  canExit?: (routeName: string) => boolean,
  container?: NavigationContainerRefWithCurrent<any>,
  handler?: () => boolean,
) {
  const onBack = useEffectEvent(() => {
    if (handler) return handler()
    if (!container?.isReady()) return false
    const [name] = getActiveRouteData(container.getRootState())
    if (name && canExit?.(name)) {
      hardwareBack.exitApp()
      return true
    }
    if (!container.canGoBack()) return false
    container.goBack()
    return true
  })
  // Before the container's effects: after a reload they would overwrite what the browser's history says of layers.
  useLayoutEffect(() => hardwareBack.listen(() => onBack()), [])
}

import { type RefObject, useState } from 'react'
import { useBackEvent } from '@/navigation/focus'
import { useAppNavigation } from '@/navigation/useAppNavigation'
import type { WebPageHandle } from '@/platform/webPage'

/**
 * "Back" on a screen with a web page: first through the page's own history, then out of the screen. The
 * phone's back button does the same.
 */
export function useWebViewHistory(page: RefObject<WebPageHandle | null>) {
  const [canGoBack, setCanGoBack] = useState(false)
  const { pop } = useAppNavigation()
  const goBack = () => {
    if (canGoBack) page.current?.goBack()
    else pop()
    return true
  }
  useBackEvent(goBack)
  return [setCanGoBack, goBack] as const
}

import { useDidDisappearEvent } from '@/navigation'
import { ContainerKeys } from '@/utils/containers'
import { useStorageItem } from '@/utils/useStorageItem'

/** New shoppers are pointed to Discover until they go there, or leave Home for the first time. */
export function useDiscoverNudge() {
  const [isDismissed, isDismissedLoading, setDismissed] = useStorageItem<boolean>(
    ContainerKeys.DismissedHomeDiscoverMessage,
  )
  const [wasSeen, wasSeenLoading, setSeen] = useStorageItem<boolean>(ContainerKeys.HasSeenHomeDiscoverMessage)
  useDidDisappearEvent(() => setSeen(true))

  const isKnown = !isDismissedLoading && !wasSeenLoading
  const dismiss = () => {
    if (!isDismissed) setDismissed(true)
  }
  return { isKnown, isShown: isKnown && !isDismissed && !wasSeen, isDismissed, dismiss }
}

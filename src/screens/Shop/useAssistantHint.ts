import { useDidDisappearEvent } from '@/navigation'
import { ContainerKeys } from '@/utils/containers'
import { reportError } from '@/utils/errors'
import { useStorageItem } from '@/utils/useStorageItem'

/** Whether the shopper is to hear of the assistant: until the screen was left once. */
export function useAssistantHint() {
  const [hasSeenHint, isReading, setHasSeenHint] = useStorageItem<boolean>(
    ContainerKeys.HasSeenShoppingAssistantHint,
  )
  useDidDisappearEvent(() => {
    setHasSeenHint(true).catch(reportError)
  })
  return { isReading, isDue: !isReading && !hasSeenHint }
}

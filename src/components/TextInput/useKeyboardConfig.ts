import { useEffect } from 'react'
import { enablePreviousNext } from '@/platform/keyboardToolbar'

export type KeyboardConfig = { enablePreviousNext?: boolean }

/** Shows the buttons to the previous and the next field above the iOS keyboard, from then on for the whole app. */
export function useKeyboardConfig(config?: KeyboardConfig) {
  const enabled = config?.enablePreviousNext
  useEffect(() => {
    if (enabled) enablePreviousNext()
  }, [enabled])
}

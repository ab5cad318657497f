import { useEffect, useState } from 'react'
import { AccessibilityInfo } from 'react-native'
import type { PageFoot } from './types'

/** Android reads a page from top to bottom, so the bar moves up for who listens. */
function useIsInPage() {
  const [isListening, setIsListening] = useState(false)
  useEffect(() => {
    AccessibilityInfo.isScreenReaderEnabled().then(setIsListening, () => undefined)
    const subscription = AccessibilityInfo.addEventListener('screenReaderChanged', setIsListening)
    return () => subscription.remove()
  }, [])
  return isListening
}

export const pageFoot: PageFoot = { useIsInPage, style: {} }

import { useEffect, useState } from 'react'
import { Keyboard } from 'react-native'
import { reportError } from '@/utils/errors'
import { isIOS } from '@/utils/platform'

/** The room that the keyboard takes. Android tells of it only once the keyboard has moved. */
export function useKeyboardHeight() {
  const [height, setHeight] = useState(0)
  useEffect(() => {
    try {
      const subscriptions = [
        Keyboard.addListener(isIOS ? 'keyboardWillShow' : 'keyboardDidShow', ({ endCoordinates }) =>
          setHeight(endCoordinates.height),
        ),
        Keyboard.addListener(isIOS ? 'keyboardWillHide' : 'keyboardDidHide', () => setHeight(0)),
      ]
      return () => {
        for (const subscription of subscriptions) subscription.remove()
      }
    } catch (error) {
      reportError(error)
    }
  }, [])
  return height
}

import { createContext, useEffect, useState } from 'react'
import { Keyboard, Platform } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

const isIOS = Platform.OS === 'ios'

/** True inside a frame that has made room for the keyboard already. */
export const IsClearOfKeyboard = createContext(false)

/** How far the keyboard reaches up from the window's lower edge; it never makes the window smaller. */
export function useKeyboardHeight() {
  const { bottom } = useSafeAreaInsets()
  const [height, setHeight] = useState(0)
  useEffect(() => {
    // Android tells of the keyboard only once it has moved.
    const subscriptions = [
      Keyboard.addListener(isIOS ? 'keyboardWillShow' : 'keyboardDidShow', ({ endCoordinates }) =>
        setHeight(endCoordinates.height),
      ),
      Keyboard.addListener(isIOS ? 'keyboardWillHide' : 'keyboardDidHide', () => setHeight(0)),
    ]
    return () => {
      for (const subscription of subscriptions) subscription.remove()
    }
  }, [])
  // Android measures from the upper edge of the navigation bar.
  return height > 0 && !isIOS ? height + bottom : height
}

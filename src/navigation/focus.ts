import { useFocusEffect, useNavigation } from '@react-navigation/native'
import { useCallback, useEffectEvent } from 'react'

/** Runs each time the screen comes into view, the first time included. */
export function useDidAppearEvent(onAppear: () => unknown) {
  const run = useEffectEvent(onAppear)
  useFocusEffect(
    useCallback(() => {
      run()
    }, []),
  )
}

/** Runs each time the screen leaves the view, also when it is closed. */
export function useDidDisappearEvent(onDisappear: () => void) {
  const run = useEffectEvent(onDisappear)
  useFocusEffect(useCallback(() => () => run(), []))
}

/** Answers whether the page is still in view. Whatever comes late opens nothing over what the shopper does now. */
export function useIsInView() {
  const navigation = useNavigation()
  return () => navigation.isFocused()
}

import { useFocusEffect, useNavigation, useRoute } from '@react-navigation/native'
import { useCallback, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { hardwareBack } from '@/platform/hardwareBack'
import { getOpenPages } from './openPages'
import { getUpcoming } from './upcoming'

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
  const isInView = useRef(false)
  useFocusEffect(
    useCallback(() => {
      isInView.current = true
      return () => {
        isInView.current = false
        // Not when React, in development, ends the effect and begins it again.
        queueMicrotask(() => isInView.current || run())
      }
    }, []),
  )
}

/** The page on which the app has started; empty once it was left */
let startPage: string | undefined

/** By this each screen tells that it is seen. */
export function useSeenPage(key: string) {
  useFocusEffect(
    useCallback(() => {
      startPage ??= key
      return () => {
        startPage = ''
      }
    }, [key]),
  )
}

/**
 * Has what the start could not read asked for again when its page comes into view. The page on which the app starts says
 * that it has failed: that has only just been tried.
 */
export function useVisitRenewal(renew: () => unknown) {
  const { key } = useRoute()
  useDidAppearEvent(() => {
    // What is within a page comes into view before the page itself.
    if (startPage !== undefined && startPage !== key) renew()
  })
}

/**
 * Answers whether the page is still in view. Whatever comes late opens nothing over what the shopper does now. Of a
 * screen with several pages, each says whether it is the one shown.
 */
export function useIsInView(isShown = true) {
  const navigation = useNavigation()
  const [pages] = useState(getOpenPages)
  const isShownNow = useRef(isShown)
  useLayoutEffect(() => {
    isShownNow.current = isShown
  }, [isShown])
  return () => isShownNow.current && pages === getOpenPages() && navigation.isFocused() && !getUpcoming()
}

/** Hears the phone's back button while the screen is in view, not while another covers it. True: the press is used up. */
export function useBackEvent(onBack: () => boolean) {
  const run = useEffectEvent(onBack)
  useFocusEffect(useCallback(() => hardwareBack.listen(() => run()), []))
}

import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { AppState, type AppStateStatus, type LayoutChangeEvent } from 'react-native'
import { connection } from '@/platform/connection'

function useAppStateEvent(callback: () => void, ...states: AppStateStatus[]) {
  const onChange = useEffectEvent((state: AppStateStatus) => {
    if (states.includes(state)) callback()
  })
  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => onChange(state))
    return () => subscription.remove()
  }, [])
}

export const useAppActivateEvent = (callback: () => void) => useAppStateEvent(callback, 'active')
export const useAppBackgroundEvent = (callback: () => void) =>
  useAppStateEvent(callback, 'background', 'inactive')

/** Runs when the app comes back to the front, and when the connection returns: what has failed may work now. */
export function useComeBackEvent(callback: () => unknown) {
  const onReturn = useEffectEvent((isConnected: boolean) => {
    if (isConnected) callback()
  })
  useAppActivateEvent(callback)
  useEffect(() => connection.onChange((isConnected) => onReturn(isConnected)), [])
}

/** The last measured place and size of a view, and the handler that measures it. */
export function useLayoutState() {
  const [layout, setLayout] = useState({ x: 0, y: 0, width: 0, height: 0 })
  const [onLayout] = useState(() => (event: LayoutChangeEvent) => setLayout(event.nativeEvent.layout))
  return [layout, onLayout] as const
}

export function useIsMounted() {
  const mounted = useRef(false)
  useEffect(() => {
    mounted.current = true
    return () => {
      mounted.current = false
    }
  }, [])
  return mounted
}

/** Runs once, when the component is first shown. What the callback gives back is no clean-up. */
export function useComponentDidMount(callback: () => unknown) {
  const onMount = useEffectEvent(callback)
  useEffect(() => {
    onMount()
  }, [])
}

/** Runs when the component has gone. In development React ends each effect once and begins it again: that does not count. */
export function useDidUnmount(callback: () => void) {
  const isMounted = useIsMounted()
  const onEnd = useEffectEvent(callback)
  useEffect(() => () => queueMicrotask(() => isMounted.current || onEnd()), [isMounted])
}

/** Runs at the start and whenever the value is another one. */
export function useOnChange(callback: () => unknown, value: unknown) {
  const onChange = useEffectEvent((_value: unknown) => {
    callback()
  })
  useEffect(() => onChange(value), [value])
}

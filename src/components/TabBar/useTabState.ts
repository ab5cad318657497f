import { useEffect, useRef, useState } from 'react'
import type { PagerRef } from './Pager'

export type TabRoute = { key: string; title: string }

/** The active tab of a screen, and the pager that shows what belongs to it. */
export function useTabState<Route extends TabRoute>(
  routes: readonly Route[],
  initialIndex = 0,
  onChange?: (key: string) => void,
) {
  const pagerRef = useRef<PagerRef>(null)
  // Tabs are new when their keys are: callers make the list anew with each drawing.
  const keys = JSON.stringify(routes.map(({ key }) => key))
  const [state, setState] = useState({ keys, initialIndex, index: initialIndex })
  const isStale = state.keys !== keys || state.initialIndex !== initialIndex
  if (isStale) setState({ keys, initialIndex, index: initialIndex })
  const index = isStale ? initialIndex : state.index

  // New tabs begin at the first page again.
  // biome-ignore lint/correctness/useExhaustiveDependencies: other keys count, even as many as before
  useEffect(() => pagerRef.current?.setPage(initialIndex), [keys, initialIndex])

  /** Takes the key or the position of a tab; one that is not there changes nothing. */
  const setTab = (keyOrIndex: string | number) => {
    const next =
      typeof keyOrIndex === 'number' ? keyOrIndex : routes.findIndex(({ key }) => key === keyOrIndex)
    const route = routes[next]
    if (!route) return
    pagerRef.current?.setPage(next)
    setState({ keys, initialIndex, index: next })
    onChange?.(route.key)
  }
  return [routes[index]?.key, index, setTab, pagerRef] as const
}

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
  const [state, setState] = useState({ routes, initialIndex, index: initialIndex })
  const isStale = state.routes !== routes || state.initialIndex !== initialIndex
  if (isStale) setState({ routes, initialIndex, index: initialIndex })
  const index = isStale ? initialIndex : state.index

  // New tabs begin at the first page again.
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new list counts, even one of the same length
  useEffect(() => pagerRef.current?.setPage(initialIndex), [routes, initialIndex])

  /** Takes the key or the position of a tab; one that is not there changes nothing. */
  const setTab = (keyOrIndex: string | number) => {
    const next =
      typeof keyOrIndex === 'number' ? keyOrIndex : routes.findIndex(({ key }) => key === keyOrIndex)
    const route = routes[next]
    if (!route) return
    pagerRef.current?.setPage(next)
    setState({ routes, initialIndex, index: next })
    onChange?.(route.key)
  }
  return [routes[index]?.key, index, setTab, pagerRef] as const
}

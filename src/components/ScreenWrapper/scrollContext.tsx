/*
 * Lets blocks deep inside a screen scroll it without being handed its ref. The provider wraps the
 * ref in four operations, and callers get them from the nearest provider above.
 */
import { type ComponentRef, createContext, type ReactNode, type RefObject, use, useState } from 'react'
import type { ScrollView } from 'react-native'

type ScrollOptions = { x?: number; y?: number; animated?: boolean }

export type ScreenScroll = {
  flashScrollIndicators(): void
  scrollTo(options: ScrollOptions): void
  scrollToEnd(options?: { animated?: boolean }): void
  scrollToStart(options?: ScrollOptions): void
}

const nothing = () => undefined

/**
 * The default for blocks outside a provider, so they can call without checking.
 */
export const scrollContext = createContext<ScreenScroll>({
  flashScrollIndicators: nothing,
  scrollTo: nothing,
  scrollToEnd: nothing,
  scrollToStart: nothing,
})

/** Scrolls the screen around the caller; does nothing where the screen does not scroll. */
export const useScreenScroll = () => use(scrollContext)

export type ScrollRef = RefObject<ComponentRef<typeof ScrollView> | null>

export function ScrollContextProvider({
  scrollRef,
  children,
}: {
  scrollRef: ScrollRef
  children?: ReactNode
}) {
  // Made once, so the context value keeps its identity and does not redraw its users. Each
  // operation reads `current` when called and does nothing while no view is mounted; `scrollRef`
  // must stay the same object.
  const [operations] = useState<ScreenScroll>(() => ({
    flashScrollIndicators: () => scrollRef.current?.flashScrollIndicators(),
    scrollTo: (options) => scrollRef.current?.scrollTo(options),
    scrollToEnd: (options) => scrollRef.current?.scrollToEnd(options),
    // Options replace the default as a whole: `{ y: 0 }` becomes `{ x: 0, y: 0 }`, without
    // animation.
    scrollToStart: (options = { animated: true }) => scrollRef.current?.scrollTo({ x: 0, ...options }),
  }))
  return <scrollContext.Provider value={operations}>{children}</scrollContext.Provider>
}

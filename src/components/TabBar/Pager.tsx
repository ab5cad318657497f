import { Children, type ReactNode, type Ref, use, useImperativeHandle, useState } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { screenLayers } from '@/platform/screenLayers'
import { IsPageShown } from '../Announcement'

export type PagerRef = { setPage(position: number): void }

type Props = {
  /** As `useTabState` gives it. */
  ref?: Ref<PagerRef>
  initialPage?: number
  /** One page for each tab. */
  children: ReactNode
  style?: StyleProp<ViewStyle>
}

/** Shows one of its pages. All are built at the start and keep their state and their scroll position. */
export function Pager({ ref, initialPage = 0, children, style }: Props) {
  const [current, setPage] = useState(initialPage)
  useImperativeHandle(ref, () => ({ setPage }), [])
  const { TabLayer } = screenLayers
  const isPagerShown = use(IsPageShown)
  return (
    <View style={[$pager.container, style]}>
      {Children.toArray(children).map((page, position) => {
        const isOnTop = position === current
        return (
          <View
            key={String(position)}
            aria-hidden={!isOnTop}
            importantForAccessibility={isOnTop ? 'auto' : 'no-hide-descendants'}
            style={isOnTop ? $pager.page : $pager.hiddenPage}
          >
            <IsPageShown value={isPagerShown && isOnTop}>
              <TabLayer isOnTop={isOnTop}>{page}</TabLayer>
            </IsPageShown>
          </View>
        )
      })}
    </View>
  )
}

const $pager = StyleSheet.create({
  container: { flexGrow: 1, flexShrink: 1, overflow: 'hidden' },
  page: { flexGrow: 1, flexShrink: 1 },
  // Not taken out of the layout: a long list would lose its place.
  hiddenPage: { ...StyleSheet.absoluteFill, zIndex: -1, opacity: 0, pointerEvents: 'none' },
})

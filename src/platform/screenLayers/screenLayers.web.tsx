import { type ComponentRef, useEffect, useRef } from 'react'
import { View } from 'react-native'
import { Freeze } from './Freeze'
import type { LayerProps, ScreenLayers } from './types'

/** A covered screen stays as it was: a long list that is only hidden would forget its place. */
function StackLayer({ isOnTop, children }: LayerProps) {
  const ref = useRef<ComponentRef<typeof View>>(null)
  // Reading the places lays the page out: a new screen, which has none, is spared that.
  const wasCovered = useRef(false)
  useEffect(() => {
    if (!isOnTop) wasCovered.current = true
    else if (wasCovered.current && ref.current) tellPlaces(ref.current as unknown as HTMLElement)
  }, [isOnTop])
  return (
    <View ref={ref} style={{ flex: 1 }}>
      <Freeze freeze={!isOnTop}>{children}</Freeze>
    </View>
  )
}

/**
 * The end of a scroll is told a moment later. When its screen is covered by then, the list is told that it stands at
 * the top, and would come back empty.
 */
function tellPlaces(layer: HTMLElement) {
  for (const element of layer.querySelectorAll('*')) {
    if (element.scrollTop || element.scrollLeft) element.dispatchEvent(new Event('scroll'))
  }
}

/** Hidden, but with all its sizes and places. Tabs stand in tabs: what is on top within a covered one is covered too. */
const HiddenLayer = ({ isOnTop, children }: LayerProps) => (
  <View style={{ flex: 1, visibility: isOnTop ? 'inherit' : 'hidden' } as object}>{children}</View>
)

export const screenLayers: ScreenLayers = {
  StackLayer,
  TabLayer: HiddenLayer,
  RootLayer: HiddenLayer,
  // Below any other modal the navigator takes the screens out of the page: lists lose their place and draw all rows.
  presentations: { modal: 'transparentModal', fullScreenModal: 'transparentModal' },
  // A browser's "back" leads to the page before, whichever tabs lie between.
  tabHistory: 'fullHistory',
}

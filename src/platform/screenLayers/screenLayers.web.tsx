import { type ComponentRef, useLayoutEffect, useRef } from 'react'
import { Freeze } from 'react-freeze'
import { View } from 'react-native'
import type { LayerProps, ScreenLayers } from './types'

/** A covered screen stays as it was: a long list that is only hidden would forget its place. */
const StackLayer = ({ isOnTop, children }: LayerProps) => <Freeze freeze={!isOnTop}>{children}</Freeze>

/** Tabs stand in tabs: what is on top within a covered one is covered all the same. */
const TabLayer = ({ isOnTop, children }: LayerProps) => (
  <View style={{ flex: 1, visibility: isOnTop ? 'inherit' : 'hidden' } as object}>{children}</View>
)

/** Stays visible below a modal, but takes neither focus nor presses. */
function RootLayer({ isOnTop, children }: LayerProps) {
  const ref = useRef<ComponentRef<typeof View>>(null)
  useLayoutEffect(() => {
    if (ref.current) (ref.current as unknown as HTMLElement).inert = !isOnTop
  }, [isOnTop])
  return (
    <View ref={ref} style={{ flex: 1 }}>
      {children}
    </View>
  )
}

export const screenLayers: ScreenLayers = { StackLayer, TabLayer, RootLayer }

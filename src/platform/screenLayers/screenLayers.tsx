import { enableFreeze } from 'react-native-screens'
import type { LayerProps, ScreenLayers } from './types'

// Screens that lie below others are not drawn.
enableFreeze(true)

/** The system's own screens do the rest. */
const Layer = ({ children }: LayerProps) => children

export const screenLayers: ScreenLayers = {
  StackLayer: Layer,
  TabLayer: Layer,
  RootLayer: Layer,
  presentations: { modal: 'modal', fullScreenModal: 'fullScreenModal' },
  tabHistory: 'history',
}

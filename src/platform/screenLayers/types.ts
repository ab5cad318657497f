import type { ComponentType, ReactNode } from 'react'

export type LayerProps = { isOnTop: boolean; children: ReactNode }

/** What keeps screens that lie below others from being drawn, read out or reached by keys. */
export type ScreenLayers = {
  /** A screen in a tab's stack */
  StackLayer: ComponentType<LayerProps>
  /** One of the tabs */
  TabLayer: ComponentType<LayerProps>
  /** The tab bar with all screens, or a modal */
  RootLayer: ComponentType<LayerProps>
}

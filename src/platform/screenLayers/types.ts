import type { BottomTabNavigatorProps } from '@react-navigation/bottom-tabs'
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'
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
  /** How modals come over the screens, which must keep their size and their place below them. */
  presentations: Record<'modal' | 'fullScreenModal', NativeStackNavigationOptions['presentation']>
  /** How "back" leads through the tabs */
  tabHistory: NonNullable<BottomTabNavigatorProps['backBehavior']>
}

import type { ComponentType, ReactNode } from 'react'

export type Press = { x: number; y: number /** Milliseconds since any moment */; time: number }

/** Asks about each press in the app, also in its modals and sheets, before a control hears of it. */
export type PressFilterComponent = ComponentType<{
  /** False: the press is dropped. */
  mayPress: (press: Press) => boolean
  children: ReactNode
}>

import type { ScreenName } from './names'
import type { RouteParams } from './types'

/** What opening a screen takes. Each screen that takes anything adds itself, beside its own code. */
// biome-ignore lint/suspicious/noEmptyInterface: the screens fill it
export interface Screens {}

/** The properties of each modal. Each adds itself, beside its own code. */
// biome-ignore lint/suspicious/noEmptyInterface: the modals fill it
export interface Modals {}

/** What a modal gets from the app and not from its opener. */
type OwnProps = 'resolve' | 'reject'

type GivenToModal<N extends keyof Modals> = Omit<Modals[N], OwnProps>
/** Parameters may be left out where all of them may. */
type Given<P> = object extends P ? [params?: P] : [params: P]

/** A path names its screen only at run time, and that screen checks what it gets. */
export type ScreenArgs<N> = N extends ScreenName
  ? N extends keyof Screens
    ? Given<Screens[N]>
    : []
  : [params?: RouteParams]
export type ModalArgs<N extends keyof Modals> = Given<GivenToModal<N>>
export type ModalAnswer<N extends keyof Modals> = Modals[N] extends { resolve: (value?: infer T) => void }
  ? T
  : unknown

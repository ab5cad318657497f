import type { ScaledSize } from 'react-native'

/** The room in which the app stands, which in a wide window is less than the window. */
export type UseAppSize = () => ScaledSize

/** The same at this moment, for what is asked before anything is drawn. */
export type GetAppSize = () => ScaledSize

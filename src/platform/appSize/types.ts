import type { ScaledSize } from 'react-native'

/** The room in which the app stands, which in a wide window is less than the window. */
export type UseAppSize = () => ScaledSize

/** The same at this moment, for what is asked before anything is drawn. */
export type GetAppSize = () => ScaledSize

/**
 * The key of a `Modal`. An open one keeps the sizes in which it was opened, so it opens anew when the shopper chooses
 * another display size.
 */
export type UseModalKey = () => number | undefined

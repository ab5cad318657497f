import type { ListenToZoomInput } from './types'

/** Phones are held in the hand: fingers do it all. */
export const listenToZoomInput: ListenToZoomInput = () => () => undefined

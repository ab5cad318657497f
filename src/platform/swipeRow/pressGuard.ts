import type { UsePressGuard } from './types'

/** On a phone a swipe takes the touch away from what lies under it. */
export const usePressGuard: UsePressGuard = () => ({ hold: () => undefined, release: () => undefined })

export { playHaptic } from './haptics'
export type { Haptic } from './types'

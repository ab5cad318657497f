import { recordCall } from '../recorder'
import type { PlayHaptic } from './types'

export const playHaptic: PlayHaptic = (kind) => {
  recordCall('device', 'haptic', kind).catch(() => undefined)
}

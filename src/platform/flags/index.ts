export { createFlagClient } from './flags'
export type { FlagContext } from './types'

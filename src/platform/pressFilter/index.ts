export { PressFilter } from './PressFilter'
export type { Press } from './types'

export { lastingStorage, plainStorage, protectedStorage } from './storage'
export type { TextStore } from './types'

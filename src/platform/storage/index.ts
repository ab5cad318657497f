export { plainStorage, protectedStorage } from './storage'
export type { TextStore } from './types'

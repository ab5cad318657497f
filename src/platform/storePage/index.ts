export { compareVersions } from './compareVersions'
export { storePage } from './storePage'
export type { StoreAnswer } from './types'

export { appStore } from './appStore'
export { compareVersions } from './compareVersions'
export type { StoreAnswer } from './types'

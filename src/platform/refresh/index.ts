export { RefreshControl } from './refresh'
export type { RefreshControlProps } from './types'

export { push } from './push'
export type { PushEvent } from './types'

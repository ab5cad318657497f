export { nativeConfig } from './nativeConfig'
export type { NativeConfig } from './types'

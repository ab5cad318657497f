import type { NativeConfig } from './types'

/** Set by `/config.js`, which the page loads before the app. */
export const nativeConfig: NativeConfig = (globalThis as { corvaneConfig?: NativeConfig }).corvaneConfig ?? {}

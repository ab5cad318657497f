import type { Splash } from './types'

/** A browser shows an empty page until the app draws. */
export const splash: Splash = { keep: () => undefined, hide: () => undefined }

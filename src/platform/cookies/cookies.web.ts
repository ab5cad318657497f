import type { Cookies } from './types'

/** The shop's pages have an origin of their own, whose cookies a browser keeps from us. */
export const cookies: Cookies = { clear: async () => undefined }

import type { TextStore } from './types'

const browserStore = (store: () => Storage): TextStore => ({
  get: async (key) => store().getItem(key),
  set: async (key, text) => store().setItem(key, text),
  remove: async (key) => store().removeItem(key),
})

export const plainStorage = browserStore(() => localStorage)

/** Forgotten when the browser tab is closed. */
export const protectedStorage = browserStore(() => sessionStorage)

export const lastingStorage = plainStorage

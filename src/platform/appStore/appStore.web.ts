import type { AppStore } from './types'

/** The local server plays the store. */
export const appStore: AppStore = {
  async lookUp() {
    const response = await fetch('/sdk/state')
    return (await response.json()).store
  },
}

import { readState } from '../recorder/live'
import type { AppStore } from './types'

/** The local server plays the store. */
export const appStore: AppStore = {
  lookUp: async () => (await readState()).store,
}

import { readState } from '../recorder/live'
import type { StorePage } from './types'

/** The local server plays the store. */
export const storePage: StorePage = {
  lookUp: async () => (await readState()).store,
}

import { recordCall } from '../recorder'
import { onEvent, readState } from '../recorder/live'
import type { ConsentService } from './types'

const kUnknown = -1
const known = new Map<string, number>()

export const consent: ConsentService = {
  async start(settings) {
    // The answer is wanted next, so it is asked for at the same time.
    await Promise.all([recordCall('consent', 'start', settings), readState()])
  },
  async getStatus(category) {
    const status = (await readState()).consents[category] ?? kUnknown
    known.set(category, status)
    return status
  },
  onChange(category, listener) {
    // An event brings all categories, whichever has changed.
    onEvent('consents', ({ [category]: status = kUnknown }) => {
      if (status === known.get(category)) return
      known.set(category, status)
      listener(status)
    })
  },
  showPreferences() {
    recordCall('consent', 'showPreferences').catch(() => undefined)
  },
}

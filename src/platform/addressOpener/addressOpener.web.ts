import { recordCall } from '../recorder'
import { type AddressOpener, assertSafeAddress } from './types'

// A page cannot find out whether an app takes any other scheme.
const kKnownToBrowsers = /^(https?|mailto|tel|sms):/i

export const addressOpener: AddressOpener = {
  canOpen: async (address) => kKnownToBrowsers.test(address) && URL.canParse(address),
  async open(address) {
    assertSafeAddress(address)
    // The window has to open within the press, or the browser blocks it.
    if (/^https?:/i.test(address)) window.open(address, '_blank', 'noopener')
    await recordCall('device', 'openAddress', address)
  },
}

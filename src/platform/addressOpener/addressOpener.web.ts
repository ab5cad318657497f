import { recordCall } from '../recorder'
import { type AddressOpener, assertSafeAddress, isSafeAddress } from './types'

export const addressOpener: AddressOpener = {
  canOpen: async (address) => isSafeAddress(address) && URL.canParse(address),
  async open(address) {
    assertSafeAddress(address)
    // The window has to open within the press, or the browser blocks it.
    if (/^https?:/i.test(address)) window.open(address, '_blank', 'noopener')
    await recordCall('device', 'openAddress', address)
  },
}

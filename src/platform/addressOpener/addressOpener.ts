/*
 * Hands addresses to Linking once their scheme passes the shared check; for a refused one canOpen
 * gives false and open rejects.
 */
import { Linking } from 'react-native'
import { type AddressOpener, assertSafeAddress, isSafeAddress } from './types'

export const addressOpener: AddressOpener = {
  canOpen: async (address) => isSafeAddress(address) && Linking.canOpenURL(address),
  async open(address) {
    assertSafeAddress(address)
    await Linking.openURL(address)
  },
}

import type { AddressHints } from './types'

/** React Native hands "address-line1" and "address-line2" to Android as state and city. */
export const addressHints: AddressHints = {
  address1: 'street-address',
  address2: 'postal-address-extended',
  city: 'postal-address-locality',
}

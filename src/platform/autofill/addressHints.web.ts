import type { AddressHints, AutofillHint } from './types'

export const addressHints: AddressHints = {
  address1: 'address-line1',
  address2: 'address-line2',
  city: 'address-level2' as AutofillHint,
}

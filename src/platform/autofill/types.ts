import type { TextInputProps } from 'react-native'

export type AutofillHint = TextInputProps['autoComplete']

/** The parts of an address whose hints are not the same everywhere */
export type AddressHints = Record<'address1' | 'address2' | 'city', AutofillHint>

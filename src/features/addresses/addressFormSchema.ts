import type { FormErrors } from '@/components/forms'
import { translate } from '@/i18n'
import type { AddressRecord } from '@/types'
import { stateCodes } from '@/utils/states'
import { stripPhoneNumber } from '@/utils/text'
import { allOf, hasLength, hasPattern, type TextRule } from '@/utils/validation'

export type AddressFormValues = Required<
  Omit<AddressRecord, 'id' | 'resourceId' | 'fullName' | 'companyName'>
>

/** A new one has no id yet. */
export type AddressEntry = Omit<AddressRecord, 'id'> & { id?: string }

/** The shop delivers to one country; an address in another was saved somewhere else. */
export const kCountry = { label: 'United States', value: 'US' }

/** The service answers with the state's name. What other countries are made of stays as it is. */
function stateOf({ countryCode, stateCode }: AddressEntry) {
  const known = stateCodes.find(({ state }) => state === stateCode)
  return countryCode === kCountry.value && known ? known.stateCode : stateCode
}

export const addressFormValues = (address?: AddressEntry): AddressFormValues => ({
  firstName: address?.firstName ?? '',
  lastName: address?.lastName ?? '',
  address1: address?.address1 ?? '',
  address2: address?.address2 ?? '',
  city: address?.city ?? '',
  stateCode: address ? stateOf(address) : '',
  countryCode: address?.countryCode ?? kCountry.value,
  postalCode: address?.postalCode ?? '',
  phone: stripPhoneNumber(address?.phone ?? ''),
  preferred: address?.preferred ?? false,
})

type Title = 'firstName' | 'lastName' | 'address1' | 'city' | 'state' | 'zip' | 'country'

/** Blanks alone are no entry: the service would not keep the address. */
const required = (title: Title): TextRule =>
  hasPattern(/\S/, `${translate(`addressForm.inputTitles.${title}`)} ${translate('errors.required')}`)

export function addressFormSchema(values: AddressFormValues): FormErrors<AddressFormValues> {
  const isName = hasPattern(/^[\s\w]+$/, translate('errors.validationSpecialCharacters'))
  const isZip = hasLength({ least: 5 }, translate('addressForm.zipTooShort'))
  const isPhone = hasLength({ least: 10, most: 10 }, translate('addressForm.phoneNumberInvalid'))
  return {
    firstName: allOf(required('firstName'), isName)(values.firstName),
    lastName: allOf(required('lastName'), isName)(values.lastName),
    address1: required('address1')(values.address1),
    city: required('city')(values.city),
    stateCode: required('state')(values.stateCode),
    postalCode: allOf(required('zip'), isZip)(values.postalCode),
    countryCode: required('country')(values.countryCode),
    phone: isPhone(values.phone),
  }
}

import type { FormErrors } from '@/components/forms'
import { translate } from '@/i18n'
import type { AddressRecord } from '@/types'
import { stateCodes } from '@/utils/states'
import { dialedNumber, stripPhoneNumber } from '@/utils/text'
import { allOf, hasLength, hasPattern, type TextRule } from '@/utils/validation'

export type AddressFormValues = Required<
  Omit<AddressRecord, 'id' | 'resourceId' | 'fullName' | 'companyName'>
>

/** A new one has no id yet. */
export type AddressEntry = Omit<AddressRecord, 'id'> & { id?: string }

/** The shop delivers to one country; an address in another was saved somewhere else. */
export const kCountry = { label: 'United States', value: 'US' }

export const isAbroad = ({ countryCode }: Pick<AddressRecord, 'countryCode'>) =>
  countryCode !== kCountry.value

/** The service answers with the state's name. What other countries are made of stays as it is. */
function stateOf({ countryCode, stateCode }: AddressEntry) {
  const known = stateCodes.find(({ state }) => state === stateCode)
  return isAbroad({ countryCode }) || !known ? stateCode : known.stateCode
}

function phoneOf({ countryCode, phone = '' }: AddressEntry) {
  return isAbroad({ countryCode }) ? dialedNumber(phone) : stripPhoneNumber(phone)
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
  phone: address ? phoneOf(address) : '',
  preferred: address?.preferred ?? false,
})

/** Whatever the form has not changed stays as the service has written it. */
export function changedAddress(address: AddressRecord, values: AddressFormValues): AddressRecord {
  const shown: Record<string, unknown> = addressFormValues(address)
  const changes = Object.entries(values).filter(([name, value]) => value !== shown[name])
  return { ...address, ...Object.fromEntries(changes) }
}

type Title = 'firstName' | 'lastName' | 'address1' | 'city' | 'state' | 'zip' | 'country'

/** Blanks alone are no entry: the service would not keep the address. */
const required = (title: Title): TextRule =>
  hasPattern(/\S/, `${translate(`addressForm.inputTitles.${title}`)} ${translate('errors.required')}`)

/** What is already saved is right: nobody has to change a name or a number that the form would not take anew. */
export function addressFormSchema(
  values: AddressFormValues,
  saved?: AddressFormValues,
): FormErrors<AddressFormValues> {
  const isName = hasPattern(/^[\s\w]+$/, translate('errors.validationSpecialCharacters'))
  const isZip = hasLength({ least: 5 }, translate('addressForm.zipTooShort'))
  const phonePattern = isAbroad(values) ? /^\+?\d{4,}$/ : /^\d{10}$/
  const rules = {
    firstName: allOf(required('firstName'), isName),
    lastName: allOf(required('lastName'), isName),
    address1: required('address1'),
    city: required('city'),
    stateCode: required('state'),
    postalCode: isAbroad(values) ? required('zip') : allOf(required('zip'), isZip),
    countryCode: required('country'),
    phone: hasPattern(phonePattern, translate('addressForm.phoneNumberInvalid')),
  }
  const names = Object.keys(rules) as (keyof typeof rules)[]
  const isKept = (name: keyof typeof rules) => values[name].trim() !== '' && values[name] === saved?.[name]
  return Object.fromEntries(names.map((name) => [name, isKept(name) ? undefined : rules[name](values[name])]))
}

import type { AddressRecord, CustomerInput } from '@/types'
import type { MailingAddressInput } from './sdk/generated/graphql'

// An absent field is left out of the request, so that the service keeps what it has.

export const customer = (change: CustomerInput) => ({
  email: change.login || change.email || undefined,
  firstName: change.firstName,
  lastName: change.lastName,
  phone: change.phoneHome || change.phoneMobile,
  acceptsMarketing: change.acceptsMarketing,
  password: change.password,
})

export const address = (address: Omit<AddressRecord, 'id'>): MailingAddressInput => ({
  address1: address.address1,
  address2: address.address2,
  city: address.city,
  company: address.companyName,
  country: address.countryCode,
  firstName: address.firstName,
  lastName: address.lastName,
  phone: address.phone,
  province: address.stateCode,
  zip: address.postalCode,
})

/*
 * Turns the service's customer, access token and addresses into the app's records. Nulls become
 * empty texts or undefined, and date texts become `Date` objects. `savedAddresses` runs each
 * address through `customerAddress` and drops those that it turns down.
 */
import { type AddressRecord, AuthType, type CustomerRecord } from '@/types'
import { readList } from '@/utils/answers'
import { getAddressResId } from '@/utils/ids'
import type { StoredCustomerToken } from '@/utils/persistentStorage'
import type { AddressFragment, CustomerFragment, SavedAddressesFragment } from '../sdk/generated/graphql'

export const sessionToken = (payload: { accessToken: string; expiresAt: string }): StoredCustomerToken => ({
  token: payload.accessToken,
  expiresAt: new Date(payload.expiresAt),
})

/**
 * The check keeps null from becoming the first day of 1970 and an empty text from becoming an
 * invalid date.
 */
export const toDate = (text?: string | null) => (text ? new Date(text) : undefined)

/**
 * The e-mail address serves as the login too. `acceptsMarketing` is true only for an explicit
 * true, so a missing answer counts as no consent.
 */
export const customer = (customer: CustomerFragment): CustomerRecord => ({
  customerId: customer.id,
  email: customer.email ?? '',
  login: customer.email ?? '',
  firstName: customer.firstName ?? '',
  lastName: customer.lastName ?? '',
  phoneHome: customer.phone ?? undefined,
  acceptsMarketing: customer.acceptsMarketing === true,
  authType: AuthType.Registered,
  creationDate: toDate(customer.createdAt),
  lastModified: toDate(customer.updatedAt),
})

/** Nothing for an address that lacks a part which a parcel needs. */
export function customerAddress(
  address?: AddressFragment | null,
  defaultId?: string,
): AddressRecord | undefined {
  if (!address) return undefined
  const { address1, city, countryCodeV2, firstName, lastName, zip, province } = address
  // An empty text counts as lacking, just like null. The check also narrows the types for the
  // record below.
  if (!address1 || !city || !countryCodeV2 || !firstName || !lastName || !zip || !province) return undefined
  return {
    preferred: defaultId === address.id,
    id: address.id,
    resourceId: getAddressResId(address.id)[0],
    address1,
    address2: address.address2 ?? undefined,
    city,
    companyName: address.company ?? undefined,
    countryCode: countryCodeV2,
    fullName: address.name ?? undefined,
    firstName,
    lastName,
    phone: address.phone ?? undefined,
    postalCode: zip,
    stateCode: province,
  }
}

/**
 * An address that was turned down becomes an empty list, which `flat` removes, so the result has
 * no gaps.
 */
export const savedAddresses = (customer: SavedAddressesFragment): AddressRecord[] =>
  readList(
    customer.addresses.edges,
    ({ node }) => customerAddress(node, customer.defaultAddress?.id) ?? [],
  ).flat()

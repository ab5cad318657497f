/*
 * Turns stored addresses and stores into the API's shapes, with a table of American states behind
 * them. findState serves both directions: stateCode uses it to store a code, and the shapes use it
 * to show the full name. A province it does not know is kept as it was written.
 */
import type { Address, Store } from '../types.ts'
import { gid, type Shape } from './schema.ts'

/**
 * Each entry is a code of two letters, one space and the name. The split below relies on the comma
 * and space between entries.
 */
const kStates =
  'AL Alabama, AK Alaska, AZ Arizona, AR Arkansas, CA California, CO Colorado, CT Connecticut, DE Delaware, ' +
  'DC District of Columbia, FL Florida, GA Georgia, HI Hawaii, ID Idaho, IL Illinois, IN Indiana, IA Iowa, ' +
  'KS Kansas, KY Kentucky, LA Louisiana, ME Maine, MD Maryland, MA Massachusetts, MI Michigan, MN Minnesota, ' +
  'MS Mississippi, MO Missouri, MT Montana, NE Nebraska, NV Nevada, NH New Hampshire, NJ New Jersey, ' +
  'NM New Mexico, NY New York, NC North Carolina, ND North Dakota, OH Ohio, OK Oklahoma, OR Oregon, ' +
  'PA Pennsylvania, RI Rhode Island, SC South Carolina, SD South Dakota, TN Tennessee, TX Texas, UT Utah, ' +
  'VT Vermont, VA Virginia, WA Washington, WV West Virginia, WI Wisconsin, WY Wyoming'
/**
 * Cutting at fixed positions keeps names of several words whole: "NY New York" gives "NY" and "New
 * York".
 */
const states = kStates.split(', ').map((entry) => ({ code: entry.slice(0, 2), name: entry.slice(3) }))

/** Takes the name or the code of a state. Other countries have provinces with the same codes. */
function findState(province: string, country = 'US') {
  if (country !== 'US') return undefined
  // The whole text has to match: " texas " and "tx" both find Texas, "Tex" finds nothing.
  const wanted = province.trim().toLowerCase()
  return states.find(({ code, name }) => code.toLowerCase() === wanted || name.toLowerCase() === wanted)
}

/** Addresses are kept with the code, as long as the service knows the state. */
export const stateCode = (province: string, country?: string) =>
  findState(province, country)?.code ?? province

/**
 * The shape does not show which address is preferred, so callers with a made-up address, such as
 * the one for an order, need not say.
 */
type PlainAddress = Omit<Address, 'preferred'>

export function mailingAddress(address: PlainAddress): Shape {
  const { id, address1, address2 = null, city, firstName, lastName, phone = null, zip } = address
  // An address without a country counts as American, both for the state and for the name shown.
  const country = address.country ?? 'US'
  const state = findState(address.province, country)
  const isAmerican = country === 'US'
  const name = `${firstName} ${lastName}`.trim()
  // Empty parts are left out of the formatted texts: Dallas with "TX" gives "Dallas, TX, United
  // States". An unknown province still shows in province, but its code is null. The country code
  // is filled just when the country is stored as two capital letters, so "Canada" gives null
  // there.
  return {
    __typename: 'MailingAddress',
    id: gid('MailingAddress', id),
    address1,
    address2,
    city,
    company: address.company ?? null,
    country: isAmerican ? 'United States' : country,
    countryCodeV2: /^[A-Z]{2}$/.test(country) ? country : null,
    firstName,
    lastName,
    formatted: [name, address.company, address1, address2, `${city} ${state?.code ?? ''} ${zip}`].filter(
      Boolean,
    ),
    formattedArea: [city, state?.code, isAmerican ? 'United States' : country].filter(Boolean).join(', '),
    latitude: null,
    longitude: null,
    name,
    phone,
    province: (state?.name ?? address.province) || null,
    provinceCode: state?.code ?? null,
    zip,
  }
}

/**
 * Stores are always shown as American, so the state is looked up without a country. A code missing
 * from the table is shown in place of the name.
 */
export const storeLocation = ({ id, name, address1, city, provinceCode, zip }: Store): Shape => ({
  id: gid('Location', id),
  name,
  address: {
    address1,
    address2: null,
    city,
    country: 'United States',
    countryCode: 'US',
    formatted: [address1, `${city} ${provinceCode} ${zip}`, 'United States'],
    latitude: null,
    longitude: null,
    phone: null,
    province: findState(provinceCode)?.name ?? provinceCode,
    provinceCode,
    zip,
  },
})

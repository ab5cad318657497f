import type { ListingLink } from '@/types'
import { asText } from '@/utils/answers'
import { hexToRGB } from '@/utils/colors'
import type { RouteParams } from './types'

type Param<Value> = {
  /** An address writes true and false where a text belongs. */
  read: (given: unknown) => Value | undefined
  /** It decides what is listed: the address bar shows it, and listings that differ in it are two pages. */
  narrows?: true
  /** Analytics hears of it with each view. */
  isReported?: true
}

function asColor(given: unknown) {
  const text = asText(given)
  return hexToRGB(text) && text
}

/** Any word can be searched for. */
const asWord = (given: unknown) => (given === undefined ? undefined : String(given))

const kParams: { [Name in keyof ListingLink]-?: Param<ListingLink[Name]> } = {
  term: { read: asWord, narrows: true, isReported: true },
  filters: { read: asText, narrows: true },
  orderBy: { read: asText, narrows: true, isReported: true },
  colorHex: { read: asColor, narrows: true },
  title: { read: asText },
  loginRequired: { read: Boolean, isReported: true },
  ref: { read: asText },
}

export const kListingParams = Object.keys(kParams) as (keyof ListingLink)[]
export const kReportedListingParams = kListingParams.filter((name) => kParams[name].isReported)
const kNarrowing = kListingParams.filter((name) => kParams[name].narrows)

export const narrowingParams = (params: RouteParams): RouteParams =>
  Object.fromEntries(kNarrowing.map((name) => [name, params[name]]))

export const readListingLink = (params: RouteParams): ListingLink =>
  Object.fromEntries(kListingParams.map((name) => [name, kParams[name].read(params[name])]))

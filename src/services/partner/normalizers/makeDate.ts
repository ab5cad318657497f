import { asNumber, asText } from '@/utils/answers'

const kDayAlone = /^\d{4}-\d{2}-\d{2}$/

/** Nothing for a date that is absent, empty, 0 or none at all. */
export function makeDate(served?: unknown): Date | undefined {
  const value = asText(served) || asNumber(served)
  if (!value) return undefined
  // Without a time the day would begin in Greenwich; with one and no zone it begins where the shopper is.
  const date = new Date(kDayAlone.test(`${value}`) ? `${value}T00:00:00` : value)
  return Number.isNaN(date.getTime()) ? undefined : date
}

import { startOfDay } from 'date-fns/startOfDay'
import { subYears } from 'date-fns/subYears'

/** `month` counts from 1. */
export type DateParts = { month: number; day: number; year: number }

const kFirstYear = 1900
const kMinAge = 18

/** Reads "MM/DD" or "MM/DD/YYYY". A part that is missing becomes no number, which no valid date has. */
export const getMonthDayYear = ({
  birthday,
  getYear,
}: {
  birthday: string
  getYear: boolean
}): DateParts => ({
  month: Number.parseInt(birthday.slice(0, 2), 10),
  day: Number.parseInt(birthday.slice(3, 5), 10),
  year: getYear ? Number.parseInt(birthday.slice(6), 10) : new Date().getFullYear(),
})

const toDate = ({ month, day, year }: DateParts) => new Date(year, month - 1, day)

/** A real day since 1900 that is over. */
export function validateDate(parts: DateParts): boolean {
  const date = toDate(parts)
  // A day that the month does not have has rolled into another month.
  const isReal = date.getMonth() === parts.month - 1
  return isReal && parts.year >= kFirstYear && date < startOfDay(new Date())
}

/** Who turns 18 today is old enough. */
export const validateMinLoyaltyAge = (parts: DateParts): boolean =>
  toDate(parts) < subYears(new Date(), kMinAge)

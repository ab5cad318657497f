import { startOfDay } from 'date-fns/startOfDay'
import { subYears } from 'date-fns/subYears'

/** `month` counts from 1. */
export type DateParts = { month: number; day: number; year: number }

const kFirstYear = 1900
const kLeapYear = 2000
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

// A day that the month does not have has rolled into another month.
const isReal = (parts: DateParts) => toDate(parts).getMonth() === parts.month - 1

/** A real day since 1900 that is over. */
export const validateDate = (parts: DateParts): boolean =>
  isReal(parts) && parts.year >= kFirstYear && toDate(parts) < startOfDay(new Date())

/** A month and a day that some year has. */
export const validateDayOfYear = (parts: DateParts): boolean => isReal({ ...parts, year: kLeapYear })

/** Who turns 18 today is old enough. */
export const validateMinLoyaltyAge = (parts: DateParts): boolean =>
  toDate(parts) < subYears(new Date(), kMinAge)

import { type FormatOptions, format } from 'date-fns/format'
import { isValid } from 'date-fns/isValid'
import { enUS } from 'date-fns/locale/en-US'
import { parseISO } from 'date-fns/parseISO'

/**
 * A date as the shopper reads it, by Unicode date patterns. A day without a time is that calendar day in
 * every time zone; a date that is missing or cannot be read gives an empty text.
 */
export function formatDate(
  date: Date | string | null | undefined,
  pattern?: string | null,
  options?: FormatOptions,
): string {
  const day = typeof date === 'string' ? parseISO(date) : date
  if (!day || !isValid(day)) return ''
  return format(day, pattern ?? 'MMM dd, yyyy', { ...options, locale: enUS })
}

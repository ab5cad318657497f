import { formatZip, stripPhoneNumber } from '@/utils/text'

const formatters: Record<string, (text: string) => string> = {
  postalCode: formatZip,
  phone: stripPhoneNumber,
}

/** Brings what is typed into a field of this name into its form. */
export const formatField = (fieldName: string, text: string) =>
  Object.hasOwn(formatters, fieldName) ? (formatters[fieldName]?.(text) ?? text) : text

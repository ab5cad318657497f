import { parsePhoneNumberFromString } from 'libphonenumber-js/min'
import { allOf, isRequired, type TextRule } from './validation'

/** Reads phone numbers as someone in the United States writes them. */
export const phoneUtil = {
  /** The number's parts, or nothing when there is no such number. */
  parse(text: string) {
    const number = parsePhoneNumberFromString(text, 'US')
    if (!number?.isValid()) return undefined
    return { nationalNumber: String(number.nationalNumber), countryCode: String(number.countryCallingCode) }
  },
}

type Messages = { default?: string; required?: string; isPhoneNumber?: string }

/** The rule for a phone number that is really in use, with one message for all or one for each fault. */
export function getPhoneSchema(messages: string | Messages): TextRule {
  const given = typeof messages === 'string' ? { default: messages } : messages
  const isNumber: TextRule = (text = '') =>
    phoneUtil.parse(text) ? undefined : (given.isPhoneNumber ?? given.default)
  return allOf(isRequired(given.required ?? given.default ?? ''), isNumber)
}

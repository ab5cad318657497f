import { translate } from '@/i18n'

/** Gives the message for a text that is not right, nothing for one that is. */
export type TextRule = (text?: string) => string | undefined

const kEmail =
  /^(([^\s"(),.:;<>@[\\\]]+(\.[^\s"(),.:;<>@[\\\]]+)*)|(".+"))@((\[(?:\d{1,3}\.){3}\d{1,3}])|(([\da-z-]+\.)+[a-z]{2,}))$/i
const kPhone = /^\+?\d[\d ]{3,20}$/

/** What a customer's name may consist of */
export const kCustomerName = /^[\s\w!#$%*^]+$/i

export const isRequired =
  (message: string): TextRule =>
  (text) =>
    text ? undefined : message

/** An absent text passes, an empty one is put to the test. */
export const hasPattern =
  (pattern: RegExp, message: string): TextRule =>
  (text) =>
    text === undefined || pattern.test(text) ? undefined : message

export const hasLength =
  (limits: { least?: number; most?: number }, message: string): TextRule =>
  (text = '') =>
    text.length < (limits.least ?? 0) || text.length > (limits.most ?? Number.POSITIVE_INFINITY)
      ? message
      : undefined

/** The rules in order: the first one that fails has the word. */
export const allOf =
  (...rules: TextRule[]): TextRule =>
  (text) => {
    for (const rule of rules) {
      const message = rule(text)
      if (message) return message
    }
    return undefined
  }

/** Rules that several forms share. Forms that look alike but refuse other texts have rules of their own. */
export const regexFormSchemaPresets = () => ({
  accountPassword: (title = translate('joinNowForm.inputTitles.password')) =>
    allOf(
      isRequired(translate('errors.requiredPassword', { title })),
      hasLength({ least: 8 }, translate('errors.tooShort', { title, least: 8 })),
      hasLength({ most: 42 }, translate('errors.tooLong', { title, most: 42 })),
    ),
  phone: hasPattern(kPhone, translate('errors.phoneNumber')),
  email: hasPattern(kEmail, translate('errors.emailAddress')),
})

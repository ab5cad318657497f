// Wrongly decoded UTF-8: each byte of a character stands as a character of its own. Only what begins like an accented
// letter, a typographic mark or an emoji counts: "CAFÉ®" is sound.
const kByte =
  '[\u0080-\u00BF\u0152\u0153\u0160\u0161\u0178\u017D\u017E\u0192\u02C6\u02DC\u2013-\u2026\u2030\u2039\u203A\u20AC\u2122]'
const kDamaged = new RegExp(`[\u00C2-\u00C5]${kByte}|\u00E2${kByte}{2}|\u00F0${kByte}{3}`, 'g')

/** What the bytes 0x80 to 0x9F look like when they are read as Windows-1252. */
const kWindowsBytes = new Map(
  [
    ...'\u20AC\u0081\u201A\u0192\u201E\u2026\u2020\u2021\u02C6\u2030\u0160\u2039\u0152\u008D\u017D\u008F\u0090\u2018\u2019\u201C\u201D\u2022\u2013\u2014\u02DC\u2122\u0161\u203A\u0153\u009D\u017E\u0178',
  ].map((character, index) => [character, 0x80 + index]),
)

function repair(damaged: string) {
  const bytes = [...damaged].map((character) => kWindowsBytes.get(character) ?? character.charCodeAt(0))
  try {
    return decodeURIComponent(bytes.map((byte) => `%${byte.toString(16).padStart(2, '0')}`).join(''))
  } catch {
    return damaged // sound letters that only look like such bytes
  }
}

/** Repairs "cafÃ©" to "café"; sound letters stay. */
export const fixCharEncodings = (text?: string) => text?.replace(kDamaged, repair).replaceAll('\u00A0', ' ')

const escapePattern = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')

/** A pattern that matches the text itself, whatever characters it holds. */
export const literalPattern = (text: string, flags?: string) => new RegExp(escapePattern(text), flags)

/** The shown title of a product: without the brand, which stands beside it. */
export function getProductTitle(title?: string, brand?: string): string {
  if (!title || !brand) return title ?? ''
  const name = brand.toLowerCase().includes('coach') ? 'coach(\\s?outlet)?' : escapePattern(brand)
  return fixCharEncodings(title.replace(new RegExp(`${name}\\s+`, 'i'), '').trim()) ?? ''
}

export const isContentfulString = (value: unknown): value is string =>
  typeof value === 'string' && value.trim() !== ''

export const upperFirst = (text: string) => text.charAt(0).toUpperCase() + text.slice(1)

/** "girls-shoes" and "girlsShoes" both give "Girls Shoes". */
export const startCase = (text: string) =>
  (text.replace(/([a-z\d])([A-Z])/g, '$1 $2').match(/[\p{L}\p{N}]+/gu) ?? []).map(upperFirst).join(' ')

export const stripHttpPrefix = (text: string) => text.replace(/^https?:\/\//, '')
export const hasHttpPrefix = (text: string) => /^https?:\/\//.test(text)

/** Takes the slashes out of a typed date. */
export const stripDashes = (text: string) => text.replaceAll('/', '')

/** The digits of a number, and the "+" before the code of its country. */
export const dialedNumber = (text: string) =>
  `${text.trimStart().startsWith('+') ? '+' : ''}${text.replace(/\D/g, '')}`

/** The ten digits of a US number, without its country code. One of another country stays whole. */
export function stripPhoneNumber(text: string) {
  const number = dialedNumber(text)
  if (/^\+(?!1)/.test(number)) return number
  const digits = number.replace('+', '')
  return (digits.length > 10 ? digits.replace(/^1/, '') : digits).slice(0, 10)
}

export function normalizePhoneNumber(text: string) {
  const digits = stripPhoneNumber(text)
  if (digits.startsWith('+')) return text
  if (digits.length < 4) return digits
  const [area, exchange, line] = [digits.slice(0, 3), digits.slice(3, 6), digits.slice(6)]
  return line ? `${area} ${exchange}-${line}` : `${area} ${exchange}`
}

export function formatZip(text: string) {
  if (text.length === 6 && text.endsWith('-')) return text.slice(0, 5)
  if (text.length <= 5) return text
  const digits = text.replaceAll('-', '')
  return `${digits.slice(0, 5)}-${digits.slice(5)}`
}

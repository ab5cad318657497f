import { AsYouType } from 'libphonenumber-js/min'
import { useTextInput } from '@/components/TextInput'
import { translate } from '@/i18n'
import { getPhoneSchema } from '@/utils/phone'

export const usePhoneInput = () =>
  useTextInput('', getPhoneSchema(translate('addPhoneNumber.inputError')), formatPhoneInput)

const keysOf = (text: string) => text.replace(/[^\d#*+,;]/g, '')

function formatPhoneInput(text: string, previous: string) {
  const keys = keysOf(text)
  // The formatter would put a deleted bracket or dash back at once, and Backspace would never get past it.
  if (text.length === previous.length - 1 && keys === keysOf(previous)) return text
  const formatter = new AsYouType('US')
  return [...keys].reduce((_, key) => formatter.input(key), '').trim()
}

import { useState } from 'react'
import { reportError } from '@/utils/errors'

/** Gives the message for a text that is not right, nothing for one that is. */
export type TextSchema = (text: string) => string | undefined

type Transform = (text: string, previous: string) => string | undefined

type Check = { text?: string; schema?: TextSchema; message?: string }

/** One field outside a form: spread the result onto a `FormTextInput`. */
export function useTextInput(initialValue = '', schema?: TextSchema, transform?: Transform) {
  const [value, setValue] = useState(initialValue)
  const [touched, setTouched] = useState(false)
  const [check, setCheck] = useState<Check>({})

  if (schema && (check.text !== value || check.schema !== schema)) {
    const next = { text: value, schema, message: validate(schema, value, check.message) }
    setCheck(next)
    // A text that is right may be sent at once, without leaving the field first.
    if (!next.message) setTouched(true)
  }
  return {
    value,
    touched,
    errorsMessage: check.message,
    onChangeText: (text: string) => setValue(transform?.(text, value) ?? text),
    onBlur: () => setTouched(true),
  }
}

function validate(schema: TextSchema, text: string, previousMessage?: string) {
  try {
    return schema(text)
  } catch (error) {
    reportError(error)
    return previousMessage
  }
}

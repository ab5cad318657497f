import { useState } from 'react'
import { reportError } from '@/utils/errors'

/** Gives the message for a text that is not right, nothing for one that is. */
export type TextSchema = (text: string) => string | undefined

type Transform = (text: string, previous: string) => string | undefined

/** One field outside a form: spread the result onto a `FormTextInput`. */
export function useTextInput(initialValue = '', schema?: TextSchema, transform?: Transform) {
  const [value, setValue] = useState(initialValue)
  const [touched, setTouched] = useState(false)
  const [lastMessage, setLastMessage] = useState<string>()

  // By what the schema says, not by which it is: callers make theirs anew with each drawing.
  const message = schema && validate(schema, value, lastMessage)
  if (message !== lastMessage) setLastMessage(message)
  // A text that is right may be sent at once, without leaving the field first.
  if (schema && !message && !touched) setTouched(true)
  return {
    value,
    touched,
    errorsMessage: message,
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

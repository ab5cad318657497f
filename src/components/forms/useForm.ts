import { useState } from 'react'
import { announce } from '@/platform/announcer'
import { createSingleRun, noop } from '@/utils/async'
import { type FieldName, fieldPaths, valueAt, withValueAt } from './fieldPaths'

export type FormErrors<Values> = { [Name in FieldName<Values>]?: string }

/** What the service has against the form as a whole; `about` may say where it is best shown. */
export type FormRefusal = { message: string; about?: string }

export type FormField = ReturnType<ReturnType<typeof useForm>['field']>

type Settings<Values> = {
  initialValues: Values
  /** Gives the message of each field that is not right. */
  validate: (values: Values) => FormErrors<Values>
  /** Runs only with values that are right. */
  onSubmit: (values: Values) => Promise<unknown>
}

/**
 * The state of a form. A field's message belongs on the screen once the field was visited; an attempt to send
 * the form visits them all.
 */
export function useForm<Values extends object>({ initialValues, validate, onSubmit }: Settings<Values>) {
  const [first] = useState(initialValues)
  const [values, setValues] = useState(first)
  const [touched, setTouched] = useState<{ [Name in FieldName<Values>]?: boolean }>({})
  const [refusals, setRefusals] = useState<FormErrors<Values>>({})
  const [formRefusal, setFormRefusal] = useState<FormRefusal>()
  const [runAlone] = useState(createSingleRun)
  const [isSubmitting, setIsSubmitting] = useState(false)
  const mistakes = validate(values)
  const isValid = !Object.values(mistakes).some(Boolean)
  const errorOf = (name: FieldName<Values>) => mistakes[name] ?? refusals[name]

  const setField = (name: string, value: unknown) => {
    setValues((current) => withValueAt(current, name, value))
    setRefusals((current) => ({ ...current, [name]: undefined }))
    setFormRefusal(undefined)
  }
  const touch = (name: FieldName<Values>) => {
    setTouched((current) => ({ ...current, [name]: true }))
    setFormRefusal(undefined)
  }
  const send = () => {
    const names = fieldPaths(values) as FieldName<Values>[]
    setTouched(Object.fromEntries(names.map((name) => [name, true])) as typeof touched)
    setFormRefusal(undefined)
    if (!isValid) {
      // A message that still stands at its field is not read out by itself again.
      for (const message of names.map(errorOf)) if (message) announce(message)
      return undefined
    }
    setRefusals({})
    setIsSubmitting(true)
    return onSubmit(values)
      .then(noop)
      .finally(() => setIsSubmitting(false))
  }

  return {
    values,
    errorOf,
    touched,
    isValid,
    isSubmitting,
    isUntouched: values === first && Object.keys(touched).length === 0,
    setField,
    /** Messages of the service for single fields; each goes when its field is changed. */
    setRefusals,
    formRefusal,
    /** It goes when any field is changed or left, and with the next attempt. */
    setFormRefusal,
    /** What a text field needs to take part. */
    field: (name: FieldName<Values>) => ({
      formFieldName: name,
      onChangeField: setField,
      value: String(valueAt(values, name) ?? ''),
      errorsMessage: errorOf(name),
      touched: touched[name],
      onBlur: () => touch(name),
    }),
    submit: async () => runAlone(send),
  }
}

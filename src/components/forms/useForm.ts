import { useState } from 'react'

type FieldName<Values> = keyof Values & string

export type FormErrors<Values> = { [Name in FieldName<Values>]?: string }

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
  const [isSubmitting, setIsSubmitting] = useState(false)
  const mistakes = validate(values)
  const isValid = !Object.values(mistakes).some(Boolean)
  const errorOf = (name: FieldName<Values>) => mistakes[name] ?? refusals[name]

  const setField = (name: string, value: unknown) => {
    setValues((current) => ({ ...current, [name]: value }))
    setRefusals((current) => ({ ...current, [name]: undefined }))
  }
  const touch = (name: FieldName<Values>) => setTouched((current) => ({ ...current, [name]: true }))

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
    /** What a text field needs to take part. */
    field: (name: FieldName<Values>) => ({
      formFieldName: name,
      setFormikField: setField,
      value: String(values[name] ?? ''),
      errorsMessage: errorOf(name),
      touched: touched[name],
      onBlur: () => touch(name),
    }),
    async submit() {
      if (isSubmitting) return
      setTouched(Object.fromEntries(Object.keys(values).map((name) => [name, true])) as typeof touched)
      if (!isValid) return
      setRefusals({})
      setIsSubmitting(true)
      await onSubmit(values).finally(() => setIsSubmitting(false))
    },
  }
}

import { useState } from 'react'
import { useForm } from '@/components/forms'
import type { AddressRecord } from '@/types'
import { isEqual } from '@/utils/isEqual'
import { type AddressFormValues, addressFormSchema, addressFormValues } from './addressFormSchema'

/** Whether the form is ready to be sent is judged when a field is left, not while it is typed into. */
export function useAddressForm(
  address: AddressRecord | undefined,
  onSubmit: (values: AddressFormValues) => Promise<unknown>,
) {
  const [initialValues] = useState(() => addressFormValues(address))
  const form = useForm({
    initialValues,
    validate: (values: AddressFormValues) => addressFormSchema(values, address && initialValues),
    onSubmit,
  })
  const [isReady, setIsReady] = useState(false)

  const leave = (name: keyof AddressFormValues) => {
    form.field(name).onBlur()
    setIsReady(form.isValid && !isEqual(form.values, initialValues))
  }
  const setPreferred = (preferred: boolean) => {
    form.setField('preferred', preferred)
    setIsReady(form.isValid)
  }
  /** What a saved address lacks keeps it from being updated, which has to be explained at once. */
  const isTold = (name: keyof AddressFormValues) =>
    Boolean(form.touched[name] || (address && form.values[name] === initialValues[name]))
  return { ...form, initialValues, isReady, leave, setPreferred, isTold }
}

export type AddressFormState = ReturnType<typeof useAddressForm>

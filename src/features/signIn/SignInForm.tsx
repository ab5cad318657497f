import { type ComponentProps, useState } from 'react'
import type { CustomerRecord } from '@/types'
import { reportError } from '@/utils/errors'
import { SignInComponent } from './SignInComponent'
import { useArrival } from './useArrival'
import { useSignIn } from './useSignIn'

type Props = Omit<ComponentProps<typeof SignInComponent>, 'error' | 'onLogin'> & {
  onSuccess: (customer: CustomerRecord) => unknown
}

/** The sign-in form with the account behind it. */
export function SignInForm({ onSuccess, ...texts }: Props) {
  const [error, setError] = useState<unknown>()
  const signIn = useSignIn()
  const track = useArrival(onSuccess)
  const attempt = async (email: string, password: string) => {
    setError(undefined)
    await track(signIn(email, password)).then(onSuccess, (failure) => {
      reportError(failure)
      setError(failure)
    })
  }
  return <SignInComponent {...texts} error={error} onLogin={attempt} />
}

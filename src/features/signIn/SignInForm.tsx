import type { ComponentProps } from 'react'
import { selectAccountError } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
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
  const error = useAppSelector(selectAccountError)
  const signIn = useSignIn()
  const track = useArrival(onSuccess)
  return (
    <SignInComponent
      {...texts}
      error={error}
      onLogin={(email, password) => track(signIn(email, password)).then(onSuccess, reportError)}
    />
  )
}

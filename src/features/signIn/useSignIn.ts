import { useTrackingConsent } from '@/analytics'
import { login } from '@/store/account/accountActionFunctions'
import { selectCart } from '@/store/selectors'
import { useAppDispatch, useAppSelector } from '@/store/store'

/** Signs a customer in, and puts the e-mail address on the cart that the guest has filled. */
export function useSignIn() {
  const dispatch = useAppDispatch()
  const trackingConsent = useTrackingConsent()
  const cart = useAppSelector(selectCart)
  return (email: string, password: string) =>
    login(dispatch, email, password, false, trackingConsent, cart?.id)
}

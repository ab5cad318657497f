import { useSignInOptionsModal } from '@/navigation/useSignInOptionsModal'
import { selectCustomerId, selectIsCustomerUnknown } from '@/store/selectors'
import { reloadSession } from '@/store/session/recovery'
import { useAppSelector, useAppStore } from '@/store/store'
import { KvoError } from '@/types'
import { noop } from '@/utils/async'
import { reportError } from '@/utils/errors'

type Change = (customerId: string) => Promise<void>

/**
 * What every list of favorites does with a guest: adding asks to sign in first and goes on
 * afterwards, removing does nothing. `onLateFailure` hears when it then fails.
 */
export function useFavorites(
  isListed: boolean,
  add: Change,
  remove: Change,
  onLateFailure: (error: unknown) => void = reportError,
) {
  const customerId = useAppSelector(selectCustomerId)
  const isUnknown = useAppSelector(selectIsCustomerUnknown)
  const store = useAppStore()
  const openSignIn = useSignInOptionsModal()
  /** A press may have waited for the one before it until its customer has left. */
  const changeOwn = async (change: Change) => {
    if (customerId && customerId === selectCustomerId(store.getState())) await change(customerId)
  }

  return {
    async addToFavorites() {
      if (customerId) return changeOwn(add)
      if (isUnknown) {
        const customer = await reloadSession()
        if (selectIsCustomerUnknown(store.getState())) {
          throw new KvoError('addToFavorites', { message: 'The customer could not be read' })
        }
        if (customer) return isListed ? undefined : add(customer.customerId)
      }
      openSignIn()
        .then((customer) => {
          if (customer?.customerId && !isListed) add(customer.customerId).catch(onLateFailure)
        })
        .catch(noop) // closed without signing in
    },
    removeFromFavorites: () => changeOwn(remove),
  }
}

import { fetchStylePreferences } from '@/store/personalization/personalizationActionFunctions'
import {
  selectCustomerId,
  selectIsAccountLoading,
  selectIsCustomerUnknown,
  selectStylePreferences,
} from '@/store/selectors'
import { reloadSession } from '@/store/session/recovery'
import { useAppDispatch, useAppSelector } from '@/store/store'
import { reportError } from '@/utils/errors'

/**
 * The shopper's answers to the quiz. As long as they are neither there nor have failed to load, they are on their way:
 * only `preferences` can tell that there are none.
 */
export function useStylePreferences() {
  const dispatch = useAppDispatch()
  const customerId = useAppSelector(selectCustomerId)
  const isUnknown = useAppSelector(selectIsCustomerUnknown)
  const isAccountLoading = useAppSelector(selectIsAccountLoading)
  const { value: preferences, loading, error } = useAppSelector(selectStylePreferences)
  const hasEnded = isUnknown ? !isAccountLoading : !loading && error !== undefined
  return {
    preferences,
    hasFailed: !preferences && hasEnded,
    // Whose they are has to be known first.
    retry: () =>
      isUnknown ? reloadSession() : fetchStylePreferences(dispatch, customerId).catch(reportError),
  }
}

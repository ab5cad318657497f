import { useTrackingConsent } from '@/analytics'
import { reportError } from '@/utils/errors'
import { useAppDispatch } from '../store'
import { loadUserData } from './loadUserData'

/** Asks again who is shopping, and for all that is theirs: after a start that failed at it, nobody knows. */
export function useReloadSession() {
  const dispatch = useAppDispatch()
  const trackingConsent = useTrackingConsent()
  return () => loadUserData(dispatch, Boolean(trackingConsent)).catch(reportError)
}

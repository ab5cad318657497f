import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useState } from 'react'
import { klaviyo } from '@/analytics'
import { useNotificationPermission } from '@/features/permissions/permissionHooks'
import { push } from '@/platform/push'
import { createPushSubscription, fetchPushSubscriptions, selectPushPreferences } from '@/store/loyalty'
import { selectCustomerId } from '@/store/selectors'
import { useAppDispatch, useAppSelector } from '@/store/store'
import { PushChannel } from '@/types'
import { ContainerKeys } from '@/utils/containers'
import { reportError } from '@/utils/errors'
import { type PermissionResult, RESULTS } from '@/utils/permissions'
import { useStorageItem } from '@/utils/useStorageItem'

const kNotPermitted: PermissionResult[] = [RESULTS.BLOCKED, RESULTS.DENIED, RESULTS.LOADING]

/** Whether a member is to be offered notifications about deals, and the two answers to that offer. */
export function usePushOffer() {
  const dispatch = useAppDispatch()
  const customerId = useAppSelector(selectCustomerId)
  const subscriptions = useAppSelector(selectPushPreferences)
  const [status, requestPermission] = useNotificationPermission()
  const [isDismissed, isReading, setDismissed] = useStorageItem<boolean>(
    ContainerKeys.DismissedNotifyIncentive,
  )
  const [isRequested, setIsRequested] = useState(false)
  const [hasFailed, setHasFailed] = useState(false)

  // Also when the customer is found on a page that is open already
  useFocusEffect(
    useCallback(() => {
      if (customerId) fetchPushSubscriptions(dispatch, customerId).catch(reportError)
    }, [dispatch, customerId]),
  )
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new permission brings a new registration
  useEffect(() => push.onDeviceToken(klaviyo.registerDeviceToken), [status])

  const optIn = async () => {
    setIsRequested(true)
    setHasFailed(false)
    const permission = status === RESULTS.GRANTED ? status : await requestPermission()
    if (permission !== RESULTS.GRANTED || !customerId) return
    for (const channel of Object.values(PushChannel)) {
      createPushSubscription(dispatch, channel, customerId).catch((error) => {
        reportError(error)
        if (channel === PushChannel.DEALS) setHasFailed(true)
      })
    }
    await push.enableNotifications()
  }

  const isNotified = !kNotPermitted.includes(status) && subscriptions.value?.[PushChannel.DEALS]?.active
  const isAsking = status === RESULTS.LOADING
  return {
    loading: subscriptions.loading || isReading,
    isOffered: Boolean(customerId) && !isDismissed && !isNotified,
    offer: {
      onDismiss: () => setDismissed(true).catch(reportError),
      onOptIn: () => optIn().catch(reportError),
      optInFailed: hasFailed,
      optInDisabled: isAsking,
      optInLoading: isRequested && isAsking,
    },
  }
}

import { useEffect } from 'react'
import { View } from 'react-native'
import { klaviyo } from '@/analytics'
import { Link, LoadFailure, Text, WriteFailure } from '@/components'
import { useNotificationPermission } from '@/features/permissions'
import { permissions } from '@/platform/permissions'
import { push } from '@/platform/push'
import {
  createPushSubscription,
  deletePushSubscription,
  fetchPushSubscriptions,
  selectPushPreferences,
} from '@/store/loyalty'
import { useAppDispatch, useAppSelector } from '@/store/store'
import { PushChannel } from '@/types'
import { isAndroid, RESULTS, reportError, useAttempt } from '@/utils'
import { NotificationType } from './NotificationType'
import { PreferencesGhost } from './PreferencesGhost'
import { $notificationSettings } from './styles'
import { useFreshOnAppear } from './useFreshOnAppear'

export const kPushChannels = Object.values(PushChannel)

export function PushPreferences({ customerId }: { customerId: string }) {
  const dispatch = useAppDispatch()
  const { value: subscriptions, error, loading } = useAppSelector(selectPushPreferences)
  const { attempt, hasFailed, forget } = useAttempt()
  const { isRefreshing, refresh } = useFreshOnAppear(() => {
    forget()
    return fetchPushSubscriptions(dispatch, customerId)
  })
  const [status, requestPermission] = useNotificationPermission()
  const isAllowed = status === RESULTS.GRANTED

  useEffect(() => {
    if (isAllowed) push.enableNotifications().catch(reportError)
  }, [isAllowed])
  useEffect(() => push.onDeviceToken(klaviyo.registerDeviceToken), [])

  const turnOn = async (channel: PushChannel) => {
    if (!isAllowed && (await requestPermission()) !== RESULTS.GRANTED) return
    await attempt(() => createPushSubscription(dispatch, channel, customerId))
  }
  const turnOff = (channel: PushChannel) =>
    attempt(() => deletePushSubscription(dispatch, channel, customerId))

  if (isRefreshing) return <PreferencesGhost subjects={kPushChannels} />
  if (!subscriptions) return <LoadFailure onRetry={refresh} style={$notificationSettings.failure} />
  return (
    <>
      {error !== undefined && !hasFailed && <WriteFailure style={$notificationSettings.block} />}
      {status === RESULTS.BLOCKED && <BlockedBanner />}
      {kPushChannels.map((channel) => (
        <NotificationType
          key={channel}
          subject={channel}
          value={isAllowed && Boolean(subscriptions[channel]?.active)}
          disabled={loading || status === RESULTS.LOADING}
          onSwitchPress={(isOn) => (isOn ? turnOn(channel) : turnOff(channel))}
        />
      ))}
      {hasFailed && <WriteFailure style={$notificationSettings.block} />}
    </>
  )
}

const BlockedBanner = () => (
  <View style={$notificationSettings.notice}>
    <Text
      type="bodySm"
      tx="notifications.pushBlockedBannerText"
      txOptions={{ platform: isAndroid ? 'Android' : 'iOS' }}
    />
    <Link
      type="bodySmMedium"
      underline
      titleTx="notifications.goToSettings"
      onPress={() => permissions.openSettings().catch(reportError)}
    />
  </View>
)

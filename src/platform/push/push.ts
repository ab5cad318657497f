import Airship, { EventType, iOS, PermissionStatus } from '@ua/react-native-airship'
import { Platform } from 'react-native'
import { colors } from '@/theme/colors'
import type { PushService } from './types'

// The picture is put into the native project by `plugins/androidNotification.js`.
const notificationConfig = { icon: 'ic_notification', accentColor: `#FF${colors.bannerGradient[0].slice(1)}` }

export const push: PushService = {
  async takeOff(settings) {
    await Airship.takeOff({ ...settings, android: { notificationConfig } })
  },
  async getStatus() {
    const status = await Airship.push.getNotificationStatus()
    return {
      allowed: status.areNotificationsAllowed,
      refused: status.notificationPermissionStatus === PermissionStatus.Denied,
      enabled: status.isUserNotificationsEnabled,
    }
  },
  enableNotifications: () => Airship.push.setUserNotificationsEnabled(true),
  async requestPermission() {
    if (Platform.OS === 'ios') {
      const { Alert, Badge, Sound } = iOS.NotificationOption
      await Airship.push.iOS.setNotificationOptions([Alert, Badge, Sound])
    }
    // The service remembers that it has asked; the system does not tell afterwards.
    await Airship.push.enableUserNotifications()
  },
  setUser: (customerNumber) => Airship.contact.identify(customerNumber),
  resetUser: () => Airship.contact.reset(),
  associateId: (name, id) => Airship.analytics.associateIdentifier(name, id),
  forgetId: (name) => Airship.analytics.associateIdentifier(name),
  addCustomEvent: (event) => Airship.analytics.addCustomEvent(event),
  onDeepLink(listener) {
    const subscription = Airship.addListener(EventType.DeepLink, ({ deepLink }) => {
      if (deepLink) listener(deepLink)
    })
    return () => subscription.remove()
  },
  onDeviceToken(listener) {
    if (Platform.OS !== 'ios') return () => undefined
    const subscription = Airship.addListener(EventType.PushTokenReceived, ({ pushToken }) =>
      listener(pushToken),
    )
    return () => subscription.remove()
  },
}

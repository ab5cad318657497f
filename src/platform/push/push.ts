import Airship, { EventType, iOS, PermissionStatus } from '@ua/react-native-airship'
import { Platform } from 'react-native'
import { colors } from '@/theme/colors'
import type { PushService } from './types'

// The picture is put into the native project by `plugins/androidNotification.js`.
const notificationConfig = { icon: 'ic_notification', accentColor: `#FF${colors.bannerGradient[0].slice(1)}` }

const linkListeners = new Set<(link: string) => void>()
/** Of a message that was pressed while the app had no window: the next one opens it. */
let waitingLink: string | undefined
let isHearing = false

/** For the life of the script: the library gives links to nobody once its only listener has gone with a window. */
function hearLinks() {
  if (isHearing) return
  isHearing = true
  Airship.addListener(EventType.DeepLink, ({ deepLink }) => {
    if (!linkListeners.size) waitingLink = deepLink
    else if (deepLink) for (const listener of linkListeners) listener(deepLink)
  })
}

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
    hearLinks()
    linkListeners.add(listener)
    if (waitingLink) listener(waitingLink)
    waitingLink = undefined
    return () => linkListeners.delete(listener)
  },
  onDeviceToken(listener) {
    if (Platform.OS !== 'ios') return () => undefined
    const subscription = Airship.addListener(EventType.PushTokenReceived, ({ pushToken }) =>
      listener(pushToken),
    )
    return () => subscription.remove()
  },
}

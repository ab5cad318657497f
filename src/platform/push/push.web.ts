import { recordCall } from '../recorder'
import { onEvent } from '../recorder/live'
import type { PushService } from './types'

const record = async (call: string, ...args: unknown[]) => {
  await recordCall('push', call, ...args)
}

let enabled = false

export const push: PushService = {
  takeOff: (settings) => record('takeOff', settings),
  async getStatus() {
    const { state } = await navigator.permissions.query({ name: 'notifications' })
    return { allowed: state === 'granted', refused: state === 'denied', enabled }
  },
  async enableNotifications() {
    await record('enableNotifications')
    enabled = true
  },
  async requestPermission() {
    await Notification.requestPermission()
  },
  setUser: (customerNumber) => record('setUser', customerNumber),
  resetUser: () => record('resetUser'),
  associateId: (name, id) => record('associateId', name, id),
  forgetId: (name) => record('forgetId', name),
  addCustomEvent: (event) => record('addCustomEvent', event),
  onDeepLink: (listener) =>
    onEvent('push', ({ deepLink }) => {
      if (deepLink) listener(deepLink)
    }),
  onDeviceToken: () => () => undefined,
}

import type { Agreed } from '@/types'

export type TakeOffSettings = {
  default: { appKey: string; appSecret: string }
  site: 'us' | 'eu'
  urlAllowListScopeOpenUrl: string[]
}

export type PushEvent = {
  eventName: string
  eventValue?: number
  transactionId?: string
  properties: Record<string, string | number>
}

export type NotificationStatus = {
  /** The system lets the app notify. */
  allowed: boolean
  /** The shopper was asked and refused. */
  refused: boolean
  /** The push service sends notifications to this device. */
  enabled: boolean
}

export type PushService = {
  takeOff(settings: TakeOffSettings): Promise<void>
  getStatus(): Promise<NotificationStatus>
  /** Switches notifications on at the service, once the system allows them. */
  enableNotifications(): Promise<void>
  /** Asks the shopper to allow notifications. */
  requestPermission(): Promise<void>
  /** Ties this device to a customer's number. */
  setUser(customerNumber: Agreed<string>): Promise<void>
  resetUser(): Promise<void>
  /** Lets the service find the shopper by the id of another one. */
  associateId(name: string, id: Agreed<string>): Promise<void>
  forgetId(name: string): Promise<void>
  addCustomEvent(event: Agreed<PushEvent>): Promise<void>
  /** Hears of links in messages that the shopper pressed. Gives back what ends it. */
  onDeepLink(listener: (link: string) => void): () => void
  /** iOS only: hears of the token under which the system delivers to this device. */
  onDeviceToken(listener: (token: string) => void): () => void
}

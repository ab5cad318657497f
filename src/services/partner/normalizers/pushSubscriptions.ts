import type { PushSubscription, PushSubscriptions } from '@/types'

export const pushSubscriptions = (subscriptions: PushSubscription[]): PushSubscriptions =>
  Object.fromEntries(subscriptions.map((subscription) => [subscription.channelId, subscription]))

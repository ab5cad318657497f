import type { PushSubscriptions } from '@/types'
import { asText, readList, required, type Served } from '@/utils/answers'

export const pushSubscriptions = (served: Served[]): PushSubscriptions =>
  Object.fromEntries(
    readList(served, ({ channelId, active }) => {
      const id = required(asText(channelId), 'channel of a subscription')
      return [id, { channelId: id, active: active === true }]
    }),
  )

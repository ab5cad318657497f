import { recordCall } from '../recorder'
import type { SmsService } from './types'

const record = async (call: string, ...args: unknown[]) => {
  await recordCall('sms', call, ...args)
}

export const sms: SmsService = {
  initialize: (settings) => record('initialize', settings),
  identify: (customer) => record('identify', customer),
  triggerCreative: () => record('triggerCreative'),
  clearUser: () => record('clearUser'),
}

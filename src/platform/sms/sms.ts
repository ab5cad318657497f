import { NativeModules } from 'react-native'
import type { SmsService } from './types'

/** The maker gives its library to its customers only, so the native shell may have been built without it. */
type NativeSms = {
  initialize(settings: { attentiveDomain: string; mode: string }): void
  identify(identifiers: { email: string; shopifyId?: string }): void
  triggerCreative(): void
  clearUser(): void
}

function nativeSms(): NativeSms {
  const sms: NativeSms | undefined = NativeModules.AttentiveReactNativeSdk
  if (!sms) throw new Error('The native module AttentiveReactNativeSdk is missing')
  return sms
}

export const sms: SmsService = {
  initialize: async ({ domain, mode }) => nativeSms().initialize({ attentiveDomain: domain, mode }),
  identify: async (customer) => nativeSms().identify(customer),
  triggerCreative: async () => nativeSms().triggerCreative(),
  clearUser: async () => nativeSms().clearUser(),
}

import { Klaviyo } from 'klaviyo-react-native-sdk'
import type { EmailService } from './types'

export const email: EmailService = {
  async setUserWithEmail(address) {
    // The service ignores an empty address and would keep the last one.
    if (address) Klaviyo.setEmail(address)
    else Klaviyo.resetProfile()
  },
  registerDeviceToken: async (token) => Klaviyo.setPushToken(token),
}

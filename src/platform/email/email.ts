import type { EmailService } from './types'

// Not linked on Android, where loading the package would throw.
const loadSdk = () =>
  (require('klaviyo-react-native-sdk') as typeof import('klaviyo-react-native-sdk')).Klaviyo

export const email: EmailService = {
  async setUserWithEmail(address) {
    const sdk = loadSdk()
    // The service ignores an empty address and would keep the last one.
    if (address) sdk.setEmail(address)
    else sdk.resetProfile()
  },
  registerDeviceToken: async (token) => loadSdk().setPushToken(token),
}

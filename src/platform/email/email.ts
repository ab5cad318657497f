import type { EmailService } from './types'

// Not linked on Android, where loading the package would throw.
const loadSdk = () =>
  (require('klaviyo-react-native-sdk') as typeof import('klaviyo-react-native-sdk')).Klaviyo

export const email: EmailService = {
  setUserWithEmail: async (address) => loadSdk().setEmail(address),
  resetUser: async () => loadSdk().resetProfile(),
  registerDeviceToken: async (token) => loadSdk().setPushToken(token),
}

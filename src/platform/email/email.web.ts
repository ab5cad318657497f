import { recordCall } from '../recorder'
import type { EmailService } from './types'

export const email: EmailService = {
  async setUserWithEmail(address) {
    await recordCall('email', 'setUserWithEmail', address)
  },
  async resetUser() {
    await recordCall('email', 'resetUser')
  },
  async registerDeviceToken(token) {
    await recordCall('email', 'registerDeviceToken', token)
  },
}

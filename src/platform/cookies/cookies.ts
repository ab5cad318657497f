import { Networking, Platform } from 'react-native'
import type { Cookies } from './types'

export const cookies: Cookies = {
  async clear() {
    if (Platform.OS === 'ios') {
      const { default: manager } = await import('@preeternal/react-native-cookie-manager')
      await manager.clearAllStores()
    } else {
      // All web views share one lasting store with the app's own requests.
      await new Promise((resolve) => Networking.clearCookies(resolve))
    }
  },
}

import { requireNativeModule } from 'expo'
import { Networking, Platform } from 'react-native'
import type { Cookies } from './types'

/** Of our own: `modules/web-storage` */
type WebStorage = { clear(): Promise<void> }

export const cookies: Cookies = {
  async clear() {
    if (Platform.OS === 'ios') {
      const { default: manager } = await import('@preeternal/react-native-cookie-manager')
      await manager.clearAllStores()
    } else {
      await Promise.all([
        // All web views share one lasting store with the app's own requests.
        new Promise((resolve) => Networking.clearCookies(resolve)),
        requireNativeModule<WebStorage>('WebStorage').clear(),
      ])
    }
  },
}

import { Platform } from 'react-native'
import type { Cookies } from './types'

export const cookies: Cookies = {
  async remove(address, name) {
    // Android's web views share no session with the shop's pages.
    if (Platform.OS !== 'ios') return
    const { default: manager } = await import('@preeternal/react-native-cookie-manager')
    await manager.clearByName(address, name, { iosCookieStore: 'webKit' })
  },
}

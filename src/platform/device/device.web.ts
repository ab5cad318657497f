import { nativeConfig } from '../nativeConfig'
import type { Device } from './types'

/** The browser stands in for an Android phone, so that every Android rule can be tried there. */
export const device: Device = {
  isAndroid: true,
  isIOS: false,
  platform: 'android',
  systemVersion: '34',
  bundleId: nativeConfig.KVO_BUNDLE_PACKAGE ?? '',
  version: nativeConfig.KVO_VERSION_NAME ?? '',
  maker: 'Web',
  model: 'Browser',
  async uniqueId() {
    const id = localStorage.getItem('deviceId') ?? crypto.randomUUID()
    localStorage.setItem('deviceId', id)
    return id
  },
}

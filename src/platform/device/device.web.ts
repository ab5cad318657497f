import { nativeConfig } from '../nativeConfig'
import type { Device } from './types'

/** The browser stands in for an Android phone, so that every Android rule can be tried there. */
export const device: Device = {
  initialMetrics: {
    frame: { x: 0, y: 0, width: window.innerWidth, height: window.innerHeight },
    insets: { top: 0, right: 0, bottom: 0, left: 0 },
  },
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

import type { Metrics } from 'react-native-safe-area-context'

export type Device = {
  /** The window as it is at the start, so that the first drawing has its place already. */
  initialMetrics: Metrics | null
  isAndroid: boolean
  isIOS: boolean
  platform: 'android' | 'ios'
  /** As the system reports it: on Android the API level. */
  systemVersion: string
  bundleId: string
  version: string
  /** Who made the device, and what they call it. */
  maker: string
  model: string
  /** Tells this device from all others, for as long as the app stays installed. */
  uniqueId(): Promise<string>
}

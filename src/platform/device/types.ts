export type Device = {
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

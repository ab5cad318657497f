export type Device = {
  isAndroid: boolean
  isIOS: boolean
  platform: 'android' | 'ios'
  /** As the system reports it: on Android the API level. */
  systemVersion: string
  bundleId: string
  version: string
}

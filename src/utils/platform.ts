import { device } from '@/platform/device'

export const { isAndroid, isIOS } = device

/** How web pages shown in the app recognize it. */
export const getUserAgent = () =>
  `App ${device.bundleId} v${device.version} (${device.platform}/${device.systemVersion})`

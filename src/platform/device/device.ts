import * as Application from 'expo-application'
import { Platform } from 'react-native'
import { initialWindowMetrics } from 'react-native-safe-area-context'
import type { Device } from './types'

// Only Android tells.
const { Manufacturer = 'Apple', Model = 'iPhone' } = Platform.constants as {
  Manufacturer?: string
  Model?: string
}

export const device: Device = {
  initialMetrics: initialWindowMetrics,
  isAndroid: Platform.OS === 'android',
  isIOS: Platform.OS === 'ios',
  platform: Platform.OS === 'ios' ? 'ios' : 'android',
  systemVersion: String(Platform.Version),
  bundleId: Application.applicationId ?? '',
  version: Application.nativeApplicationVersion ?? '',
  maker: Manufacturer,
  model: Model,
  uniqueId: async () =>
    Platform.OS === 'ios' ? ((await Application.getIosIdForVendorAsync()) ?? '') : Application.getAndroidId(),
}

import * as Application from 'expo-application'
import { Platform } from 'react-native'
import type { Device } from './types'

export const device: Device = {
  isAndroid: Platform.OS === 'android',
  isIOS: Platform.OS === 'ios',
  platform: Platform.OS === 'ios' ? 'ios' : 'android',
  systemVersion: String(Platform.Version),
  bundleId: Application.applicationId ?? '',
  version: Application.nativeApplicationVersion ?? '',
}

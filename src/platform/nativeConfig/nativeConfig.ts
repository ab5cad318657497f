import Constants from 'expo-constants'
import type { NativeConfig } from './types'

export const nativeConfig: NativeConfig = Constants.expoConfig?.extra?.corvane ?? {}

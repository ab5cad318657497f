import { BackHandler, Platform } from 'react-native'
import type { HardwareBack } from './types'

export const hardwareBack: HardwareBack = {
  listen(onBack) {
    if (Platform.OS === 'ios') return () => undefined
    const subscription = BackHandler.addEventListener('hardwareBackPress', onBack)
    return () => subscription.remove()
  },
  // The system itself hands the button to the uppermost `Modal`.
  addLayer: () => () => undefined,
  exitApp: () => BackHandler.exitApp(),
}

import { NativeModules, Platform } from 'react-native'

type KeyboardManager = { setToolbarPreviousNextButtonEnable(enabled: boolean): void }

/** The toolbar belongs to the iOS shell of the app; other systems have no such buttons. */
export function enablePreviousNext() {
  if (Platform.OS !== 'ios') return
  const manager: KeyboardManager | undefined = NativeModules.ReactNativeKeyboardManager
  manager?.setToolbarPreviousNextButtonEnable(true)
}

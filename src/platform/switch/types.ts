import type { SwitchProps } from 'react-native'

export type PlatformSwitchProps = SwitchProps & {
  trackColor: { true: string; false: string }
  thumbColor: string
}

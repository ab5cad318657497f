export { PlatformSwitch } from './PlatformSwitch'
export type { PlatformSwitchProps } from './types'

import type { ReactNode } from 'react'
import { Switch } from 'react-native'
import type { PlatformSwitchProps } from './types'

export const PlatformSwitch = (props: PlatformSwitchProps): ReactNode => <Switch {...props} />

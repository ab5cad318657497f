import type { ReactElement } from 'react'
import { RefreshControl as SystemRefreshControl } from 'react-native'
import { colors } from '@/theme/colors'
import type { RefreshControlProps } from './types'

// The scrolling view adds properties of its own, which have to reach the system's control.
export function RefreshControl(props: RefreshControlProps): ReactElement {
  return <SystemRefreshControl colors={[colors.iconPrimary]} tintColor={colors.iconPrimary} {...props} />
}

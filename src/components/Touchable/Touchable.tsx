import type { ComponentRef, Ref } from 'react'
import { TouchableOpacity, type TouchableOpacityProps } from 'react-native'
import { controls } from '@/platform/controls'
import { HitArea, type Reach } from './HitArea'

type Props = Omit<TouchableOpacityProps, 'hitSlop'> & {
  hitSlop?: Reach
  ref?: Ref<ComponentRef<typeof TouchableOpacity>>
}

/** A row, card or picture that can be pressed: it dims under the finger, without a ripple or a change of size. */
export const Touchable = ({ activeOpacity = 0.7, hitSlop, disabled, children, ...rest }: Props) => (
  <TouchableOpacity
    accessibilityRole="button"
    {...rest}
    {...controls.disabledState(disabled)}
    activeOpacity={activeOpacity}
  >
    {hitSlop && !disabled && <HitArea reach={hitSlop} />}
    {children}
  </TouchableOpacity>
)

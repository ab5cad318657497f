import type { ReactNode } from 'react'
import { View, type ViewStyle } from 'react-native'
import { colors } from '@/theme/colors'
import type { PlatformSwitchProps } from './types'

/** The browser's own check box, which brings keys and focus along, under a drawing of the switch. */
export function PlatformSwitch({
  value = false,
  onValueChange,
  disabled,
  trackColor,
  thumbColor,
  style,
  testID,
  accessibilityLabel,
  'aria-label': label = accessibilityLabel,
}: PlatformSwitchProps): ReactNode {
  const backgroundColor = value ? trackColor.true : trackColor.false
  return (
    <View style={[$track, { backgroundColor }, disabled && { opacity: 0.5 }, style]}>
      <View
        style={[$thumb, { backgroundColor: thumbColor, transform: [{ translateX: value ? kTravel : 0 }] }]}
      />
      <input
        type="checkbox"
        role="switch"
        data-testid={testID}
        aria-label={label}
        aria-checked={value}
        checked={value}
        aria-disabled={disabled ?? false} // a disabled one would lose the focus while it works
        onChange={(event) => !disabled && onValueChange?.(event.target.checked)}
        style={touchArea}
      />
    </View>
  )
}

const kTravel = 16
const moving = { transitionProperty: 'transform', transitionDuration: '100ms' }

const $track: ViewStyle = { width: 36, height: 20, padding: 2, borderRadius: 10 }
const $thumb: ViewStyle = {
  width: 16,
  height: 16,
  borderRadius: 8,
  boxShadow: `0 1px 3px ${colors.shadowThirdOpacity}`,
  ...moving,
}
const touchArea = {
  appearance: 'none',
  position: 'absolute',
  inset: '-12px -4px',
  margin: 0,
  borderRadius: 12,
  cursor: 'pointer',
} as const

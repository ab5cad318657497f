/*
 * Draws a radio button with its label and reports when it is chosen. It keeps no state: the owner
 * of the group passes `checked` and must change it after `onChangeField`, or the icon stays as it
 * was. Remaining props reach the `Pressable` and may replace its role and checked state, while
 * `onPress` and `style` are combined with the component's own.
 */
import type { ReactNode } from 'react'
import { type GestureResponderEvent, Pressable, type PressableProps, StyleSheet } from 'react-native'
import { controls } from '@/platform/controls'
import { spacing } from '@/theme/layout'
import { Icon } from '../Icon'
import { Text, type TextProps } from '../Text'

export type RadioProps = Omit<PressableProps, 'children' | 'onPress'> & {
  checked?: boolean
  /**
   * The function form gets `checked`, so the label can differ for the chosen option.
   */
  renderLabel?: ReactNode | ((checked: boolean) => ReactNode)
  labelProps?: TextProps
  /** Key of this option, handed to `onChangeField` when it is chosen. */
  formFieldName?: string
  onChangeField?: (formFieldName?: string) => void
  /** Called before `onChangeField`; without an event when a key was pressed. */
  onPress?: (event?: GestureResponderEvent) => void
}

/** One option of a group of which one is chosen. */
export function Radio({
  checked = false,
  renderLabel,
  labelProps,
  formFieldName,
  onChangeField,
  onPress,
  style,
  ...rest
}: RadioProps) {
  // Serves both touch and the space key, so the two report alike. An option that is already
  // checked reports again.
  const press = (event?: GestureResponderEvent) => {
    onPress?.(event)
    onChangeField?.(formFieldName)
  }
  return (
    <Pressable
      accessibilityRole="radio"
      aria-checked={checked}
      {...controls.pressBySpace(press)}
      {...rest}
      onPress={press}
      style={(state) => [$radio.row, typeof style === 'function' ? style(state) : style]}
    >
      <Icon icon={checked ? 'checkmarkCircleChecked' : 'radioUnchecked'} />
      <Text type="bodySm" {...labelProps} style={[$radio.label, labelProps?.style]}>
        {typeof renderLabel === 'function' ? renderLabel(checked) : renderLabel}
      </Text>
    </Pressable>
  )
}

export const $radio = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: spacing.extraSmall },
  label: { flexShrink: 1, marginLeft: spacing.extraSmall },
})

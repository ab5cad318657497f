/*
 * Draws a pressable row of icon and label that keeps no state of its own. Touch and the space key
 * run through the same press function, which tells the caller first and then hands the negated
 * value to the form. The row changes once the caller passes the new checked back.
 */
import type { ReactNode } from 'react'
import { type GestureResponderEvent, Pressable, type PressableProps, StyleSheet } from 'react-native'
import { controls } from '@/platform/controls'
import { spacing } from '@/theme/layout'
import { Icon } from '../Icon'
import { Text, type TextProps } from '../Text'
import { HitArea } from '../Touchable'

type Props = Omit<PressableProps, 'children' | 'onPress'> & {
  checked?: boolean
  formFieldName?: string
  /** Sets a field of the caller's form; the new state comes back by `checked`. */
  onChangeField?: (field: string, value: boolean) => void
  /** Called before the form's field is set; without an event when a key was pressed. */
  onPress?: (event?: GestureResponderEvent) => void
  /**
   * A function receives the current state, so the label can differ between checked and unchecked.
   */
  renderLabel?: ReactNode | ((checked: boolean) => ReactNode)
  labelProps?: TextProps
}

/**
 * The rest props are spread after the role, the checked state and the key handling, so a caller
 * can replace those. A style given as a function is called here, because a style array cannot hold
 * functions.
 */
export function Checkbox({
  checked = false,
  formFieldName = '',
  onChangeField,
  onPress,
  renderLabel,
  labelProps,
  style,
  ...rest
}: Props) {
  const press = (event?: GestureResponderEvent) => {
    onPress?.(event)
    // The value is derived from the prop: with checked false the form gets true.
    onChangeField?.(formFieldName, !checked)
  }
  return (
    <Pressable
      accessibilityRole="checkbox"
      aria-checked={checked}
      {...controls.pressBySpace(press)}
      {...rest}
      onPress={press}
      style={(state) => [$checkbox.container, typeof style === 'function' ? style(state) : style]}
    >
      <HitArea reach="auto" />
      <Icon icon={checked ? 'checkboxChecked' : 'checkboxUnchecked'} />
      <Text type="bodySm" {...labelProps} style={[$checkbox.label, labelProps?.style]}>
        {typeof renderLabel === 'function' ? renderLabel(checked) : renderLabel}
      </Text>
    </Pressable>
  )
}

const $checkbox = StyleSheet.create({
  container: { flexDirection: 'row', alignItems: 'center', paddingVertical: spacing.extraSmall },
  label: { flexShrink: 1, paddingHorizontal: spacing.medium },
})

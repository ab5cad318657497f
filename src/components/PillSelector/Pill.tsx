/*
 * Draws one labelled pill and reports its presses, keeping no state of its own. The caller passes
 * `selected`, which decides the accessibility state, the border and background, and the text type,
 * and gets `value` back unchanged with each press.
 */
import { Pressable, type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native'
import { controls } from '@/platform/controls'
import { Text } from '../Text'
import { $pillSelector } from './styles'

export type PillProps<Value = string> = {
  label: string
  value: Value
  selected?: boolean
  /** Takes what the pill was before the press; the caller flips it. */
  onPillPress?: (value: Value, wasSelected: boolean) => void
  /**
   * Laid last over the pill, so it also wins over the selected look.
   */
  styleContainer?: StyleProp<ViewStyle>
  styleText?: StyleProp<TextStyle>
}

export function Pill<Value>({
  label,
  value,
  selected = false,
  onPillPress,
  styleContainer,
  styleText,
}: PillProps<Value>) {
  return (
    <Pressable
      accessibilityLabel={label}
      accessibilityRole="button"
      {...controls.selectedState(selected)}
      onPress={() => onPillPress?.(value, selected)}
    >
      <View style={[$pillSelector.pill, selected && $pillSelector.selected, styleContainer]}>
        <Text type={selected ? 'bodyMedium' : 'body'} text={label} style={styleText} />
      </View>
    </Pressable>
  )
}

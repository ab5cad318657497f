import {
  type AccessibilityRole,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import { controls } from '@/platform/controls'
import { colors } from '@/theme/colors'
import { Icon } from '../Icon'
import { Text } from '../Text'
import { Touchable } from '../Touchable'

export type SelectableRowProps = {
  title: string
  selected?: boolean
  onPress?: () => void
  accessibilityLabel?: string
  accessibilityRole?: AccessibilityRole
  style?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
  selectedTextStyle?: StyleProp<TextStyle>
}

export const SelectableRow = ({
  title,
  selected,
  onPress,
  accessibilityLabel = title,
  accessibilityRole = 'button',
  style,
  textStyle,
  selectedTextStyle,
}: SelectableRowProps) => (
  <Touchable
    accessibilityLabel={accessibilityLabel}
    accessibilityRole={accessibilityRole}
    {...controls.selectedState(selected)}
    onPress={onPress}
    style={[$selectableRow.container, style]}
  >
    <Text text={title} style={[$selectableRow.title, textStyle, selected && selectedTextStyle]} />
    {selected ? (
      <Icon icon="checkmarkCircleChecked" size={20} style={$selectableRow.check} />
    ) : (
      <View style={$selectableRow.circle} />
    )}
  </Touchable>
)

const $selectableRow = StyleSheet.create({
  container: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 50,
    borderBottomWidth: 1,
    borderBottomColor: colors.bordersLight,
  },
  title: { flexShrink: 1, marginLeft: 10, fontSize: 16 },
  check: { width: 20, marginRight: 16 },
  circle: {
    width: 14,
    height: 14,
    marginRight: 19,
    borderWidth: 1,
    borderRadius: 7,
    borderColor: colors.iconSecondary,
  },
})

import { use } from 'react'
import { Image, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { translate } from '@/i18n'
import { ProductOptionsContext } from '@/store/productOptions'
import { colors } from '@/theme/colors'
import { iconRegistry } from '@/theme/generated/pictures'
import { spacing } from '@/theme/layout'
import type { ProductOption, SelectedOption } from '@/types'

type Props = {
  option: ProductOption
  /** What is chosen */
  value?: SelectedOption
  /** In place of the option's own name */
  title?: string
  /** Without it, an option that leaves no choice is disabled. */
  disabled?: boolean
  onPress: (option: ProductOption) => void
  style?: StyleProp<ViewStyle>
}

/** Shows what is chosen of an option, and leads to its other values. */
export function ProductOptionButton({
  option,
  value,
  title = option.name,
  disabled = option.values.length < 2,
  onPress,
  style,
}: Props) {
  const { isBuying } = use(ProductOptionsContext)
  const chosen = value
    ? (option.values.find((one) => one.value === value.value)?.name ?? '')
    : translate('pdp.optionPicker.selectOption', { name: title })
  return (
    <Touchable
      disabled={disabled || isBuying}
      onPress={() => onPress(option)}
      style={[$optionButton.container, style]}
    >
      <Text numberOfLines={1} text={`${title}: ${chosen}`} style={$optionButton.text} />
      <Image
        source={iconRegistry.arrowDown}
        style={{ tintColor: disabled ? colors.iconInactive : colors.iconActive }}
      />
    </Touchable>
  )
}

const $optionButton = StyleSheet.create({
  container: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.extraSmall,
    minHeight: 48,
    paddingHorizontal: spacing.medium,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: colors.bordersPrimary,
  },
  text: { flexShrink: 1 },
})

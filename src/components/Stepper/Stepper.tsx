import { useState } from 'react'
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { translate } from '@/i18n'
import { colors } from '@/theme/colors'
import { iconRegistry } from '@/theme/generated/pictures'
import { spacing } from '@/theme/layout'
import { Text } from '../Text'
import { Touchable } from '../Touchable'

type Props = {
  count?: number
  minQty?: number
  maxQty?: number
  /** Takes the count that the shopper asks for; it shows once it comes back as `count`. */
  onChange?: (count: number) => void
  style?: StyleProp<ViewStyle>
}

export function Stepper({ count, minQty, maxQty, onChange, style }: Props) {
  const shown = count ?? minQty ?? 0
  const [isTurned, setIsTurned] = useState(false)
  const change = (next: number) => {
    setIsTurned(true)
    onChange?.(next)
  }
  return (
    <View style={[$stepper.container, style]}>
      <StepButton
        label={translate('a11y.ui.decrease')}
        icon={iconRegistry.minus}
        disabled={typeof minQty === 'number' && shown <= minQty}
        onPress={() => change(shown - 1)}
      />
      <Text announced={isTurned} type="bodyMedium" center text={String(shown)} style={$stepper.count} />
      <StepButton
        label={translate('a11y.ui.increase')}
        icon={iconRegistry.plus}
        disabled={typeof maxQty === 'number' && shown >= maxQty}
        onPress={() => change(shown + 1)}
      />
    </View>
  )
}

type ButtonProps = { label: string; icon: typeof iconRegistry.plus; disabled: boolean; onPress: () => void }

const StepButton = ({ label, icon, disabled, onPress }: ButtonProps) => (
  <Touchable
    accessibilityLabel={label}
    activeOpacity={0.5}
    disabled={disabled}
    onPress={onPress}
    style={$stepper.button}
  >
    <Image
      source={icon}
      resizeMode="contain"
      style={[$stepper.icon, { tintColor: disabled ? colors.iconInactive : colors.iconActive }]}
    />
  </Touchable>
)

const $stepper = StyleSheet.create({
  container: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    borderWidth: 1,
    borderRadius: 4,
    borderColor: colors.bordersPrimary,
  },
  button: { padding: spacing.medium },
  icon: { width: 16, height: 16 },
  count: { minWidth: 12, marginHorizontal: spacing.extraSmall, marginVertical: spacing.small },
})

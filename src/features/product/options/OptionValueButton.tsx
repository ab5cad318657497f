import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { translate } from '@/i18n'
import { useAppSize } from '@/platform/appSize'
import { controls } from '@/platform/controls'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'

const kColumns = 3
const kHeight = 48

type Props = {
  name: string
  isSelected: boolean
  /** No other value can be chosen for now. */
  isBusy: boolean
  isAvailable: boolean
  onPress: () => void
}

/** A value that is not available can be looked at: only the selected one cannot be pressed. */
export function OptionValueButton({ name, isSelected, isBusy, isAvailable, onPress }: Props) {
  const window = useAppSize()
  const width = Math.floor(
    (window.width - 2 * spacing.medium - (kColumns - 1) * spacing.extraSmall) / kColumns,
  )
  return (
    <Touchable
      {...controls.selectedState(isSelected)}
      {...controls.hint(isAvailable ? undefined : translate('common.soldOut'))}
      disabled={isSelected || isBusy}
      onPress={onPress}
      style={[$value.container, { width }, isSelected && $value.selected]}
    >
      {!isAvailable && <Diagonal width={width} />}
      <Text
        type={isSelected ? 'bodyMedium' : 'body'}
        center
        text={name}
        style={!isAvailable && [$value.unavailable, isSelected && $value.ground]}
      />
    </Touchable>
  )
}

/** From corner to corner; the name that lies over it interrupts it. */
const Diagonal = ({ width }: { width: number }) => (
  <View
    style={[
      $value.diagonal,
      {
        width: Math.hypot(width, kHeight),
        transform: [{ rotate: `${-Math.atan2(kHeight, width)}rad` }],
      },
    ]}
  />
)

const $value = StyleSheet.create({
  container: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: kHeight,
    paddingVertical: spacing.extraSmall,
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: 4,
    borderColor: colors.bordersPrimary,
  },
  selected: { borderColor: colors.bordersActive, backgroundColor: colors.buttonBackground },
  unavailable: {
    paddingHorizontal: spacing.small,
    color: colors.textDisabled,
    backgroundColor: colors.systemBackgroundPrimary,
  },
  ground: { backgroundColor: colors.buttonBackground },
  diagonal: { position: 'absolute', height: 1, backgroundColor: colors.bordersPrimary },
})

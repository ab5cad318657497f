import { use } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { translate } from '@/i18n'
import { controls } from '@/platform/controls'
import { Photo } from '@/platform/photo'
import { ProductOptionsContext } from '@/store/productOptions'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'
import type { OptionValue } from '@/types'

const kSwatchSize = 44

/** The colors of a product as small pictures of it. */
export function ProductColorSwatches({ containerStyle }: { containerStyle?: StyleProp<ViewStyle> }) {
  const { colorOption, selectedOptions, getOptionAvailability, setOption, isBuying } =
    use(ProductOptionsContext)
  if (!colorOption) return null
  const { id, name, values } = colorOption
  const chosen = selectedOptions[id]?.value
  return (
    <View style={[$swatches.container, containerStyle]}>
      <Text
        type="bodyMedium"
        text={`${name}: ${chosen ?? translate('pdp.selectColor')}`}
        style={$swatches.title}
      />
      <View style={$swatches.row}>
        {values.map((value) => (
          <Swatch
            key={value.value}
            color={value}
            isSelected={!!chosen && chosen === value.value}
            isBusy={isBuying}
            isAvailable={getOptionAvailability(id, value)}
            onPress={() => setOption({ name: id, value: value.value })}
          />
        ))}
      </View>
    </View>
  )
}

type SwatchProps = {
  color: OptionValue
  isSelected: boolean
  isBusy: boolean
  isAvailable: boolean
  onPress: () => void
}

const Swatch = ({ color, isSelected, isBusy, isAvailable, onPress }: SwatchProps) => (
  <Touchable
    accessibilityLabel={translate('a11y.product.colorSwatch', { color: color.name })}
    {...controls.selectedState(isSelected)}
    {...controls.hint(isAvailable ? undefined : translate('common.soldOut'))}
    disabled={isSelected || isBusy}
    onPress={onPress}
    style={[$swatches.frame, isSelected && $swatches.selected]}
  >
    <View style={$swatches.ground}>
      <View style={[$swatches.picture, !isAvailable && $swatches.faded]}>
        {color.swatch?.uri ? <Photo uri={color.swatch.uri} /> : null}
      </View>
      <View style={$swatches.shade} />
      {!isAvailable && <View style={$swatches.strike} />}
    </View>
  </Touchable>
)

const $swatches = StyleSheet.create({
  container: { gap: spacing.small },
  title: { textTransform: 'capitalize' },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.extraSmall },
  frame: { padding: 3, borderWidth: 1, borderRadius: 4, borderColor: colors.transparent },
  selected: { borderColor: colors.bordersActive },
  ground: {
    alignItems: 'center',
    justifyContent: 'center',
    width: kSwatchSize,
    height: kSwatchSize,
    overflow: 'hidden',
    borderRadius: 2,
  },
  shade: { ...StyleSheet.absoluteFill, backgroundColor: colors.productImageOverlay },
  picture: { width: kSwatchSize, height: kSwatchSize },
  faded: { opacity: 0.5 },
  strike: {
    position: 'absolute',
    width: kSwatchSize,
    height: 2,
    backgroundColor: colors.textDisabled,
    transform: [{ rotate: '135deg' }],
  },
})

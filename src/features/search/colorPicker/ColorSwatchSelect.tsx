import { Image, StyleSheet, View } from 'react-native'
import { ColorSwatch } from '@/components/ColorSwatch'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { translate } from '@/i18n'
import { controls } from '@/platform/controls'
import { colors } from '@/theme/colors'
import { iconRegistry } from '@/theme/generated/pictures'
import { spacing } from '@/theme/layout'
import type { SwatchColor } from '@/types'

type Props = {
  color: SwatchColor
  selected: boolean
  /** Takes what the swatch was before the press; the caller flips it. */
  onColorPress: (color: SwatchColor, wasSelected: boolean) => void
}

export function ColorSwatchSelect({ color, selected, onColorPress }: Props) {
  const { title, value, image } = color
  const isDark = value === 'black' || image !== undefined
  return (
    <Touchable
      accessibilityRole={controls.imageButtonRole}
      accessibilityLabel={translate('a11y.product.filter', { title })}
      accessibilityState={{ selected }}
      aria-pressed={selected}
      onPress={() => {
        if (title) onColorPress(color, selected)
      }}
      style={$colorSwatchSelect.container}
    >
      <View style={[$colorSwatchSelect.frame, selected && $colorSwatchSelect.selected]}>
        <ColorSwatch color={color} style={$colorSwatchSelect.swatch} />
        {selected && (
          <View style={[$colorSwatchSelect.check, isDark && $colorSwatchSelect.overlay]}>
            {isDark ? (
              <Image source={iconRegistry.checkmarkLight} style={$colorSwatchSelect.lightTick} />
            ) : (
              <Image source={iconRegistry.checkmarkDark24Px} />
            )}
          </View>
        )}
      </View>
      <Text type="caption" center text={title} style={$colorSwatchSelect.title} />
    </Touchable>
  )
}

const kFrameSize = 54
const kSwatchSize = 46

const $colorSwatchSelect = StyleSheet.create({
  container: { alignItems: 'center', gap: spacing.tiny },
  frame: {
    alignItems: 'center',
    justifyContent: 'center',
    width: kFrameSize,
    height: kFrameSize,
    borderWidth: 1,
    borderRadius: kFrameSize / 2,
    borderColor: colors.bordersLight,
  },
  selected: { borderColor: colors.bordersActive },
  swatch: { width: kSwatchSize, height: kSwatchSize, borderRadius: kSwatchSize / 2 },
  check: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    width: kSwatchSize,
    height: kSwatchSize,
    borderRadius: kSwatchSize / 2,
  },
  overlay: { backgroundColor: colors.swatchCheckOverlay },
  lightTick: { tintColor: colors.systemBackgroundPrimary },
  title: { textTransform: 'capitalize' },
})

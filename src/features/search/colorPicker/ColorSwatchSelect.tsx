import { Image, StyleSheet, View } from 'react-native'
import { ColorSwatch } from '@/components/ColorSwatch'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { translate } from '@/i18n'
import { controls } from '@/platform/controls'
import { useColorSwatchCms } from '@/services/dato'
import { colors } from '@/theme/colors'
import { iconRegistry } from '@/theme/generated/pictures'
import { spacing } from '@/theme/layout'
import type { SwatchColor } from '@/types'
import { hexToRGB } from '@/utils/colors'

type Props = {
  color: SwatchColor
  selected: boolean
  /** Takes what the swatch was before the press; the caller flips it. */
  onColorPress: (color: SwatchColor, wasSelected: boolean) => void
}

export function ColorSwatchSelect({ color, selected, onColorPress }: Props) {
  const { title, value, image } = color
  const { value: known } = useColorSwatchCms()
  const hexCode = color.hexCode ?? known?.[value ?? '']?.hexCode
  const isDark = value === 'black' || image !== undefined || isDarkColor(hexCode)
  return (
    <Touchable
      accessibilityRole={controls.imageButtonRole}
      accessibilityLabel={translate('a11y.product.filter', { title })}
      {...controls.selectedState(selected)}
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

/** By the weights with which the eye sees red, green and blue. */
function isDarkColor(hexCode?: string) {
  const rgb = hexToRGB(hexCode)
  return rgb !== undefined && 0.299 * rgb[0] + 0.587 * rgb[1] + 0.114 * rgb[2] < 128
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

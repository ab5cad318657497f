import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { FilterActions } from '@/features/listing/refinement'
import { useAppSize } from '@/platform/appSize'
import { colors } from '@/theme/colors'
import { spacing, utilityStyles } from '@/theme/layout'
import { ColorPanel } from './ColorPanel'
import { HueSlider } from './HueSlider'
import { hexToHsv, hsvToHex, randomColor } from './hsv'

// The panel is square: on a low screen it leaves room for the buttons below it.
const kHighestShare = 0.42

type Props = {
  /** The color in force; without one the picker begins with any color. */
  initialColor?: string
  onApply: (hex: string) => void
  /** Without it there is nothing to clear. */
  onClear?: () => void
}

export function ColorHexPicker({ initialColor, onApply, onClear }: Props) {
  const window = useAppSize()
  const [color, setColor] = useState(() => hexToHsv(initialColor) ?? randomColor())
  const size = Math.min(window.width - 2 * spacing.large, window.height * kHighestShare)

  const hex = hsvToHex(color)
  const initial = hexToHsv(initialColor)
  const isUnchanged = initial !== undefined && hsvToHex(initial) === hex
  return (
    <ScrollView style={utilityStyles.flex}>
      <GestureHandlerRootView style={[$colorHexPicker.controls, { width: size }]}>
        <View style={[$colorHexPicker.preview, { backgroundColor: hex }]} />
        <ColorPanel size={size} color={color} onChange={setColor} />
        <HueSlider length={size} hue={color.hue} onChange={(hue) => setColor({ ...color, hue })} />
      </GestureHandlerRootView>
      <FilterActions
        onApply={() => onApply(hex)}
        onClear={onClear}
        applyDisabled={isUnchanged}
        clearDisabled={!initialColor}
      />
    </ScrollView>
  )
}

const $colorHexPicker = StyleSheet.create({
  // Gesture roots fill what is around them unless told otherwise.
  controls: {
    flex: 0,
    flexBasis: 'auto',
    alignSelf: 'center',
    gap: spacing.medium,
    paddingVertical: spacing.large,
  },
  preview: { height: 40, borderWidth: 1, borderRadius: 4, borderColor: colors.bordersLight },
})

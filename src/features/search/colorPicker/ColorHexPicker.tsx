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

/** What the preview, the slider and the gaps take beside the panel */
const kRoomAround = 132
const kLowestPanel = 96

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
  const [room, setRoom] = useState<number>()
  const width = window.width - 2 * spacing.large
  // The panel is square, unless the screen is too low for that.
  const height = Math.min(width, Math.max((room ?? window.height) - kRoomAround, kLowestPanel))

  const hex = hsvToHex(color)
  const initial = hexToHsv(initialColor)
  const isUnchanged = initial !== undefined && hsvToHex(initial) === hex
  return (
    <View style={utilityStyles.flex}>
      <ScrollView
        style={utilityStyles.flex}
        onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.height)}
      >
        <GestureHandlerRootView style={[$colorHexPicker.controls, { width }]}>
          <View style={[$colorHexPicker.preview, { backgroundColor: hex }]} />
          <ColorPanel width={width} height={height} color={color} onChange={setColor} />
          <HueSlider length={width} hue={color.hue} onChange={(hue) => setColor({ ...color, hue })} />
        </GestureHandlerRootView>
      </ScrollView>
      <FilterActions
        onApply={() => onApply(hex)}
        onClear={onClear}
        applyDisabled={isUnchanged}
        clearDisabled={!initialColor}
      />
    </View>
  )
}

const $colorHexPicker = StyleSheet.create({
  // Gesture roots fill what is around them unless told otherwise.
  controls: {
    flex: 0,
    flexBasis: 'auto',
    alignSelf: 'center',
    gap: spacing.medium,
    paddingTop: spacing.medium,
    paddingBottom: spacing.extraSmall,
  },
  preview: { height: 40, borderWidth: 1, borderRadius: 4, borderColor: colors.bordersLight },
})

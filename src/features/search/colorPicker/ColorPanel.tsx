import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, View } from 'react-native'
import { GestureDetector } from 'react-native-gesture-handler'
import { sliderProps } from '@/features/listing/refinement'
import { translate } from '@/i18n'
import { type HSV, hsvToHex, pureHue } from './hsv'
import { $colorThumb, percentAt, placeOf } from './thumb'
import { useTouchPlace } from './useTouchPlace'

const kThumbSize = 30

type Props = { width: number; height: number; color: HSV; onChange: (color: HSV) => void }

/** All shades of a hue: fuller to the right, darker downwards. */
export function ColorPanel({ width, height, color, onChange }: Props) {
  const { hue, saturation, brightness } = color
  const drag = useTouchPlace(({ x, y }) =>
    onChange({
      hue,
      saturation: percentAt(x, width, kThumbSize),
      brightness: 100 - percentAt(y, height, kThumbSize),
    }),
  )
  const percent = { minimum: 0, maximum: 100 }
  const $place = {
    left: placeOf(saturation, width, kThumbSize),
    top: placeOf(100 - brightness, height, kThumbSize),
    width: kThumbSize,
    height: kThumbSize,
  }
  return (
    <GestureDetector gesture={drag}>
      <View style={[$colorPanel.panel, { width, height, backgroundColor: pureHue(hue) }]}>
        <LinearGradient
          colors={['#FFFFFF', '#FFFFFF00']}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={StyleSheet.absoluteFill}
        />
        <LinearGradient colors={['#00000000', '#000000']} style={StyleSheet.absoluteFill} />
        {/* One thumb for the finger; for keys and screen readers a slider for each direction. */}
        <View
          {...sliderProps({
            label: translate('a11y.filter.saturation'),
            value: saturation,
            ...percent,
            onChange: (value) => onChange({ ...color, saturation: value }),
          })}
          style={[$colorThumb.thumb, $place, { backgroundColor: hsvToHex(color) }]}
        />
        <View
          {...sliderProps({
            label: translate('a11y.filter.brightness'),
            value: brightness,
            ...percent,
            onChange: (value) => onChange({ ...color, brightness: value }),
          })}
          style={[$colorThumb.thumb, $place]}
        />
      </View>
    </GestureDetector>
  )
}

const $colorPanel = StyleSheet.create({ panel: { borderRadius: 4, overflow: 'hidden', cursor: 'pointer' } })

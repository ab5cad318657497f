import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, View } from 'react-native'
import { GestureDetector } from 'react-native-gesture-handler'
import { HitArea } from '@/components/Touchable'
import { sliderProps } from '@/features/listing/refinement'
import { translate } from '@/i18n'
import { pureHue } from './hsv'
import { $colorThumb, percentAt, placeOf } from './thumb'
import { useTouchPlace } from './useTouchPlace'

const kThickness = 20
const kCircle = 360
const kRainbow = [0, 60, 120, 180, 240, 300, 360].map(pureHue) as [string, string, ...string[]]

type Props = { length: number; hue: number; onChange: (hue: number) => void }

export function HueSlider({ length, hue, onChange }: Props) {
  const drag = useTouchPlace(({ x }) => onChange((kCircle * percentAt(x, length, kThickness)) / 100))
  return (
    <GestureDetector gesture={drag}>
      <View style={[$hueSlider.track, { width: length }]}>
        <LinearGradient
          colors={kRainbow}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={$hueSlider.rainbow}
        />
        <View
          {...sliderProps({
            label: translate('a11y.filter.hue'),
            value: hue,
            minimum: 0,
            maximum: kCircle,
            onChange,
          })}
          style={[
            $colorThumb.thumb,
            $hueSlider.thumb,
            { left: placeOf((100 * hue) / kCircle, length, kThickness), backgroundColor: pureHue(hue) },
          ]}
        />
        <HitArea reach="auto" />
      </View>
    </GestureDetector>
  )
}

const $hueSlider = StyleSheet.create({
  track: { height: kThickness, cursor: 'pointer' },
  rainbow: { ...StyleSheet.absoluteFill, borderRadius: kThickness / 2 },
  thumb: { top: 0, width: kThickness, height: kThickness },
})

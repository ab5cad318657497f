import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler'
import { HitArea } from '@/components/Touchable'
import { colors } from '@/theme/colors'
import { sliderProps } from './sliderProps'

const kThumbSize = 24
const kHeight = 44

type Props = {
  minimum: number
  maximum: number
  low: number
  high: number
  /** Of the track, in points */
  length: number
  /** Names of the two thumbs */
  labels: [low: string, high: string]
  describe: (value: number) => string
  /** Follows every movement of either thumb. */
  onChange: (low: number, high: number) => void
}

type Grip = { thumb?: 'low' | 'high'; start: number; offset: number }

/** Chooses a range of whole numbers with two thumbs, which never pass one another. */
export function RangeSlider({ minimum, maximum, low, high, length, labels, describe, onChange }: Props) {
  const grip = useRef<Grip>({ start: 0, offset: 0 })
  const perUnit = length / Math.max(maximum - minimum, 1)
  const place = { low: (low - minimum) * perUnit, high: (high - minimum) * perUnit }

  const setLow = (value: number) => onChange(Math.min(value, high), high)
  const setHigh = (value: number) => onChange(low, Math.max(value, low))

  const grab = (x: number) => {
    // Thumbs that lie on one another are told apart by the way the finger goes.
    const areApart = place.high - place.low > kThumbSize / 2
    const isNearLow = Math.abs(x - place.low) < Math.abs(x - place.high)
    const thumb = areApart ? (isNearLow ? 'low' : 'high') : undefined
    grip.current = { thumb, start: x, offset: thumb ? x - place[thumb] : 0 }
  }
  const drag = (x: number) => {
    const { start } = grip.current
    if (!grip.current.thumb && x !== start) {
      const thumb = x < start ? 'low' : 'high'
      grip.current = { thumb, start, offset: start - place[thumb] }
    }
    const { thumb, offset } = grip.current
    if (!thumb) return
    const value = Math.round(minimum + (x - offset) / perUnit)
    const inside = Math.min(Math.max(value, minimum), maximum)
    if (thumb === 'low') setLow(inside)
    else setHigh(inside)
  }
  const pan = usePanGesture({
    runOnJS: true,
    minDistance: 1, // the first movement counts, before the sheet around it takes the finger
    maxPointers: 1,
    onBegin: ({ x }) => grab(x),
    onUpdate: ({ x }) => drag(x),
  })
  return (
    <GestureDetector gesture={pan}>
      <View style={[$rangeSlider.container, { width: length }]}>
        <View style={$rangeSlider.track} />
        <View style={[$rangeSlider.range, { left: place.low, width: place.high - place.low }]} />
        <View
          {...sliderProps({
            label: labels[0],
            value: low,
            minimum,
            maximum: high,
            text: describe(low),
            onChange: setLow,
          })}
          style={[$rangeSlider.thumb, { left: place.low }]}
        >
          <HitArea reach="auto" />
        </View>
        <View
          {...sliderProps({
            label: labels[1],
            value: high,
            minimum: low,
            maximum,
            text: describe(high),
            onChange: setHigh,
          })}
          style={[$rangeSlider.thumb, { left: place.high }]}
        >
          <HitArea reach="auto" />
        </View>
      </View>
    </GestureDetector>
  )
}

const line = { position: 'absolute', top: (kHeight - 4) / 2, height: 4, borderRadius: 2 } as const

const $rangeSlider = StyleSheet.create({
  container: { height: kHeight },
  track: { ...line, left: 0, right: 0, backgroundColor: colors.textDisabled },
  range: { ...line, backgroundColor: colors.textPrimary },
  thumb: {
    position: 'absolute',
    top: (kHeight - kThumbSize) / 2,
    width: kThumbSize,
    height: kThumbSize,
    marginLeft: -kThumbSize / 2,
    borderRadius: kThumbSize / 2,
    backgroundColor: colors.textPrimary,
    boxShadow: `0 0 0 3px ${colors.systemBackgroundPrimary}, 0 2px 6px ${colors.shadowThirdOpacity}`,
    cursor: 'pointer',
  },
})

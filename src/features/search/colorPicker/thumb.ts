import { StyleSheet } from 'react-native'
import { colors } from '@/theme/colors'

/** The near edge of a thumb that stays inside its track. */
export const placeOf = (percent: number, length: number, thumbSize: number) =>
  (percent / 100) * (length - thumbSize)

export const percentAt = (place: number, length: number, thumbSize: number) => {
  const percent = (100 * (place - thumbSize / 2)) / Math.max(length - thumbSize, 1)
  return Math.min(Math.max(percent, 0), 100)
}

export const $colorThumb = StyleSheet.create({
  thumb: {
    position: 'absolute',
    borderWidth: 3,
    borderRadius: 15,
    borderColor: colors.systemBackgroundPrimary,
    boxShadow: `0 2px 6px ${colors.shadowThirdOpacity}`,
  },
})

/*
 * Gaps in density-independent pixels, durations, and flexbox styles of one property each that can
 * be combined with others in a style array.
 */
import { StyleSheet } from 'react-native'

export const spacing = {
  micro: 2,
  tiny: 4,
  extraSmall: 8,
  small: 12,
  medium: 16,
  large: 24,
  extraLarge: 32,
  huge: 48,
  massive: 64,
}

/** Milliseconds */
export const timing = { quickest: 200, quick: 300, medium: 750, long: 1500, longest: 3000 }

export const utilityStyles = StyleSheet.create({
  flex: { flex: 1 },
  flexGrow: { flexGrow: 1 },
  row: { flexDirection: 'row' },
})

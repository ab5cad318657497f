import { StyleSheet } from 'react-native'
import { kFontScale } from '../appSize/fontScale'
import type { ScaleText } from './types'

const kSizes = ['fontSize', 'lineHeight', 'letterSpacing'] as const

/** A browser draws letters as large as their style says, so that has to say more. */
export const scaleText: ScaleText = (style, { allowFontScaling = true, maxFontSizeMultiplier } = {}) => {
  const factor = allowFontScaling ? Math.min(kFontScale, maxFontSizeMultiplier || kFontScale) : 1
  if (factor === 1) return style
  const given = StyleSheet.flatten(style) ?? {}
  const sizes = kSizes.flatMap((name) => (given[name] ? [[name, given[name] * factor]] : []))
  return [style, Object.fromEntries(sizes)]
}

/*
 * Stretches both overlays across their parent; `full` adds an even colour where no gradient image
 * is drawn.
 */
import { StyleSheet } from 'react-native'
import { colors } from '@/theme/colors'

const cover = { ...StyleSheet.absoluteFill, width: '100%', height: '100%' } as const

export const overlayGradientStyles = StyleSheet.create({
  gradient: cover,
  full: { ...cover, backgroundColor: colors.brandBoxOverlay },
})

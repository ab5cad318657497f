import { type Insets, StyleSheet, View } from 'react-native'

/** How far beyond its edges a control can be touched. "auto" gives a small one the 44 points that a finger needs. */
export type Reach = 'auto' | number | Insets

/**
 * Stretches a pressable control beyond its edges, as the platform's own `hitSlop` does not in a browser. It comes first
 * in the control, below what can be pressed by itself.
 */
export const HitArea = ({ reach }: { reach: Reach }) => (
  <View collapsable={false} style={[$hitArea.area, reach === 'auto' ? $hitArea.smallest : edges(reach)]} />
)

function edges(reach: number | Insets) {
  const {
    top = 0,
    right = 0,
    bottom = 0,
    left = 0,
  } = typeof reach === 'number' ? { top: reach, right: reach, bottom: reach, left: reach } : reach
  return { top: -top, right: -right, bottom: -bottom, left: -left }
}

const $hitArea = StyleSheet.create({
  area: { position: 'absolute' },
  smallest: {
    top: '50%',
    left: '50%',
    width: '100%',
    height: '100%',
    minWidth: 44,
    minHeight: 44,
    transform: [{ translateX: '-50%' }, { translateY: '-50%' }],
  },
})

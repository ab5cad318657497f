import type { ComponentRef, Ref } from 'react'
import { type Insets, StyleSheet, TouchableOpacity, type TouchableOpacityProps, View } from 'react-native'

const kSmallestTarget = 44

type Props = Omit<TouchableOpacityProps, 'hitSlop'> & {
  /** How far beyond its edges it can be touched. "auto" gives something small the 44 points that a finger needs. */
  hitSlop?: 'auto' | number | Insets
  ref?: Ref<ComponentRef<typeof TouchableOpacity>>
}

/** A row, card or picture that can be pressed: it dims under the finger, without a ripple or a change of size. */
export function Touchable({ activeOpacity = 0.7, hitSlop, children, ...rest }: Props) {
  return (
    <TouchableOpacity accessibilityRole="button" {...rest} activeOpacity={activeOpacity}>
      {children}
      {/* The platform's own touch margin does nothing in a browser. */}
      {hitSlop && !rest.disabled && (
        <View collapsable={false} style={[$touchable.reach, reachStyle(hitSlop)]} />
      )}
    </TouchableOpacity>
  )
}

function reachStyle(hitSlop: 'auto' | number | Insets) {
  if (hitSlop === 'auto') return $touchable.smallestTarget
  const { top, right, bottom, left } =
    typeof hitSlop === 'number' ? { top: hitSlop, right: hitSlop, bottom: hitSlop, left: hitSlop } : hitSlop
  return { top: -(top ?? 0), right: -(right ?? 0), bottom: -(bottom ?? 0), left: -(left ?? 0) }
}

const $touchable = StyleSheet.create({
  reach: { position: 'absolute' },
  smallestTarget: {
    top: '50%',
    left: '50%',
    width: kSmallestTarget,
    height: kSmallestTarget,
    marginTop: -kSmallestTarget / 2,
    marginLeft: -kSmallestTarget / 2,
  },
})

import { LinearGradient, type LinearGradientProps } from 'expo-linear-gradient'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useLayoutState } from '@/utils/hooks'

export enum TooltipArrowSide {
  top,
  bottom,
}

type Props = {
  children?: ReactNode
  /** As the caller measured it. */
  contentHeight: number
  gradientProps: LinearGradientProps
  side: TooltipArrowSide
  /** Of the caret, from the edge; the right one counts when both are set. */
  xPositionLeft?: number
  xPositionRight?: number
}

const kCaretWidth = 14
const kCaretHeight = 7
/** A square of this size, standing on its corner, is as wide as the caret. */
const kSquare = kCaretWidth / Math.SQRT2

/** A speech bubble filled with one gradient, which its caret shares. */
export function TooltipWithGradient({
  children,
  contentHeight,
  gradientProps,
  side,
  xPositionLeft = 0,
  xPositionRight,
}: Props) {
  const [{ width }, onLayout] = useLayoutState()
  const height = contentHeight + kCaretHeight
  const isTop = side === TooltipArrowSide.top

  // Body and caret are windows onto the same gradient: `left` and `top` say where each of them stands.
  const gradientAt = (left: number, top: number) => (
    <LinearGradient
      {...gradientProps}
      style={[$tooltipWithGradient.gradient, { left: -left, top: -top, width, height }]}
    />
  )
  const caretLeft = xPositionRight ? width - xPositionRight - kCaretWidth : xPositionLeft
  const caretTop = isTop ? 0 : contentHeight
  const caretTip = isTop ? kCaretHeight : 0
  return (
    <View style={$tooltipWithGradient.container} onLayout={onLayout}>
      <View style={[$tooltipWithGradient.body, { top: isTop ? kCaretHeight : 0, height: contentHeight }]}>
        {gradientAt(0, isTop ? kCaretHeight : 0)}
      </View>
      <View style={[$tooltipWithGradient.caret, { left: caretLeft, top: caretTop }]}>
        <View style={[$tooltipWithGradient.square, { top: caretTip - kSquare / 2 }]}>
          <View style={$tooltipWithGradient.upright}>
            {gradientAt(caretLeft + kCaretWidth / 2, caretTop + caretTip)}
          </View>
        </View>
      </View>
      <View style={isTop ? { paddingTop: kCaretHeight } : { paddingBottom: kCaretHeight }}>{children}</View>
    </View>
  )
}

export const $tooltipWithGradient = StyleSheet.create({
  container: { flexGrow: 1 },
  gradient: { position: 'absolute' },
  body: { position: 'absolute', left: 0, right: 0, overflow: 'hidden' },
  caret: { position: 'absolute', width: kCaretWidth, height: kCaretHeight, overflow: 'hidden' },
  square: {
    position: 'absolute',
    left: (kCaretWidth - kSquare) / 2,
    width: kSquare,
    height: kSquare,
    overflow: 'hidden',
    transform: [{ rotate: '45deg' }],
  },
  upright: {
    position: 'absolute',
    left: kSquare / 2,
    top: kSquare / 2,
    width: 0,
    height: 0,
    transform: [{ rotate: '-45deg' }],
  },
})

import { createContext, type ReactNode, use } from 'react'
import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { colors } from '@/theme/colors'
import { Wave } from './Wave'

const BlockColor = createContext<ColorValue>(colors.productImageOverlay)

export type GhostProps = {
  /** Blocks, and the boxes that arrange them. */
  children?: ReactNode
  height?: number
  gap?: number
  containerStyle?: StyleProp<ViewStyle>
  backgroundColor?: ColorValue
  disableAnimation?: boolean
}

/** Stands in for content that is loading. */
export function Ghost({
  children,
  height,
  gap,
  containerStyle,
  backgroundColor = colors.productImageOverlay,
  disableAnimation,
}: GhostProps) {
  return (
    <View style={$ghost.container} aria-hidden>
      <BlockColor value={backgroundColor}>
        <View style={[containerStyle, { height, gap }]}>{children}</View>
      </BlockColor>
      {!disableAnimation && <Wave />}
    </View>
  )
}

export type GhostChildProps = {
  height?: ViewStyle['height']
  width?: ViewStyle['width']
  containerStyle?: StyleProp<ViewStyle>
}

export function GhostChild({ height, width, containerStyle }: GhostChildProps) {
  const backgroundColor = use(BlockColor)
  return <View style={[$ghost.block, { backgroundColor }, containerStyle, { height, width }]} />
}

const $ghost = StyleSheet.create({ container: { overflow: 'hidden' }, block: { borderRadius: 2 } })

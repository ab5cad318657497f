import { LinearGradient } from 'expo-linear-gradient'
import { Image, type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Photo } from '@/platform/photo'
import { useColorSwatchCms } from '@/services/dato'
import { colors } from '@/theme/colors'
import { imageAssets } from '@/theme/generated/pictures'
import type { SwatchColor, SwatchGradient } from '@/types'

type Props = {
  color?: SwatchColor
  /** Sets size and shape. */
  style?: StyleProp<ViewStyle>
}

/** One color as a filled shape, after its own record or, where that says nothing, after the CMS. */
export function ColorSwatch({ color, style }: Props) {
  if (!color) return null
  const $image = style as StyleProp<ImageStyle>
  if (color.image?.uri) return <Photo uri={color.image.uri} style={$image} />
  if (color.hexCode) return <Flat color={color.hexCode} style={style} />
  if (color.gradient) return <Gradient gradient={color.gradient} style={style} />
  if (color.value) return <NamedColor name={color.value} style={style} />
  return <Image source={imageAssets.defaultSwatch} style={$image} />
}

function NamedColor({ name, style }: { name: string; style?: StyleProp<ViewStyle> }) {
  const { value: known } = useColorSwatchCms()
  const { hexCode, gradient } = (known && Object.hasOwn(known, name) && known[name]) || {}
  if (!hexCode && gradient) return <Gradient gradient={gradient} style={style} />
  return <Flat color={hexCode || name} style={style} />
}

const Flat = ({ color, style }: { color: string; style?: StyleProp<ViewStyle> }) => (
  <View style={[style, { backgroundColor: color }, color === '#FFFFFF' && $colorSwatch.white]} />
)

function Gradient({ gradient, style }: { gradient: SwatchGradient; style?: StyleProp<ViewStyle> }) {
  return (
    <LinearGradient
      {...direction(gradient)}
      colors={gradient.colors}
      locations={gradient.locations as [number, number]}
      style={style}
    />
  )
}

/** An angle of 0 degrees runs upwards, as in a style sheet of the web; without one the gradient runs down. */
function direction({ angle = 0, useAngle }: SwatchGradient) {
  const radians = ((useAngle ? angle : 180) * Math.PI) / 180
  const x = Math.sin(radians) / 2
  const y = Math.cos(radians) / 2
  return { start: { x: 0.5 - x, y: 0.5 + y }, end: { x: 0.5 + x, y: 0.5 - y } }
}

export const $colorSwatch = StyleSheet.create({
  // White has to be seen on the white page.
  white: { borderWidth: 1, borderColor: colors.bordersPrimary },
})

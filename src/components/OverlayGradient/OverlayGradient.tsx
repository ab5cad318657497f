import { Image, type ImageStyle, type StyleProp, View } from 'react-native'
import { gradientImages } from '@/theme/generated/pictures'
import { GradientDirection } from '@/types'
import { overlayGradientStyles } from './styles'

type Props = { start: GradientDirection; style?: StyleProp<ImageStyle> }

/** Darkens a picture so that text on it can be read; it stands between the two. */
export function OverlayGradient({ start, style }: Props) {
  if (start === GradientDirection.NONE) return null
  if (start === GradientDirection.FULL) return <View style={[overlayGradientStyles.full, style]} />
  return (
    <Image
      source={gradientImages[start]}
      resizeMode="stretch"
      style={[overlayGradientStyles.gradient, style]}
    />
  )
}

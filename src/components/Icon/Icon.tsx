import type { ComponentProps } from 'react'
import { Image, type ImageStyle, type StyleProp, View, type ViewProps } from 'react-native'
import { controls } from '@/platform/controls'
import { iconRegistry } from '@/theme/generated/pictures'
import { findPicture, type IconKey } from '@/theme/registries'
import { useFontScaledImageSize } from '@/utils/imageSize'
import { Touchable } from '../Touchable'

export enum IconSize {
  small = 'small',
  button = 'button',
  medium = 'medium',
  large = 'large',
}

const kHeights = { small: 8, button: 16, medium: 25, large: 35 }

export type IconProps = Omit<ComponentProps<typeof Touchable>, 'style' | 'children' | 'ref'> & {
  icon?: IconKey
  sizePreset?: IconSize
  /** Height in points. Without it the icon grows with the text size that the shopper has set. */
  size?: number
  style?: StyleProp<ImageStyle>
  containerStyle?: ViewProps['style']
}

export function Icon({ icon, sizePreset, size, style, containerStyle, onPress, ...rest }: IconProps) {
  const picture = findPicture(iconRegistry, icon)
  const scaledSize = useFontScaledImageSize(picture)
  const height = sizePreset ? kHeights[sizePreset] : size
  const image = (
    <Image source={picture} resizeMode="contain" style={[height ? { height } : scaledSize, style]} />
  )
  if (!onPress) {
    return (
      <View {...(rest as ViewProps)} style={containerStyle}>
        {image}
      </View>
    )
  }
  return (
    <Touchable
      accessibilityRole={controls.imageButtonRole}
      activeOpacity={0.5}
      hitSlop="auto"
      {...rest}
      onPress={onPress}
      style={containerStyle}
    >
      {image}
    </Touchable>
  )
}

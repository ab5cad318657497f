/*
 * Draws the icon at the right of the search field, as a button when there is something to press.
 */
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type ViewStyle,
} from 'react-native'
import { Touchable } from '../Touchable'
import { $searchBar } from './styles'

type Props = {
  icon: ImageSourcePropType
  iconStyle?: StyleProp<ImageStyle>
  style?: StyleProp<ViewStyle>
  label: string
  /** Without it the icon is only a picture. */
  onPress?: () => void
}

export function RightButton({ icon, iconStyle, style, label, onPress }: Props) {
  const image = <Image source={icon} style={iconStyle} />
  // The bare picture gets neither `label` nor `style`, which belong to the button around it.
  if (!onPress) return image
  return (
    <Touchable
      accessibilityLabel={label}
      activeOpacity={0.5}
      hitSlop="auto"
      onPress={() => onPress()}
      style={[$searchBar.rightButton, style]}
    >
      {image}
    </Touchable>
  )
}

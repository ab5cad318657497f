import { type GestureResponderEvent, Image, type ImageProps } from 'react-native'
import { Touchable } from '../Touchable'

type Props = ImageProps & { onPress?: (event: GestureResponderEvent) => void }

/** A picture that is a button. */
export const ImageCTA = ({ onPress, accessibilityLabel, ...image }: Props) => (
  <Touchable accessibilityLabel={accessibilityLabel} activeOpacity={0.5} hitSlop="auto" onPress={onPress}>
    <Image {...image} />
  </Touchable>
)

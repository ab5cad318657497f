import type { ImageStyle, StyleProp } from 'react-native'
import { ImageCTA } from '@/components/ImageCTA'
import { iconRegistry } from '@/theme/generated/pictures'
import { useFontScaledImageSize } from '@/utils/imageSize'
import { $rewardsPotential } from './styles'

type Props = { label: string; onPress?: () => void; style?: StyleProp<ImageStyle> }

/** Stands at the end of a text and leads to more about it. */
export const InfoIcon = ({ label, onPress, style }: Props) => (
  <ImageCTA
    accessibilityLabel={label}
    source={iconRegistry.info}
    resizeMode="contain"
    onPress={() => onPress?.()}
    style={[$rewardsPotential.infoIcon, useFontScaledImageSize(iconRegistry.info), style]}
  />
)

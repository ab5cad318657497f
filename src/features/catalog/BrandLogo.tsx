import { type ImageStyle, type StyleProp, View, type ViewStyle } from 'react-native'
import { Photo } from '@/platform/photo'
import type { ImageRef } from '@/types'
import { getAspectRatio } from '@/utils/imageSize'
import { $card } from './styles'

type Props = { logo: ImageRef; style: StyleProp<ViewStyle>; imageStyle?: StyleProp<ImageStyle> }

/** As wide as its style says, and as high as its proportions ask. */
export const BrandLogo = ({ logo, style, imageStyle }: Props) => (
  <View style={[{ aspectRatio: 1 / getAspectRatio(logo) }, style]}>
    <Photo uri={logo.uri} contentFit="contain" style={[$card.picture, imageStyle]} />
  </View>
)

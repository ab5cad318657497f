import { Image, type ImageSourcePropType, type ImageStyle, type StyleProp } from 'react-native'
import { Photo } from '@/platform/photo'

type Props = { source: ImageSourcePropType; style: StyleProp<ImageStyle> }

/** What a search by photo was made with: a photo, or one of the app's own pictures. */
export const QueryImage = ({ source, style }: Props) =>
  typeof source === 'object' && 'uri' in source && source.uri ? (
    <Photo uri={source.uri} style={style} />
  ) : (
    <Image source={source} style={style} />
  )

import { Image } from 'react-native'
import type { Glyph as GlyphComponent } from './types'

export const Glyph: GlyphComponent = ({ picture, style }) => (
  <Image source={picture} resizeMode="contain" style={style} />
)

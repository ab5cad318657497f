import type { CSSProperties } from 'react'
import { StyleSheet } from 'react-native'
import type { Glyph as GlyphComponent } from './types'

/** One element in place of the three of an ordinary image, and no drawing of its own when the picture has come. */
export const Glyph: GlyphComponent = ({ picture, style }) => (
  <img
    src={(picture as unknown as { uri: string }).uri}
    alt=""
    draggable={false}
    style={{ display: 'block', objectFit: 'contain', ...(StyleSheet.flatten(style) as CSSProperties) }}
  />
)

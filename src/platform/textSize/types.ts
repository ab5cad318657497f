import type { StyleProp, TextProps, TextStyle } from 'react-native'

type Scaling = Pick<TextProps, 'allowFontScaling' | 'maxFontSizeMultiplier'>

/** Draws a text in the size that the shopper has set for all texts. */
export type ScaleText = (style: StyleProp<TextStyle>, scaling?: Scaling) => StyleProp<TextStyle>

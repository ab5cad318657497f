import { type StyleProp, StyleSheet, type TextStyle, type ViewProps } from 'react-native'
import Animated from 'react-native-reanimated'
import { useAppSize } from '@/platform/appSize'
import { scaleText } from '@/platform/textSize'
import { typography } from '@/theme/typography'
import { textInputStyles } from './styles'

type Props = Pick<ViewProps, 'aria-hidden'> & {
  text: string
  floating: boolean
  style?: StyleProp<TextStyle>
}

/** Rests inside an empty field and floats up onto the border of a filled one. */
export function FloatingTitle({ text, floating, style, ...rest }: Props) {
  const { fontScale } = useAppSize()
  const $text = [
    typography.body,
    textInputStyles.title,
    style,
    floating ? $titleText.floating : $titleText.resting,
  ]
  return (
    <Animated.View
      {...rest}
      style={[
        textInputStyles.titleBox,
        floating && textInputStyles.titleBoxFloating,
        // Its middle is on the border, or else in the middle of the field.
        { marginTop: floating ? 1 - 7 * fontScale : 14 - 2 * fontScale },
        kMoving,
      ]}
    >
      <Animated.Text numberOfLines={1} style={[scaleText($text), kGrowing]}>
        {text}
      </Animated.Text>
    </Animated.View>
  )
}

const kMoving = { transitionProperty: 'marginTop' as const, transitionDuration: 100 }
const kGrowing = { transitionProperty: ['fontSize', 'lineHeight'], transitionDuration: 100 } as object

const $titleText = StyleSheet.create({
  resting: { fontSize: 16, lineHeight: 24 },
  floating: { fontSize: 12, lineHeight: 14 },
})

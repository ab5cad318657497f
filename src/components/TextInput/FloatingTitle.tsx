import { type StyleProp, StyleSheet, type TextStyle } from 'react-native'
import Animated from 'react-native-reanimated'
import { typography } from '@/theme/typography'
import { textInputStyles } from './styles'

type Props = { text: string; floating: boolean; style?: StyleProp<TextStyle> }

/** Rests inside an empty field and floats up onto the border of a filled one. */
export const FloatingTitle = ({ text, floating, style }: Props) => (
  <Animated.View
    aria-hidden
    style={[
      textInputStyles.titleBox,
      floating ? [textInputStyles.titleBoxFloating, $floating.box] : $resting.box,
      kMoving,
    ]}
  >
    <Animated.Text
      numberOfLines={1}
      style={[
        typography.body,
        textInputStyles.title,
        style,
        floating ? $floating.text : $resting.text,
        kGrowing,
      ]}
    >
      {text}
    </Animated.Text>
  </Animated.View>
)

const kMoving = { transitionProperty: 'marginTop' as const, transitionDuration: 100 }
const kGrowing = { transitionProperty: ['fontSize', 'lineHeight'], transitionDuration: 100 } as object

const $resting = StyleSheet.create({ box: { marginTop: 12 }, text: { fontSize: 16, lineHeight: 24 } })
const $floating = StyleSheet.create({ box: { marginTop: -6 }, text: { fontSize: 12, lineHeight: 14 } })

import { useEffect, useState } from 'react'
import { Animated, type StyleProp, type TextStyle } from 'react-native'
import { typography } from '@/theme/typography'
import { textInputStyles } from './styles'

const kDuration = 100

type Props = { text: string; floating: boolean; style?: StyleProp<TextStyle> }

/** Rests inside an empty field and floats up onto the border of a filled one. */
export function FloatingTitle({ text, floating, style }: Props) {
  const [position] = useState(() => new Animated.Value(floating ? 1 : 0))
  useEffect(() => {
    Animated.timing(position, {
      toValue: floating ? 1 : 0,
      duration: kDuration,
      useNativeDriver: false,
    }).start()
  }, [floating, position])

  const between = (resting: number, high: number) =>
    position.interpolate({ inputRange: [0, 1], outputRange: [resting, high] })
  return (
    <Animated.View
      aria-hidden
      style={[
        textInputStyles.titleBox,
        floating && textInputStyles.titleBoxFloating,
        { marginTop: between(12, -6) },
      ]}
    >
      <Animated.Text
        numberOfLines={1}
        style={[
          typography.body,
          textInputStyles.title,
          style,
          { fontSize: between(16, 12), lineHeight: between(24, 14) },
        ]}
      >
        {text}
      </Animated.Text>
    </Animated.View>
  )
}

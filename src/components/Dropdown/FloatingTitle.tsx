/*
 * Animates a title between resting inside the field and sitting on its border. One animated value
 * from 0 to 1 drives margin, font size and line height, so they move in step.
 */
import { useEffect, useState } from 'react'
import { Animated } from 'react-native'
import { $dropdown } from './styles'

type Props = { text: string; isFloating: boolean; hasError: boolean }

/** The field's title, which rises onto the border to make room for the value. */
export function FloatingTitle({ text, isFloating, hasError }: Props) {
  // Kept in state so that renders share one value. It starts at 0, so a title mounted as floating
  // also rises.
  const [rise] = useState(() => new Animated.Value(0))
  useEffect(() => {
    // The native driver cannot animate layout properties such as these.
    Animated.timing(rise, { toValue: isFloating ? 1 : 0, duration: 100, useNativeDriver: false }).start()
  }, [rise, isFloating])

  // Halfway, between(12, -6) gives 3.
  const between = (low: number, high: number) =>
    rise.interpolate({ inputRange: [0, 1], outputRange: [low, high] })
  return (
    <Animated.View
      style={[
        $dropdown.titleContainer,
        isFloating && $dropdown.titleContainerActive,
        { marginTop: between(12, -6) },
      ]}
    >
      <Animated.Text
        style={[
          $dropdown.title,
          hasError && $dropdown.titleError,
          { fontSize: between(16, 12), lineHeight: between(24, 14) },
        ]}
      >
        {text}
      </Animated.Text>
    </Animated.View>
  )
}

/*
 * Draws a row of dots and marks the current one; it keeps no state, so the mark moves only when
 * the caller passes another index.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { $pageIndicator } from './styles'

export type PageIndicatorProps = {
  /**
   * Counts from 0; an index outside the dots marks none of them.
   */
  currentIndex: number
  itemsCount: number
  dotStyle?: StyleProp<ViewStyle>
  dotActiveStyle?: StyleProp<ViewStyle>
  style?: StyleProp<ViewStyle>
}

export const PageIndicator = ({
  currentIndex,
  itemsCount,
  dotStyle,
  dotActiveStyle,
  style,
}: PageIndicatorProps) => (
  <View style={[$pageIndicator.container, style]}>
    {Array.from({ length: itemsCount }, (_, index) => (
      <View
        key={String(index)}
        style={[
          $pageIndicator.dot,
          dotStyle,
          index === currentIndex && [$pageIndicator.dotActive, dotActiveStyle],
        ]}
      />
    ))}
  </View>
)

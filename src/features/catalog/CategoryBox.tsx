import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { OverlayGradient } from '@/components/OverlayGradient'
import { Text, type TextProps } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { Photo } from '@/platform/photo'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'
import { GradientDirection, type ImageRef } from '@/types'
import { $card } from './styles'

export type CategoryBoxProps<Category> = {
  category: Category
  gradientDirection?: GradientDirection
  onPress?: (category: Category) => unknown
  titleProps?: TextProps
  style?: StyleProp<ViewStyle>
}

/** A picture with a title in its lower left corner. */
export function CategoryBox<Category extends { title: string; image?: ImageRef }>({
  category,
  gradientDirection = GradientDirection.NONE,
  onPress,
  titleProps,
  style,
}: CategoryBoxProps<Category>) {
  return (
    <Touchable onPress={() => onPress?.(category)} style={[$card.frame, $categoryBox.container, style]}>
      {category.image && <Photo uri={category.image.uri} style={$card.picture} />}
      <OverlayGradient start={gradientDirection} />
      <Text
        {...titleProps}
        type="h3SemiBold"
        preferred
        text={category.title}
        style={[
          $categoryBox.title,
          gradientDirection === GradientDirection.BOTTOM && $categoryBox.lightTitle,
          titleProps?.style,
        ]}
      />
    </Touchable>
  )
}

const $categoryBox = StyleSheet.create({
  container: { aspectRatio: 1.2 },
  // Nearly to the right edge: on a narrow phone a word of eight letters needs all of it.
  title: { position: 'absolute', left: spacing.small, right: spacing.tiny, bottom: spacing.small },
  lightTitle: { color: colors.textButtonLabelPrimary },
})

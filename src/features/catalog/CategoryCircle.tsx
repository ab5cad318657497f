import { Image, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { Photo } from '@/platform/photo'
import { spacing } from '@/theme/layout'
import type { Picture } from '@/theme/registries'
import { typography } from '@/theme/typography'
import type { CategoryMenuEntry } from '@/types'
import { $card } from './styles'

export type CategoryCard = Pick<CategoryMenuEntry, 'accessibilityLabel' | 'cardImage' | 'title' | 'url'> & {
  id?: string
  /** One of the app's own, for a card that is not the editors' */
  picture?: Picture
}

export type CategoryCircleProps = {
  category: CategoryCard
  onPress?: (category: CategoryCard) => unknown
  titleStyle?: StyleProp<TextStyle>
  style?: StyleProp<ViewStyle>
}

export function CategoryCircle({ category, onPress, titleStyle, style }: CategoryCircleProps) {
  const { accessibilityLabel, cardImage, picture, title } = category
  return (
    <Touchable accessibilityLabel={accessibilityLabel} onPress={() => onPress?.(category)} style={style}>
      <View style={[$card.frame, $categoryCircle.circle]}>
        {picture && <Image source={picture} style={$categoryCircle.picture} />}
        {cardImage.uri ? <Photo uri={cardImage.uri} style={$card.picture} /> : null}
      </View>
      <Text
        type="bodySmMedium"
        center
        preferred
        uppercase
        allowFontScaling={false}
        text={title}
        style={[$categoryCircle.title, titleStyle]}
      />
    </Touchable>
  )
}

export const $categoryCircle = StyleSheet.create({
  circle: { aspectRatio: 1, borderRadius: 999 },
  picture: { position: 'absolute', width: '100%', height: '100%' },
  title: { marginTop: spacing.extraSmall, letterSpacing: 0.4 },
  titleRoom: { marginBottom: spacing.extraSmall + typography.bodySmMedium.lineHeight },
})

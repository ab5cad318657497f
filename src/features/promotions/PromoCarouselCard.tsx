/*
 * Draws one promotion as a pressable picture with up to three lines of text over it. The order of
 * the children matters: the photo fills the card, the gradient lies over it, and the words come
 * last so that they stay on top. A card without a `url` is still shown but cannot be pressed.
 */
import { memo } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { GradientDirection, OverlayGradient } from '@/components/OverlayGradient'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { useAppNavigation } from '@/navigation/useAppNavigation'
import { controls } from '@/platform/controls'
import { Photo } from '@/platform/photo'
import type { PromoCardItem } from '@/types'
import { $promoCarouselCard } from './styles'

/**
 * The carousel spreads whole items into the card, so `id` and `title` do arrive at run time; the
 * card does not read them.
 */
type Props = Omit<PromoCardItem, 'id' | 'title'> & { style?: StyleProp<ViewStyle> }

/**
 * `memo` compares props by identity, so a new `image` or `style` object draws the card again even
 * when its contents are the same.
 */
export const PromoCarouselCard = memo(function PromoCarouselCard({
  header,
  url,
  image,
  primaryText,
  subtext,
  accessibilityLabel,
  style,
}: Props) {
  const { open } = useAppNavigation()
  return (
    <Touchable
      accessibilityRole={controls.imageButtonRole}
      accessibilityLabel={accessibilityLabel}
      disabled={!url}
      onPress={() => open(url)}
      style={[$promoCarouselCard.container, style]}
    >
      <View style={StyleSheet.absoluteFill}>
        <Photo uri={image.uri} />
      </View>
      <OverlayGradient start={GradientDirection.BOTTOM} />
      <View style={$promoCarouselCard.words}>
        {!!header && <Text type="brandLgMedium" style={$promoCarouselCard.text} text={header} />}
        {!!primaryText && <Text type="bodyMedium" style={$promoCarouselCard.text} text={primaryText} />}
        {!!subtext && <Text type="bodySm" style={$promoCarouselCard.text} text={subtext} />}
      </View>
    </Touchable>
  )
})

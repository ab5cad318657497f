import { StyleSheet, View } from 'react-native'
import { OverlayGradient } from '@/components/OverlayGradient'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { controls } from '@/platform/controls'
import { Photo } from '@/platform/photo'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'
import { GradientDirection } from '@/types'
import { BrandLogo } from './BrandLogo'
import { type BrandCardProps, brandCardLabel } from './brandCards'
import { $card } from './styles'

/** The wide banner of one brand. */
export function BrandSpotlightBox({ brandCard, onPress, style }: BrandCardProps) {
  const { brandImage, brandLogo, title } = brandCard
  return (
    <Touchable
      accessibilityRole={controls.imageButtonRole}
      accessibilityLabel={brandCardLabel(brandCard)}
      onPress={() => onPress?.(brandCard)}
      style={[$card.frame, $brandSpotlightBox.container, style]}
    >
      {brandImage?.uri ? <Photo uri={brandImage.uri} style={$card.picture} /> : null}
      <OverlayGradient start={GradientDirection.LEFT} />
      <View style={$brandSpotlightBox.words}>
        {brandLogo && <BrandLogo logo={brandLogo} style={$brandSpotlightBox.logo} />}
        {title ? <Text type="subtitle" text={title} style={$brandSpotlightBox.title} /> : null}
      </View>
    </Touchable>
  )
}

const $brandSpotlightBox = StyleSheet.create({
  container: { height: 343, justifyContent: 'flex-end' },
  words: { gap: spacing.extraSmall, marginBottom: spacing.medium },
  logo: { width: '40%', marginLeft: spacing.medium },
  // As far as the veil is dark
  title: { width: '60%', paddingLeft: spacing.medium, color: colors.textButtonLabelPrimary },
})

import { isFuture } from 'date-fns/isFuture'
import { type ImageStyle, type StyleProp, StyleSheet } from 'react-native'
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
import { $card, kBrandCardAspect, kDesignerCardAspect } from './styles'

/** Where a card shows the logo */
export enum BrandImageAlignment {
  BOTTOM = 'bottom',
  CENTER = 'center',
}

type Props = BrandCardProps & {
  brandImageAlign?: BrandImageAlignment
  backgroundImageStyle?: StyleProp<ImageStyle>
  brandImageStyle?: StyleProp<ImageStyle>
}

/** A brand's logo on a picture of its goods. */
export function BrandCardBox({
  brandCard,
  brandImageAlign = BrandImageAlignment.CENTER,
  backgroundImageStyle,
  brandImageStyle,
  onPress,
  style,
}: Props) {
  const { brandImage, brandLogo, justInUntil } = brandCard
  return (
    <Touchable
      accessibilityRole={controls.imageButtonRole}
      accessibilityLabel={brandCardLabel(brandCard)}
      onPress={() => onPress?.(brandCard)}
      style={[$card.frame, $brandCardBox.container, style]}
    >
      {brandImage && <Photo uri={brandImage.uri} style={[$card.picture, backgroundImageStyle]} />}
      <OverlayGradient start={GradientDirection.FULL} />
      {brandLogo && (
        <BrandLogo logo={brandLogo} style={$logo[brandImageAlign]} imageStyle={brandImageStyle} />
      )}
      {justInUntil && isFuture(justInUntil) && (
        <Text type="tag" uppercase tx="common.justIn" style={$brandCardBox.justIn} />
      )}
    </Touchable>
  )
}

/** The tall form of a brand's card. */
export const DesignerCategoryBox = ({ style, ...card }: Props) => (
  <BrandCardBox brandImageAlign={BrandImageAlignment.BOTTOM} {...card} style={[$brandCardBox.tall, style]} />
)

const $brandCardBox = StyleSheet.create({
  container: { aspectRatio: kBrandCardAspect, alignItems: 'center', justifyContent: 'center' },
  tall: { aspectRatio: kDesignerCardAspect },
  justIn: {
    position: 'absolute',
    top: spacing.extraSmall,
    left: spacing.extraSmall,
    paddingHorizontal: spacing.tiny,
    borderRadius: 2,
    overflow: 'hidden',
    letterSpacing: 0.4,
    backgroundColor: colors.systemBackgroundPrimary,
  },
})

const logo = { position: 'absolute', width: '50%', maxHeight: '100%' } as const
const $logo = StyleSheet.create({ center: logo, bottom: { ...logo, bottom: 20 } })

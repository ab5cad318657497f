import type { StyleProp, ViewStyle } from 'react-native'
import { translate } from '@/i18n'
import type { BrandCardItem } from '@/types'

export type BrandCardProps = {
  brandCard: BrandCardItem
  onPress?: (brandCard: BrandCardItem) => unknown
  style?: StyleProp<ViewStyle>
}

/** The name on a brand's card is a picture, which says nothing to a screen reader. */
export const brandCardLabel = ({ accessibilityLabel, title }: BrandCardItem) =>
  accessibilityLabel || translate('a11y.brand.openBrand', { brand: title })

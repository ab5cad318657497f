import { type StyleProp, View, type ViewStyle } from 'react-native'
import { Ghost, GhostChild } from '@/components/Ghost'
import { ProductCarouselGhost } from '@/features/product/tile/ProductCarouselGhost'
import { kPipItemHeight } from '@/features/product/tile/styles'
import { useAppSize } from '@/platform/appSize'
import { spacing } from '@/theme/layout'
import { typography } from '@/theme/typography'
import { $homeScreen } from '../styles'

type Props = { headerHeight?: number; style?: StyleProp<ViewStyle> }

/** Holds the place of a row of recommendations. It has no title, since the row may turn out to be empty. */
export function RecommendationsGhost({ headerHeight = typography.h3.lineHeight, style }: Props) {
  const { width } = useAppSize()
  return (
    <View style={style}>
      <Ghost height={headerHeight} containerStyle={$homeScreen.sectionHeader} disableAnimation>
        <GhostChild height={typography.h3.lineHeight} width={140} />
      </Ghost>
      <ProductCarouselGhost height={kPipItemHeight} width={width / 2 - spacing.extraLarge} />
    </View>
  )
}

import type { StyleProp, ViewStyle } from 'react-native'
import { useAppSize } from '@/platform/appSize'
import { spacing } from '@/theme/layout'
import { CardGridGhost } from './CardGridGhost'
import { $card, kCategoryBoxMarginHorizontal } from './styles'

type Props = {
  itemsPerPage: number
  peekSize: number
  aspectRatio: number
  rows?: number
  cardStyle?: StyleProp<ViewStyle>
  containerStyle?: StyleProp<ViewStyle>
}

/** The first page of a carousel and the start of the next, in the measures that its cards will have. */
export function CarouselGhost({
  itemsPerPage,
  peekSize,
  aspectRatio,
  rows = 1,
  cardStyle,
  containerStyle,
}: Props) {
  const width = (useAppSize().width - peekSize) / itemsPerPage - 2 * kCategoryBoxMarginHorizontal
  return (
    <CardGridGhost
      cols={itemsPerPage + 1}
      rows={rows}
      cardProps={{ width, height: width / aspectRatio }}
      viewMarginHorizontal={spacing.medium}
      cardStyle={[$card.frame, cardStyle]}
      containerStyle={containerStyle}
    />
  )
}

import { FlatList, type StyleProp, View, type ViewStyle } from 'react-native'
import { $multiCarousel } from '@/components/MultiCarousel'
import { useCardNavigator } from '@/navigation/openers'
import type { BrandCardItem } from '@/types'
import { useLayoutState } from '@/utils/hooks'
import { dataKeyExtractor } from '@/utils/lists'
import { DesignerCategoryBox } from './BrandCardBox'
import { CarouselGhost } from './CarouselGhost'
import { $card, kDesignerCardAspect } from './styles'

type Props = {
  /** Absent while they load */
  brandCards?: BrandCardItem[]
  /** Takes the press of a card in place of its link. */
  onNavigate?: (brand: BrandCardItem) => unknown
  style?: StyleProp<ViewStyle>
}

/** A row of tall designer cards that scrolls freely. */
export function FeaturedDesignerCarousel({ brandCards, onNavigate, style }: Props) {
  const opener = useCardNavigator(onNavigate)
  const [layout, onLayout] = useLayoutState()
  const width = Math.max(0, layout.width / 2 - 20)
  return (
    <View onLayout={onLayout} style={style}>
      {brandCards ? (
        <FlatList
          horizontal
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={$multiCarousel.contentContainer}
          data={brandCards}
          keyExtractor={dataKeyExtractor}
          renderItem={({ item }) => (
            <DesignerCategoryBox
              brandCard={item}
              onPress={opener(item)}
              style={[$card.inCarousel, { width }]}
            />
          )}
        />
      ) : (
        <CarouselGhost
          itemsPerPage={2}
          peekSize={24}
          aspectRatio={kDesignerCardAspect}
          containerStyle={$card.inCarousel}
        />
      )}
    </View>
  )
}

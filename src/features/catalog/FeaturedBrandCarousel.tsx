import type { ComponentType } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { type ComponentProp, renderComponentProp } from '@/components/renderComponentProp'
import { SectionHeader } from '@/components/SectionHeader'
import { StackedCarousel } from '@/components/StackedCarousel'
import { translate } from '@/i18n'
import { useCardNavigator } from '@/navigation/openers'
import type { BrandCardItem } from '@/types'
import { dataKeyExtractor } from '@/utils/lists'
import { BrandCardBox } from './BrandCardBox'
import type { BrandCardProps } from './brandCards'
import { CarouselGhost } from './CarouselGhost'
import { $card, kBrandCardAspect, kCategoryBoxMarginHorizontal } from './styles'

type Props = {
  brands?: BrandCardItem[]
  loading?: boolean
  title?: string
  /** Takes the press of a card in place of its link. */
  onNavigate?: (brand: BrandCardItem) => unknown
  CategoryComponent?: ComponentType<BrandCardProps>
  GhostComponent?: ComponentProp
  style?: StyleProp<ViewStyle>
}

const kPage = { itemsPerPage: 2, peekSize: 24 }

/** Brand cards in two rows. */
export function FeaturedBrandCarousel({
  brands,
  loading,
  title,
  onNavigate,
  CategoryComponent = BrandCardBox,
  GhostComponent = BrandsGhost,
  style,
}: Props) {
  const opener = useCardNavigator(onNavigate)
  return (
    <View style={style}>
      {title ? <SectionHeader title={title} style={$card.carouselTitle} /> : null}
      {loading && !brands ? (
        renderComponentProp(GhostComponent)
      ) : (
        <StackedCarousel
          {...kPage}
          accessibilityLabel={translate('a11y.carousels.featuredBrandsCarousel')}
          data={brands}
          keyExtractor={dataKeyExtractor}
          renderItem={({ item: pair }) => (
            <>
              {pair.map((brand) => (
                <CategoryComponent
                  key={brand.id}
                  brandCard={brand}
                  onPress={opener(brand)}
                  style={$card.inCarousel}
                />
              ))}
            </>
          )}
        />
      )}
    </View>
  )
}

const BrandsGhost = () => (
  <CarouselGhost {...kPage} rows={2} aspectRatio={kBrandCardAspect} containerStyle={$brandsGhost.grid} />
)

// The grid has the cards' margins all at its bottom.
const $brandsGhost = StyleSheet.create({ grid: { top: kCategoryBoxMarginHorizontal } })

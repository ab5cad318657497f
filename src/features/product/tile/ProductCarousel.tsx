/*
 * Lays product tiles out in a paged carousel and can end the row with a card leading to all
 * products. It sets defaults for paging, label and tile, then spreads the caller's remaining props
 * over them, so what the caller passes wins.
 */
import { memo } from 'react'
import { Image, StyleSheet } from 'react-native'
import { $multiCarousel, MultiCarousel, type MultiCarouselProps } from '@/components/MultiCarousel'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { translate } from '@/i18n'
import { colors } from '@/theme/colors'
import { iconRegistry } from '@/theme/generated/pictures'
import { spacing } from '@/theme/layout'
import type { ProductRecord } from '@/types'
import { PIPItem, type PIPItemProps } from './PIPItem'
import { kPipItemHeight } from './styles'

/**
 * The tile options here reach only the default tile; a caller with its own renderItem must apply
 * them itself.
 */
export type ProductCarouselProps = Omit<MultiCarouselProps<ProductRecord>, 'renderItem'> &
  Pick<PIPItemProps, 'onFindSimilar' | 'hideAdLabel' | 'hideFavoriteIndicator'> & {
    onItemPress?: (product: ProductRecord) => unknown
    /** Adds a last card that leads to all products. */
    onFinalCardCta?: () => unknown
    /**
     * Omitted above and declared again as optional, because the carousel supplies a tile of its
     * own.
     */
    renderItem?: MultiCarouselProps<ProductRecord>['renderItem']
  }

/** A row of products, two to a page. */
export const ProductCarousel = memo(function ProductCarousel({
  onItemPress,
  onFindSimilar,
  onFinalCardCta,
  renderItem,
  hideAdLabel,
  hideFavoriteIndicator,
  accessibilityLabel,
  ...carousel
}: ProductCarouselProps) {
  // The label is taken out of the rest props so that its fallback holds: left among them, an
  // explicit undefined would overwrite the default in the final spread.
  return (
    <MultiCarousel
      itemsPerPage={2}
      peekSize={48}
      contentContainerStyle={$multiCarousel.contentContainer}
      accessibilityLabel={accessibilityLabel ?? translate('a11y.carousels.productCarousel')}
      ListFooterComponent={onFinalCardCta && <FinalCard onPress={onFinalCardCta} />}
      renderItem={
        renderItem ??
        (({ item, index }) => (
          <PIPItem
            product={item}
            index={index}
            onPress={onItemPress}
            onFindSimilar={onFindSimilar}
            hideAdLabel={hideAdLabel}
            hideFavoriteIndicator={hideFavoriteIndicator}
            style={$multiCarousel.carouselItemContainer}
          />
        ))
      }
      {...carousel}
    />
  )
})

/**
 * The arrow function drops the press event, so the callback is called without arguments.
 */
const FinalCard = ({ onPress }: { onPress: () => unknown }) => (
  <Touchable onPress={() => onPress()} style={[$multiCarousel.carouselItemContainer, $finalCard.container]}>
    <Text type="bodySm" tx="common.viewAll" />
    <Image source={iconRegistry.arrowRight} resizeMode="contain" style={$finalCard.arrow} />
  </Touchable>
)

/**
 * As high as a tile's picture, not the whole tile, so the card lines up with the pictures beside
 * it.
 */
const $finalCard = StyleSheet.create({
  container: {
    height: kPipItemHeight,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.productImageOverlay,
  },
  arrow: { width: 20, height: 20, marginTop: spacing.extraSmall },
})

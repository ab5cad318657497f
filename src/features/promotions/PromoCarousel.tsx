/*
 * Shows promotions in a carousel with one card to a page, or two placeholder blocks while they
 * load. `kPeek` feeds both branches: the carousel takes it as its peek size, and the ghost
 * subtracts it from the app's width to size its blocks.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { $multiCarousel, MultiCarousel } from '@/components/MultiCarousel'
import { CardGridGhost } from '@/features/catalog/CardGridGhost'
import { translate } from '@/i18n'
import { useAppSize } from '@/platform/appSize'
import { spacing } from '@/theme/layout'
import type { PromoCardItem } from '@/types'
import { PromoCarouselCard } from './PromoCarouselCard'
import { kPromoHeight, kPromoWidth } from './styles'

const kPeek = 48

type Props = { promos?: PromoCardItem[]; loading?: boolean; style?: StyleProp<ViewStyle> }

/** Promotions, one to a page; nothing at all when there are none. */
export function PromoCarousel({ promos, loading, style }: Props) {
  // Loading goes on past this check even without promos, so that the ghost can show. Once loading
  // is over, an undefined list and an empty one both draw nothing, not even the styled wrapper.
  if (!loading && !promos?.length) return null
  return (
    <View style={style}>
      {loading ? (
        <PromoCarouselGhost />
      ) : (
        <MultiCarousel
          data={promos}
          itemsPerPage={1}
          peekSize={kPeek}
          accessibilityLabel={translate('a11y.carousels.promoCarousel')}
          contentContainerStyle={$multiCarousel.contentContainer}
          renderItem={({ item }) => (
            <PromoCarouselCard {...item} style={$multiCarousel.carouselItemContainer} />
          )}
        />
      )}
    </View>
  )
}

/** Its blocks are as large as the cards will be, so that nothing below moves when they come. */
function PromoCarouselGhost() {
  // At an app width of 400 this is 352 less `spacing.extraSmall`. The height then follows at 200
  // to 320, the proportions of the real card.
  const width = useAppSize().width - kPeek - spacing.extraSmall
  return (
    <CardGridGhost
      cols={2}
      rows={1}
      cardProps={{ width, height: (width * kPromoHeight) / kPromoWidth }}
      containerStyle={{ paddingLeft: spacing.medium }}
    />
  )
}

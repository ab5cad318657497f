import { $multiCarousel, MultiCarousel } from '@/components'
import { PromoCarouselCard } from '@/features/promotions'
import type { BlockProps } from './types'

export const LandingPromoCarousel = ({ data, style }: BlockProps<'LandingPromoCarousel'>) => (
  <MultiCarousel
    data={data}
    itemsPerPage={1}
    peekSize={52}
    keyExtractor={({ url }, index) => `${url}-${index}`}
    contentContainerStyle={$multiCarousel.contentContainer}
    style={style}
    renderItem={({ item }) => <PromoCarouselCard {...item} style={$multiCarousel.carouselItemContainer} />}
  />
)

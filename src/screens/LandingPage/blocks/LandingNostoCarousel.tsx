import { NostoCarousel, NostoCarouselHeader } from '@/features/product/tile'
import { translate } from '@/i18n'
import { useAppNavigation } from '@/navigation'
import { useLandingNostoSlot } from '../LandingContext'
import type { BlockProps } from './types'

export function LandingNostoCarousel({ slotId, title, viewAllHref, style }: BlockProps<'LandingNostoSlot'>) {
  const [campaign, loading] = useLandingNostoSlot(slotId)
  const { push } = useAppNavigation()
  return (
    <NostoCarousel
      campaign={campaign}
      loading={loading}
      style={style}
      HeaderComponent={
        title ? (
          <NostoCarouselHeader
            title={title}
            ctaTitle={translate('common.viewAll')}
            onPressCta={viewAllHref ? () => push(viewAllHref) : undefined}
          />
        ) : null
      }
    />
  )
}

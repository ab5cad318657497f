import { use } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { NostoCarousel, NostoCarouselHeader } from '@/features/product/tile/NostoCarousel'
import { translate } from '@/i18n'
import { type FrontPageSlot, HomeContentContext } from '../HomeContentContext'
import { RecommendationsGhost } from './RecommendationsGhost'

type Props = {
  campaignId: FrontPageSlot
  title?: string
  onPressViewAll?: () => void
  style?: StyleProp<ViewStyle>
}

/** One slot of the front page under its title. */
export function HomeNostoCarousel({ campaignId, title, onPressViewAll, style }: Props) {
  const { loading, value } = use(HomeContentContext).recommendations
  if (loading) return <RecommendationsGhost style={style} />
  return (
    <NostoCarousel
      campaign={value?.[campaignId]}
      title={title}
      accessibilityLabel={title && translate('a11y.carousels.recommendations', { title })}
      HeaderComponent={
        onPressViewAll && (
          <NostoCarouselHeader
            title={title}
            ctaTitle={translate('common.viewAll')}
            onPressCta={onPressViewAll}
          />
        )
      }
      style={style}
    />
  )
}

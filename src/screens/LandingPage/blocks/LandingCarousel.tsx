import { View } from 'react-native'
import { $multiCarousel, MultiCarousel } from '@/components'
import { LandingPageCardShape } from '@/types'
import { useLandingTheme } from '../LandingContext'
import { BlockTitle } from './BlockTitle'
import { LandingPageCard } from './LandingPageCard'
import type { BlockProps } from './types'

const kPages = {
  [LandingPageCardShape.Round]: { itemsPerPage: 3, peekSize: 51 },
  [LandingPageCardShape.Square]: { itemsPerPage: 2, peekSize: 85 },
}

export function LandingCarousel({
  cardShape,
  data,
  title,
  titleAlignment,
  cardTextAlignment,
  style,
}: BlockProps<'LandingCarousel'>) {
  const { $pageColor } = useLandingTheme()
  return (
    <View style={style}>
      <BlockTitle title={title} alignment={titleAlignment} />
      <MultiCarousel
        {...kPages[cardShape]}
        data={data}
        contentContainerStyle={$multiCarousel.contentContainer}
        renderItem={({ item }) => (
          <LandingPageCard
            {...item}
            containerStyle={$multiCarousel.carouselItemContainer}
            titleStyle={[cardTextAlignment, $pageColor]}
            subtitleStyle={$pageColor}
          />
        )}
      />
    </View>
  )
}

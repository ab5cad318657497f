import { View } from 'react-native'
import { MultiCarousel } from '@/components'
import { PageIndicatorBars } from '@/features/product/pictures'
import { Photo } from '@/platform/photo'
import type { CollabWithUsBullet } from '@/types'
import { Heading, Section } from '../parts'
import { BulletTexts } from './BulletTexts'
import { $influencerExplainer } from './styles'

export const ExplainCarousel = ({ bullets = [] }: { bullets?: CollabWithUsBullet[] }) => (
  <Section>
    <Heading center uppercase tx="influencer.carousel.title" />
    <MultiCarousel
      tabIndex={0}
      data={bullets}
      itemsPerPage={1}
      peekSize={38}
      PageIndicatorComponent={PageIndicatorBars}
      style={bullets.length > 1 && $influencerExplainer.carousel}
      renderItem={({ item }) => <ExplainCarouselItem bullet={item} />}
    />
  </Section>
)

const ExplainCarouselItem = ({ bullet }: { bullet: CollabWithUsBullet }) => (
  <View style={[$influencerExplainer.bullet, $influencerExplainer.slide]}>
    {bullet.splashImage && (
      <View style={$influencerExplainer.splash}>
        <Photo uri={bullet.splashImage.uri} contentFit="contain" />
      </View>
    )}
    <BulletTexts {...bullet} />
  </View>
)

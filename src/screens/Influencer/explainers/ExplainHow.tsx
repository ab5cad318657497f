import { View } from 'react-native'
import { Text } from '@/components'
import type { HowItWorksBullet } from '@/types'
import { Heading, Section } from '../parts'
import { BulletTexts } from './BulletTexts'
import { $influencerExplainer } from './styles'

export const ExplainHow = ({ bullets = [] }: { bullets?: HowItWorksBullet[] }) => (
  <Section>
    <Heading center uppercase tx="influencer.howItWorks.title" />
    {bullets.map((bullet, index) => (
      <View key={bullet.id} style={[$influencerExplainer.bullet, $influencerExplainer.step]}>
        <View style={$influencerExplainer.circle}>
          <Text type="h3" text={`${index + 1}`} style={$influencerExplainer.number} />
        </View>
        <BulletTexts {...bullet} />
      </View>
    ))}
  </Section>
)

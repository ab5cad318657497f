import { Image, View } from 'react-native'
import { Text } from '@/components'
import { iconRegistry } from '@/theme'
import type { ProgramAdvantageBullet } from '@/types'
import { $program, Heading, Section } from '../parts'
import { BulletTexts } from './BulletTexts'
import { $influencerExplainer } from './styles'

const kIconKeys = ['giftBox', 'influence', 'refund', 'vipRoom'] as const

const getIconAsset = (iconKey: string) => iconRegistry[kIconKeys.find((key) => key === iconKey) ?? 'details']

export const ExplainAdvantages = ({ bullets = [] }: { bullets?: ProgramAdvantageBullet[] }) => (
  <Section>
    <Heading center uppercase tx="influencer.advantages.title" />
    <Text center tx="influencer.advantages.subtitle" />
    {bullets.map((bullet) => (
      <View key={bullet.id} style={[$program.card, $influencerExplainer.bullet]}>
        <Image source={getIconAsset(bullet.iconKey)} resizeMode="contain" style={$influencerExplainer.icon} />
        <BulletTexts {...bullet} />
      </View>
    ))}
    <Text type="captionSm" secondary tx="influencer.advantages.disclaimer" />
  </Section>
)

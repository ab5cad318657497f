import { ScreenWrapper } from '@/components'
import { makeScreen } from '@/navigation'
import { InfluencerHome } from './InfluencerHome'

const InfluencerScreen = () => (
  <ScreenWrapper enableKeyAvoid>
    <InfluencerHome />
  </ScreenWrapper>
)

export const Influencer = makeScreen(InfluencerScreen, undefined, true)

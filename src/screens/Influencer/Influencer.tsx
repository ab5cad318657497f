import { ScreenWrapper } from '@/components'
import { makeScreen } from '@/navigation'
import { selectCustomerId } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import { InfluencerHome } from './InfluencerHome'

function InfluencerScreen() {
  const customerId = useAppSelector(selectCustomerId)
  return (
    <ScreenWrapper enableKeyAvoid>
      {/* Enrollment and figures live in the home, and go with the customer whose they are. */}
      <InfluencerHome key={customerId} />
    </ScreenWrapper>
  )
}

export const Influencer = makeScreen(InfluencerScreen, undefined, true)

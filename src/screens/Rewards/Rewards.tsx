import { ScreenWrapper } from '@/components'
import { RewardsInformationContent, useRewardsInformationNavigator } from '@/features/rewardsProgram'
import { makeScreen } from '@/navigation'
import { selectIsLoggedIn } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import { RewardsBody } from './RewardsBody'

function RewardsScreen() {
  const isLoggedIn = useAppSelector(selectIsLoggedIn)
  const { onJoinNowPress, onTermsPress } = useRewardsInformationNavigator()
  return (
    <ScreenWrapper>
      {isLoggedIn ? (
        <RewardsBody />
      ) : (
        <RewardsInformationContent handleJoinNowPress={() => onJoinNowPress()} onTermsPress={onTermsPress} />
      )}
    </ScreenWrapper>
  )
}

export const Rewards = makeScreen(RewardsScreen, [], true)

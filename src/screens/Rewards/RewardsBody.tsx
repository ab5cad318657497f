import { ErrorAlertMessage, LoadFailure, ScreenLoader, useScreenScroll } from '@/components'
import { RewardsQuestions, useMembership } from '@/features/rewardsProgram'
import { RewardsActivities } from './RewardsActivities'
import { RewardsHeader } from './RewardsHeader'
import { RewardsOptIn } from './RewardsOptIn'
import { RewardsPointSummary } from './RewardsPointSummary'
import { RewardsTier } from './RewardsTier'
import { $rewards } from './styles'
import { useRewardsData } from './useRewardsData'

export function RewardsBody() {
  const { profile, hasFailed, reload } = useRewardsData()
  const membership = useMembership()
  const { scrollToStart } = useScreenScroll()

  // However it ends, the top of the screen tells. Drawing all anew would stop a gliding scroll on its way.
  const handleOptOut = () => membership.optOut().then(() => scrollToStart({ animated: false }))

  if (hasFailed) return <LoadFailure onRetry={reload} />
  if (!profile || membership.isBusy) return <ScreenLoader />
  return (
    <>
      {membership.hasFailed && <ErrorAlertMessage containerStyle={$rewards.failure} />}
      {profile.hasOptedOut ? (
        <RewardsOptIn />
      ) : (
        <>
          <RewardsHeader profile={profile} />
          <RewardsPointSummary points={profile.availablePoints} />
          <RewardsTier profile={profile} />
          <RewardsActivities />
        </>
      )}
      <RewardsQuestions onOptOut={handleOptOut} />
    </>
  )
}

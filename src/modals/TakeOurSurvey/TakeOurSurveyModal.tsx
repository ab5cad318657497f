import { Button, TopBar } from '@/components'
import { ActivityPanel, type ActivityParams, useRewardsActivities } from '@/features/rewardsActivities'
import { translate } from '@/i18n'
import { type ModalName, type ModalProps, makeModal, useDidAppearEvent } from '@/navigation'
import { fetchLoyaltyProfile, selectLoyaltyProfile, selectSurveyConfig } from '@/store/loyalty'
import { selectCustomerId } from '@/store/selectors'
import { useAppDispatch, useAppSelector } from '@/store/store'
import { iconRegistry } from '@/theme'
import { LoyaltyActivityId } from '@/types'
import { reportError } from '@/utils/errors'
import { untilReturn } from '@/utils/untilReturn'
import { openSurvey } from './openSurvey'

type Props = ActivityParams & ModalProps

declare module '@/navigation/params' {
  interface Modals {
    [ModalName.TakeOurSurvey]: Props
  }
}

function TakeOurSurvey({ activity, resolve, reject }: Props) {
  const dispatch = useAppDispatch()
  const customerId = useAppSelector(selectCustomerId)
  const memberId = useAppSelector(selectLoyaltyProfile)?.userId
  const config = useAppSelector(selectSurveyConfig)
  const isDone = useRewardsActivities().some(
    ({ id, isAvailableToUser }) => id === LoyaltyActivityId.SURVEY && !isAvailableToUser,
  )
  // The survey is answered outside the app: only the service knows of it.
  const readPoints = async () => customerId && fetchLoyaltyProfile(dispatch, customerId)
  useDidAppearEvent(() => !isDone && readPoints().catch(reportError))

  const takeSurvey = () => {
    if (memberId) openSurvey(config, memberId).then(untilReturn).then(readPoints).catch(reportError)
    resolve()
  }
  return (
    <>
      <TopBar titleTx="takeOurSurvey.title" onPressLeftIcon={reject} withSeparator />
      <ActivityPanel
        icon={iconRegistry.survey}
        header={translate(isDone ? 'takeOurSurvey.doneHeader' : 'takeOurSurvey.header')}
        text={translate(isDone ? 'takeOurSurvey.doneSubHeader' : 'takeOurSurvey.subHeader', {
          count: activity.points ?? 0,
        })}
      >
        {isDone ? (
          <Button tx="takeOurSurvey.doneMainAction" onPress={resolve} />
        ) : (
          <Button tx="takeOurSurvey.mainAction" disabled={!memberId} onPress={takeSurvey} />
        )}
      </ActivityPanel>
    </>
  )
}

export const TakeOurSurveyModal = makeModal(TakeOurSurvey)

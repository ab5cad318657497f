import { useEffect, useEffectEvent } from 'react'
import { fetchLoyaltyProfile, selectQuizReward } from '@/store/loyalty'
import { selectCustomerId } from '@/store/selectors'
import { useAppDispatch, useAppSelector } from '@/store/store'
import { QuizEndScreenCode } from '@/types'
import { reportError } from '@/utils/errors'

/** Brings in the points that a member's first quiz has earned. */
export function useEarnedPoints(isCompleted: boolean, origin?: QuizEndScreenCode) {
  const dispatch = useAppDispatch()
  const customerId = useAppSelector(selectCustomerId)
  const isRewarded = useAppSelector(selectQuizReward) !== undefined
  const readPoints = useEffectEvent(() => {
    // The preferences screen reads them itself.
    if (!customerId || !isRewarded || origin === QuizEndScreenCode.SHOPPING_PREFERENCES) return
    fetchLoyaltyProfile(dispatch, customerId).catch(reportError)
  })
  useEffect(() => {
    if (isCompleted) readPoints()
  }, [isCompleted])
}

import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useRef } from 'react'
import { useDidDisappearEvent } from '@/navigation'
import {
  fetchLoyaltyProfile,
  selectLoyaltyProfile,
  selectLoyaltyProfileLoading,
  selectQuizReward,
} from '@/store/loyalty'
import { selectCustomerId, selectStylePreferences } from '@/store/selectors'
import { useAppSelector, useAppStore } from '@/store/store'
import type { CustomerLoyalty } from '@/types'
import { reportError } from '@/utils/errors'

/**
 * A profile that still offers the quiz to somebody who has taken it lacks the points for it. It is read again each time
 * the answers come into view.
 */
export function usePointsForQuiz(areAnswersShown: boolean) {
  const { dispatch, getState } = useAppStore()
  const isStillOffered = useAppSelector(selectQuizReward) !== undefined
  const arePointsMissing = areAnswersShown && isStillOffered
  const lastSeen = useRef<CustomerLoyalty>(undefined)
  useDidDisappearEvent(() => {
    lastSeen.current = selectLoyaltyProfile(getState())
  })
  useFocusEffect(
    useCallback(() => {
      const state = getState()
      const customerId = selectCustomerId(state)
      // Loading the answers reads it too.
      const isOnItsWay = selectLoyaltyProfileLoading(state) || selectStylePreferences(state).loading
      // Who comes back from the quiz finds the profile that was read after it.
      const isNew = lastSeen.current !== undefined && lastSeen.current !== selectLoyaltyProfile(state)
      if (!arePointsMissing || !customerId || isOnItsWay || isNew) return
      fetchLoyaltyProfile(dispatch, customerId).catch(reportError)
    }, [arePointsMissing, dispatch, getState]),
  )
}

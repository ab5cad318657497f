import type { StylePreferenceEntry, StylePreferences } from '@/types'
import { createQueue } from '@/utils/async'
import { ContainerKeys, setStorageItem } from '@/utils/containers'
import type { Dispatch } from '@/utils/results'
import { customerAction } from '../customerAction'
import { personalizationActions } from './personalizationSlice'
import {
  createShoppingStylePreferences,
  fetchShoppingStylePreferences,
  getGuestQuizResult,
  resetShoppingStylePreferences,
  updateShoppingStylePreferences,
} from './stylePreferencesService'

export const fetchStylePreferences = (dispatch: Dispatch, customerId?: string) =>
  customerAction(
    fetchShoppingStylePreferences(customerId),
    personalizationActions.fetchStylePreferences,
    dispatch,
  )

export const createStylePreferences = (
  dispatch: Dispatch,
  entries: StylePreferenceEntry[],
  customerId?: string,
) =>
  customerAction(
    createShoppingStylePreferences(entries, customerId),
    personalizationActions.createStylePreferences,
    dispatch,
  )

export const updateStylePreferences = (
  dispatch: Dispatch,
  entries: StylePreferenceEntry[],
  customerId: string,
) =>
  customerAction(
    updateShoppingStylePreferences(entries, customerId),
    personalizationActions.updateStylePreferences,
    dispatch,
  )

export const resetStylePreferences = (dispatch: Dispatch, customerId?: string) =>
  customerAction(
    resetShoppingStylePreferences(customerId),
    personalizationActions.resetStylePreferences,
    dispatch,
  )

async function handOver(dispatch: Dispatch, customerId: string): Promise<StylePreferences | undefined> {
  const entries = await getGuestQuizResult()
  if (entries.length === 0) return undefined
  const preferences = await createStylePreferences(dispatch, entries, customerId)
  // Only now: a failed upload is tried again at the next start.
  await setStorageItem(ContainerKeys.QuizResult, [])
  return preferences
}

// The session may be loaded twice at once; the second hand-over then finds nothing left to send.
const inTurn = createQueue()

/** Moves what a guest answered on this device to the account. */
export const syncLocalStylePreferences = (dispatch: Dispatch, customerId: string) =>
  customerAction(
    inTurn(() => handOver(dispatch, customerId)),
    personalizationActions.syncLocalStylePreferences,
    dispatch,
  )

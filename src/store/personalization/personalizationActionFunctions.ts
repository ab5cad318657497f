import { isPartnerRefusal, partnerDataSource } from '@/services/partner'
import type { StylePreferenceEntry, StylePreferences } from '@/types'
import { createQueue } from '@/utils/async'
import { reportError } from '@/utils/errors'
import { isEqual } from '@/utils/isEqual'
import type { Dispatch } from '@/utils/results'
import { stylePreferences } from '@/utils/stylePreferences'
import { createCustomerWriter } from '../customerAction'
import { fetchLoyaltyProfile } from '../loyalty/loyaltyActionFunctions'
import { findQuizActivity, selectQuizReward } from '../loyalty/selectors'
import { recordRequests } from '../recordRequests'
import { appStore } from '../store'
import {
  claimAnswers,
  findUnsentAnswers,
  forgetUnsentAnswers,
  keepAnswers,
  readGuestAnswers,
} from './answersOnDevice'
import { personalizationActions } from './personalizationSlice'

// A member's preferences live at the partner service, a guest's on the device.

const requests = recordRequests(
  personalizationActions.fetchStylePreferences,
  personalizationActions.updateStylePreferences,
)

const readPoints = (dispatch: Dispatch, customerId: string) =>
  fetchLoyaltyProfile(dispatch, customerId).catch(reportError)

/** Sends answers to the quiz. When the service does not say what became of them, it is asked what it holds. */
function write(send: () => Promise<StylePreferences>, entries: StylePreferenceEntry[], customerId: string) {
  const sent = stylePreferences(entries)
  return createCustomerWriter(isPartnerRefusal)(send, async () => {
    const held = await partnerDataSource.fetchShoppingStylePreferences(customerId)
    const isDone =
      held.hasPreferences === sent.hasPreferences &&
      Object.entries(sent.options).every(([prompt, choice]) => isEqual(held.options[prompt], choice))
    return isDone ? held : undefined
  })
}

async function sendAnswers(dispatch: Dispatch, entries: StylePreferenceEntry[], customerId: string) {
  const preferences = await write(
    () => partnerDataSource.createShoppingStylePreferences(customerId, entries),
    entries,
    customerId,
  )
  await forgetUnsentAnswers(customerId)
  // The first ones earn some, which a reading under way may have missed.
  readPoints(dispatch, customerId)
  return preferences
}

const isQuizOpen = async (dispatch: Dispatch, customerId: string) =>
  findQuizActivity(await fetchLoyaltyProfile(dispatch, customerId))?.isAvailableToUser

// The session may be loaded twice at once; the second hand-over then finds nothing left to send.
const inTurn = createQueue()

/** Moves what waits on this device to the account, and gives what that holds then. */
const handOver = (dispatch: Dispatch, customerId: string) =>
  inTurn(async () => {
    const unsent = await findUnsentAnswers(customerId)
    if (!unsent) return undefined
    if (!unsent.isOwn && !(await isQuizOpen(dispatch, customerId))) {
      // Who had taken the quiz before keeps the answers of the account.
      await forgetUnsentAnswers(customerId)
      return undefined
    }
    return requests.write(dispatch, async () => {
      const left = await findUnsentAnswers(customerId)
      return left
        ? sendAnswers(dispatch, left.entries, customerId)
        : partnerDataSource.fetchShoppingStylePreferences(customerId)
    })
  })

export function fetchStylePreferences(dispatch: Dispatch, customerId?: string): Promise<StylePreferences> {
  if (!customerId) return requests.read(dispatch, async () => stylePreferences(await readGuestAnswers()))
  claimAnswers(customerId).catch(reportError)
  const readHeld = async () => {
    const preferences = await partnerDataSource.fetchShoppingStylePreferences(customerId)
    // A profile that still offers the quiz to somebody who has taken it lacks the points for it.
    if (preferences.hasPreferences && selectQuizReward(appStore.getState())) readPoints(dispatch, customerId)
    return preferences
  }
  return requests.read(dispatch, readHeld, () =>
    handOver(dispatch, customerId).catch((error) => {
      // Answers that the service will not take must not keep the member from their preferences.
      if (!isPartnerRefusal(error)) throw error
      reportError(error)
      return undefined
    }),
  )
}

/** Replaces all answers. Those of a member who could not be read reach the account once it is found. */
export const createStylePreferences = (
  dispatch: Dispatch,
  entries: StylePreferenceEntry[],
  customerId?: string,
) =>
  requests.write(dispatch, async () => {
    if (!customerId) {
      await keepAnswers(entries)
      return stylePreferences(entries)
    }
    return sendAnswers(dispatch, entries, customerId)
  })

/** Replaces the answers to the given questions. */
export const updateStylePreferences = (
  dispatch: Dispatch,
  entries: StylePreferenceEntry[],
  customerId: string,
) =>
  requests.write(dispatch, () =>
    write(() => partnerDataSource.updateShoppingStylePreferences(customerId, entries), entries, customerId),
  )

/** The services know no deletion: no answers are an empty list of answers. */
export const resetStylePreferences = (dispatch: Dispatch, customerId?: string) =>
  createStylePreferences(dispatch, [], customerId)

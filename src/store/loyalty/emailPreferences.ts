import { partnerDataSource } from '@/services/partner'
import type { CommunicationPreferences, LoyaltyPreferencesSource } from '@/types'
import { createQueue } from '@/utils/async'
import { createNewest, type Dispatch } from '@/utils/results'
import { customerAction } from '../customerAction'
import { appStore } from '../store'
import { loyaltyActions } from './loyaltySlice'
import { selectEmailPreferences } from './selectors'

/** The kinds of e-mails that can be switched on and off */
export type EmailType = Exclude<keyof CommunicationPreferences, 'profile'>

const writes = createQueue()
const requests = createNewest()

const heldPreferences = () => selectEmailPreferences(appStore.getState()).value

/** A read never brings back what was there before a write: it waits for earlier ones, and gives way to later ones. */
export function fetchLoyaltyPreferences(dispatch: Dispatch, email: string) {
  const isNewest = requests.start()
  const read = writes(async () => {}).then(() => partnerDataSource.fetchCommunicationPreferences(email))
  return customerAction(read, loyaltyActions.fetchPreferences, (action) => isNewest() && dispatch(action))
}

async function write(dispatch: Dispatch, pending: Promise<CommunicationPreferences>) {
  requests.start()
  await customerAction(pending, loyaltyActions.updatePreferences, dispatch)
}

/**
 * The service takes only whole records, so changes wait for each other and each is laid over the latest one.
 * Nothing is sent without a record, or once that is somebody else's.
 */
export function updateLoyaltyPreferences(dispatch: Dispatch, changes: Partial<Record<EmailType, boolean>>) {
  const owner = heldPreferences()?.profile?.email
  return writes(async () => {
    const latest = heldPreferences()
    if (!latest?.profile || latest.profile.email !== owner) return
    await write(dispatch, partnerDataSource.setCommunicationPreferences({ ...latest, ...changes }))
  })
}

export const registerGuestEmailSubscription = (
  dispatch: Dispatch,
  email: string,
  source: LoyaltyPreferencesSource,
) => write(dispatch, partnerDataSource.createGuestEmailSubscription(email, source))

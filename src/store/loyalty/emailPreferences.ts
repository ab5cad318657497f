import { isPartnerRefusal, partnerDataSource } from '@/services/partner'
import type { CommunicationPreferences, LoyaltyPreferencesSource } from '@/types'
import type { Dispatch } from '@/utils/results'
import { createCustomerWriter } from '../customerAction'
import { recordRequests } from '../recordRequests'
import { appStore } from '../store'
import { loyaltyActions } from './loyaltySlice'
import { selectEmailPreferences } from './selectors'

/** The kinds of e-mails that can be switched on and off */
export type EmailType = Exclude<keyof CommunicationPreferences, 'profile'>

const requests = recordRequests(loyaltyActions.fetchPreferences, loyaltyActions.updatePreferences)
const write = createCustomerWriter(isPartnerRefusal)

const heldPreferences = () => selectEmailPreferences(appStore.getState()).value

export const fetchLoyaltyPreferences = (dispatch: Dispatch, email: string) =>
  requests.read(dispatch, () => partnerDataSource.fetchCommunicationPreferences(email))

/**
 * The service takes only whole records, so changes wait for each other and each is laid over the latest one.
 * Nothing is sent without a record.
 */
export const updateLoyaltyPreferences = (dispatch: Dispatch, changes: Partial<Record<EmailType, boolean>>) =>
  requests.write(dispatch, () => {
    const latest = heldPreferences()
    if (!latest?.profile) return undefined
    const { email } = latest.profile
    return write(
      () => partnerDataSource.setCommunicationPreferences({ ...latest, ...changes }),
      async () => {
        const held = await partnerDataSource.fetchCommunicationPreferences(email)
        const isDone = Object.entries(changes).every(([type, isOn]) => held[type as EmailType] === isOn)
        return isDone ? held : undefined
      },
    )
  })

export const registerGuestEmailSubscription = (
  dispatch: Dispatch,
  email: string,
  source: LoyaltyPreferencesSource,
) => requests.write(dispatch, () => partnerDataSource.createGuestEmailSubscription(email, source))

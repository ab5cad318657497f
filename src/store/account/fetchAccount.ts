import { shopifyDataSource } from '@/services/shopify'
import { createReading, type Dispatch, kOwnFreshFor } from '@/utils/results'
import { customerAction } from '../customerAction'
import { recordRequests } from '../recordRequests'
import { readIntoStore } from '../storeReading'
import { accountActions } from './accountSlice'

/** Renewed with the session alone: all else that is loaded depends on who is there. */
export const accountReading = createReading(kOwnFreshFor)

export const accountRequests = recordRequests(
  accountActions.fetchAccount,
  accountActions.updateAccount,
  (request, types, dispatch) => readIntoStore(accountReading, customerAction, request, types, dispatch),
)

/** The signed-in customer, or nothing for a guest. */
export const fetchAccount = (dispatch: Dispatch) =>
  accountRequests.read(dispatch, () => shopifyDataSource.fetchAccount())

import { shopifyDataSource } from '@/services/shopify'
import { createReading, type Dispatch, kOwnFreshFor } from '@/utils/results'
import { customerAction } from '../customerAction'
import { readIntoStore } from '../storeReading'
import { accountActions } from './accountSlice'

export const accountReading = createReading(kOwnFreshFor)

/** The signed-in customer, or nothing for a guest. */
export const fetchAccount = (dispatch: Dispatch) =>
  readIntoStore(
    accountReading,
    customerAction,
    () => shopifyDataSource.fetchAccount(),
    accountActions.fetchAccount,
    dispatch,
  )

import { shopifyDataSource } from '@/services/shopify'
import { asyncAction, type Dispatch } from '@/store/results'
import { accountActions } from './accountSlice'

/** The signed-in customer, or nothing for a guest. */
export const fetchAccount = (dispatch: Dispatch) =>
  asyncAction(shopifyDataSource.fetchAccount(), accountActions.fetchAccount, dispatch)

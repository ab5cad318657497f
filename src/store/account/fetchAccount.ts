import { shopifyDataSource } from '@/services/shopify'
import type { Dispatch } from '@/utils/results'
import { customerAction } from '../customerAction'
import { accountActions } from './accountSlice'

/** The signed-in customer, or nothing for a guest. */
export const fetchAccount = (dispatch: Dispatch) =>
  customerAction(shopifyDataSource.fetchAccount(), accountActions.fetchAccount, dispatch)

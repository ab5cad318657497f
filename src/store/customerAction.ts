import { type AsyncActionTypes, asyncAction, createNewest, type Dispatch } from '@/utils/results'

const customers = createNewest()
let isPresent = customers.start()

/** Somebody signs in or out: what was asked for until now no longer reaches the store. */
export const changeCustomer = () => {
  isPresent = customers.start()
}

/** As `asyncAction`, for what belongs to a customer: an answer that comes after the sign-out is dropped. */
export function customerAction<T>(pending: Promise<T>, types: AsyncActionTypes, dispatch: Dispatch) {
  const isStillPresent = isPresent
  return asyncAction(pending, types, (action) => isStillPresent() && dispatch(action))
}

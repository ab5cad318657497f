import { type AsyncActionTypes, asyncAction, createNewest, type Dispatch } from '@/utils/results'

const customers = createNewest()
let isPresent = customers.start()

/** Somebody signs in or out: what was asked for until now no longer reaches the store. */
export const changeCustomer = () => {
  isPresent = customers.start()
}

/** Drops what comes once the present customer has left. */
export function whilePresent(dispatch: Dispatch): Dispatch {
  const isStillPresent = isPresent
  return (action) => isStillPresent() && dispatch(action)
}

/** As `asyncAction`, for what belongs to a customer: an answer that comes after the sign-out is dropped. */
export const customerAction = <T>(pending: Promise<T>, types: AsyncActionTypes, dispatch: Dispatch) =>
  asyncAction(pending, types, whilePresent(dispatch))

import {
  type AsyncActionTypes,
  asyncAction,
  createNewest,
  type Dispatch,
  kOwnFreshFor,
} from '@/utils/results'
import { createStoreReadings } from './storeReading'

const customers = createNewest()
let isPresent = customers.start()

/** Somebody signs in or out: what was asked for until now no longer reaches the store. */
export const changeCustomer = () => {
  isPresent = customers.start()
  readings.forget()
}

/** As `asyncAction`, for what belongs to a customer: an answer that comes after the sign-out is dropped. */
export function customerAction<T>(pending: Promise<T>, types: AsyncActionTypes, dispatch: Dispatch) {
  const isStillPresent = isPresent
  return asyncAction(pending, types, (action) => isStillPresent() && dispatch(action))
}

const readings = createStoreReadings(customerAction, kOwnFreshFor)

/** The same for what is read. It is given the way to read, and reads again by itself when that has failed or grown old. */
export const customerReading = readings.read

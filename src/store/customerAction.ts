import { Analytics } from '@/analytics'
import { CustomerLeftError, endPresence, watchPresence, whilePresent } from '@/utils/presence'
import { type AsyncActionTypes, asyncAction, type Dispatch, kOwnFreshFor, records } from '@/utils/results'
import { createWriter } from '@/utils/writer'
import { createStoreReadings } from './storeReading'

/** The first part of the key of each record that belongs to a customer */
export const kOfCustomer = 'customer'

/** Somebody signs in or out: what was asked for until now no longer reaches anybody. */
export const changeCustomer = () => {
  endPresence()
  // The next shopper's page is drawn, and told of, before the other services have forgotten this one.
  Analytics.clearCustomerId()
  readings.forget()
  const queryKey = [kOfCustomer]
  records.cancelQueries({ queryKey })
  // What an open page shows goes with that page, which may wait for its customer to sign in again.
  records.removeQueries({
    queryKey,
    predicate: (query) => query.state.data === undefined || query.getObserversCount() === 0,
  })
}

/** As `createWriter`, for what belongs to a customer: nobody looks for the write of one who has left. */
export function createCustomerWriter(isRefusal: (failure: unknown) => boolean = () => false) {
  const write = createWriter((failure) => failure instanceof CustomerLeftError || isRefusal(failure))
  return <T>(send: () => Promise<T>, find: () => Promise<T | undefined>, entry?: unknown) => {
    const goOn = whilePresent()
    return write(
      () => goOn(send),
      () => goOn(find),
      entry,
    )
  }
}

/** As `asyncAction`, for what belongs to a customer: an answer that comes after the sign-out is dropped. */
export function customerAction<T>(pending: Promise<T>, types: AsyncActionTypes, dispatch: Dispatch) {
  const isStillPresent = watchPresence()
  return asyncAction(pending, types, (action) => isStillPresent() && dispatch(action))
}

const readings = createStoreReadings(customerAction, kOwnFreshFor)

/** The same for what is read. It is given the way to read, and reads again by itself when that has failed or grown old. */
export const customerReading = readings.read

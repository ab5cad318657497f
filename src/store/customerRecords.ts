import { CustomerLeftError, whilePresent } from '@/utils/presence'
import {
  kOwnFreshFor,
  type RecordKey,
  type RecordOptions,
  useIsChanging,
  useRecord,
  writeRecord,
} from '@/utils/results'
import { kOfCustomer } from './customerAction'
import { selectCustomerId } from './selectors'
import { appStore, useAppSelector, useAppStore } from './store'

// What belongs to the signed-in customer and is shown by single pages. It goes with them.

const keyOf = <T>(customerId: string | undefined, name: RecordKey<T>): RecordKey<T> => [
  kOfCustomer,
  customerId,
  ...name,
]

/** As `useRecord`. Nothing is read for a guest. */
export function useCustomerRecord<T>(name: RecordKey<T>, request: () => Promise<T>, options?: RecordOptions) {
  const { getState } = useAppStore()
  const customerId = useAppSelector(selectCustomerId)
  const readOwn = async () => {
    // A page that was closed may still ask when its customer has left.
    if (selectCustomerId(getState()) !== customerId) throw new CustomerLeftError()
    return request()
  }
  return useRecord(keyOf(customerId, name), customerId ? readOwn : undefined, {
    freshFor: kOwnFreshFor,
    ...options,
  })
}

export const useIsCustomerRecordChanging = <T>(name: RecordKey<T>) =>
  useIsChanging(keyOf(useAppSelector(selectCustomerId), name))

/** As `writeRecord`. A write whose turn comes after its customer has left is not sent. */
export function writeCustomerRecord<T, Answer>(
  name: RecordKey<T>,
  request: (held: T | undefined) => Promise<Answer>,
  take: (held: T | undefined, answer: Answer) => T | undefined,
): Promise<Answer> {
  const goOn = whilePresent()
  return writeRecord(
    keyOf(selectCustomerId(appStore.getState()), name),
    (held) => goOn(() => request(held)),
    take,
  )
}

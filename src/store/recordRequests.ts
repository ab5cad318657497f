import { createQueue } from '@/utils/async'
import { type AsyncActionTypes, createNewest, type Dispatch } from '@/utils/results'
import { customerAction, customerReading } from './customerAction'

/**
 * The requests of one record of the customer. A read never brings back what was there before a write: it waits for
 * earlier ones, and gives way to later ones.
 */
export function recordRequests(readTypes: AsyncActionTypes, writeTypes: AsyncActionTypes) {
  const writes = createQueue()
  const newest = createNewest()
  return {
    read<T>(dispatch: Dispatch, request: () => Promise<T>) {
      let isNewest: () => boolean
      const readInTurn = () => {
        isNewest = newest.start()
        return writes(async () => {}).then(request)
      }
      return customerReading(readInTurn, readTypes, (action) => isNewest() && dispatch(action))
    },
    /** `request` may find, when its turn has come, that there is nothing to write. */
    write: <T>(dispatch: Dispatch, request: () => Promise<T> | undefined) =>
      writes(async () => {
        const writing = request()
        if (!writing) return
        newest.start()
        await customerAction(writing, writeTypes, dispatch)
      }),
  }
}

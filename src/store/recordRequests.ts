import { whilePresent } from '@/utils/presence'
import { type AsyncActionTypes, type Dispatch, turnsOf } from '@/utils/results'
import { customerAction, customerReading } from './customerAction'
import { selectCustomerId } from './selectors'
import { appStore } from './store'

/**
 * The requests of one record of the customer that the store holds. They take turns (see `turnsOf`), and nothing is read
 * or sent for a customer who has left.
 */
export function recordRequests(
  readTypes: AsyncActionTypes,
  writeTypes: AsyncActionTypes,
  read: typeof customerReading = customerReading,
) {
  const ownTurns = () => turnsOf([readTypes.start, selectCustomerId(appStore.getState())])
  return {
    /** `prepare` may write the same record, and give what is then held. */
    read<T>(dispatch: Dispatch, request: () => Promise<T>, prepare?: () => Promise<T | undefined>) {
      const readInTurn = async () => {
        const goOn = whilePresent()
        return (await prepare?.()) ?? ownTurns().read(() => goOn(request))
      }
      return read(readInTurn, readTypes, dispatch)
    },
    /** For what is changed outside of the app */
    expire: () => ownTurns().expire(),
    /** `request` may find, when its turn has come, that there is nothing to write. */
    write<T>(dispatch: Dispatch, request: () => Promise<T> | undefined, types = writeTypes) {
      const goOn = whilePresent()
      return ownTurns().write(() =>
        goOn(async () => {
          const writing = request()
          return writing && customerAction(writing, types, dispatch)
        }),
      )
    },
  }
}

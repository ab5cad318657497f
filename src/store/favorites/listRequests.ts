import { ListNotReadError } from '@/services/favorites'
import { createQueue } from '@/utils/async'
import { reportError } from '@/utils/errors'
import { whilePresent } from '@/utils/presence'
import type { Action, AsyncActionTypes, Dispatch } from '@/utils/results'
import { customerAction, customerReading } from '../customerAction'
import { type FavoritesList, favoritesActions, type ListChange } from './favoritesSlice'

const queues = new Map<string, ReturnType<typeof createQueue>>()

/**
 * The requests of one customer's list. Each answers with the whole list as it then is, so they run one after the
 * other: the service ends with the shopper's last wish, and the store with the newest list.
 */
export function listRequests(list: FavoritesList, dispatch: Dispatch, customerId: string) {
  const name = `${list} of ${customerId}`
  const queue = queues.get(name) ?? createQueue()
  queues.set(name, queue)

  /** Nothing is asked for a customer who has left before its turn. */
  const inTurn = <T>(request: () => Promise<T>) => {
    const goOn = whilePresent()
    return queue(() => goOn(request))
  }

  return {
    fetch: <T>(types: AsyncActionTypes, request: () => Promise<T>) =>
      customerReading(() => inTurn(request), types, dispatch),

    /** Gives the new list. Where only its reading fails there is none, and the known list is amended instead. */
    async change<T>(types: AsyncActionTypes, change: ListChange, request: () => Promise<T>) {
      const dispatchAndAmend = (action: Action) => {
        dispatch(action)
        if (action.error instanceof ListNotReadError) {
          dispatch({ type: favoritesActions.amendList, value: { list, ...change } })
        }
      }
      try {
        return await customerAction(inTurn(request), types, dispatchAndAmend)
      } catch (error) {
        if (!(error instanceof ListNotReadError)) throw error
        reportError(error)
        return undefined
      }
    },
  }
}

import { ListNotReadError } from '@/services/favorites'
import { createQueue } from '@/utils/async'
import { reportError } from '@/utils/errors'
import { whilePresent } from '@/utils/presence'
import type { Action, AsyncActionTypes, Dispatch } from '@/utils/results'
import { createCustomerWriter, customerAction, customerReading } from '../customerAction'
import { type FavoritesList, favoritesActions, type ListChange } from './favoritesSlice'

const queues = new Map<string, ReturnType<typeof createQueue>>()

/** Whether a list is as it was to be after a change. A brand is removed by its name in lower case. */
const isDone = (held: object, { key, entry }: ListChange) =>
  Object.keys(held).some((listed) => listed.toLowerCase() === key.toLowerCase()) === Boolean(entry)

/**
 * The requests of one customer's list. Each answers with the whole list as it then is, so they run one after the
 * other: the service ends with the shopper's last wish, and the store with the newest list.
 */
export function listRequests<T extends object>(
  list: FavoritesList,
  dispatch: Dispatch,
  customerId: string,
  read: () => Promise<T>,
) {
  const name = `${list} of ${customerId}`
  const queue = queues.get(name) ?? createQueue()
  queues.set(name, queue)

  /** Nothing is asked for a customer who has left before its turn. */
  const inTurn = <T>(request: () => Promise<T>) => {
    const goOn = whilePresent()
    return queue(() => goOn(request))
  }

  return {
    fetch: (types: AsyncActionTypes) => customerReading(() => inTurn(read), types, dispatch),

    /** Gives the new list. Where only its reading fails there is none, and the known list is amended instead. */
    async change(types: AsyncActionTypes, change: ListChange, request: () => Promise<T>) {
      const goOn = whilePresent()
      // Each change is sent, whatever became of the last one: to send one twice does no harm.
      const write = createCustomerWriter((failure) => failure instanceof ListNotReadError)
      const find = async () => {
        const held = await read()
        return isDone(held, change) ? held : undefined
      }
      const dispatchAndAmend = (action: Action) => {
        dispatch(action)
        if (action.error instanceof ListNotReadError) {
          dispatch({ type: favoritesActions.amendList, value: { list, ...change } })
        }
      }
      let changed: T | undefined
      try {
        changed = await customerAction(
          inTurn(() => write(request, find)),
          types,
          dispatchAndAmend,
        )
      } catch (error) {
        if (!(error instanceof ListNotReadError)) throw error
        reportError(error)
      }
      // What the caller does next is for the same customer, too.
      return goOn(() => changed)
    },
  }
}

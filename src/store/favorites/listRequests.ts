import { type AsyncActionTypes, asyncAction, type Dispatch } from '@/utils/results'
import type { FavoritesList } from './favoritesSlice'

// Each answer is a whole list, as it was when its request was carried out. So the requests are
// numbered, and the answer to an older one than that whose list is shown is dropped.
let lastRequest = 0
const shown: Record<FavoritesList, number> = { products: 0, brands: 0, saveForLater: 0 }

/** Runs a request of one list, and gives the list that it answered. */
export function runListRequest<T>(
  dispatch: Dispatch,
  list: FavoritesList,
  types: AsyncActionTypes,
  pending: Promise<T>,
): Promise<T> {
  lastRequest += 1
  const own = lastRequest
  return asyncAction(pending, types, (action) => {
    if (own < shown[list]) return undefined
    if (action.type === types.done) shown[list] = own
    return dispatch(action)
  })
}

/** The answers still to come belong to a customer who has signed out. */
export function dropListRequests() {
  lastRequest += 1
  shown.products = shown.brands = shown.saveForLater = lastRequest
}

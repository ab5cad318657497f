import {
  getProductPotentialQuery,
  partnerDataSource,
  serializeProductPotentialQuery,
} from '@/services/partner'
import type { CartRecord, ProductRecord } from '@/types'
import { createSingleRun, delay } from '@/utils/async'
import { reportError } from '@/utils/errors'
import { type AsyncActionTypes, asyncAction, createNewest, type Dispatch } from '@/utils/results'
import { selectCart, selectCustomerId } from '../selectors'
import { appStore } from '../store'
import { asyncReading } from '../storeReading'
import { addition, type GoodsRequest, lineUpdate, removal } from './cartChanges'
import { type CartChange, forgetCart, mayBeOrdered, readCart, settleCart, writeCart } from './cartKeeper'
import { cartActions } from './cartSlice'

let potentialRequest = new AbortController()

/** Asks what points the cart would earn. Only the answer for the newest cart counts. */
export async function updateLoyaltyPotential(dispatch: Dispatch, cart: CartRecord, customerId?: string) {
  potentialRequest.abort()
  potentialRequest = new AbortController()
  const { signal } = potentialRequest
  const products = getProductPotentialQuery(cart.items)
  await asyncReading(
    () => partnerDataSource.fetchProductPotential({ products, userId: customerId }, signal),
    cartActions.updateLoyaltyPotential,
    (action) => signal.aborted || dispatch(action),
  )
}

/**
 * The commerce service alone decides whether work on the cart succeeded; the points follow
 * without being waited for, and their failure is only reported.
 */
async function follow(
  dispatch: Dispatch,
  types: AsyncActionTypes,
  work: Promise<CartRecord>,
  customerId?: string,
) {
  const cart = await asyncAction(work, types, dispatch)
  updateLoyaltyPotential(dispatch, cart, customerId).catch(reportError)
  return cart
}

const show = (dispatch: Dispatch, customerId?: string) => (cart: CartRecord) => {
  dispatch({ type: cartActions.get.done, value: cart })
  updateLoyaltyPotential(dispatch, cart, customerId).catch(reportError)
}

const changeCart = (
  dispatch: Dispatch,
  types: AsyncActionTypes,
  change: CartChange,
  customerId?: string,
): Promise<CartRecord> => follow(dispatch, types, writeCart(change, show(dispatch, customerId)), customerId)

/** Answers how many of the pieces that were asked for the cart has got. */
const requestPieces = async (
  dispatch: Dispatch,
  types: AsyncActionTypes,
  request: GoodsRequest,
  customerId?: string,
) => request.countReceived(await changeCart(dispatch, types, request, customerId))

export const fetchCart = (dispatch: Dispatch, customerId?: string): Promise<CartRecord> =>
  follow(dispatch, cartActions.get, readCart(show(dispatch, customerId)), customerId)

/** What the points of a cart depend on. */
const earningsKey = (cart?: CartRecord) =>
  serializeProductPotentialQuery({ products: getProductPotentialQuery(cart?.items ?? []) })

/** Looks at the cart again while the shopper goes on using it as it was. */
export async function refreshCart(dispatch: Dispatch) {
  const take = (cart: CartRecord) => {
    const state = appStore.getState()
    if (earningsKey(cart) !== earningsKey(selectCart(state))) show(dispatch, selectCustomerId(state))(cart)
    else dispatch({ type: cartActions.get.done, value: cart })
  }
  take(await readCart(take))
}

/** Pauses before each look for an order (ms): the shop may be slow to make it. */
const kPauses = [0, 4000, 4000, 4000, 8000]
const searches = createNewest()
const lookAlone = createSingleRun()

/** An order may be made after its checkout was left, which only a look at the cart can tell. */
export async function findLateOrder(dispatch: Dispatch) {
  const isNewest = searches.start()
  for (const pause of kPauses) {
    await delay(pause)
    if (!isNewest() || !(await mayBeOrdered())) return
    // Who adds something must not wait behind a row of looks.
    await lookAlone(() => refreshCart(dispatch).catch(reportError))
  }
}

/** The cart that may go to the checkout: the shopper's own, and no other than the one that is shown. */
export const confirmCart = (dispatch: Dispatch, customerId?: string): Promise<CartRecord> =>
  settleCart(show(dispatch, customerId))

export const addToCart = (
  dispatch: Dispatch,
  variantId: string,
  product: ProductRecord | undefined,
  quantity: number,
  customerId?: string,
) => requestPieces(dispatch, cartActions.add, addition(variantId, quantity, product), customerId)

export async function removeCartItem(dispatch: Dispatch, lineId: string, customerId?: string) {
  await changeCart(dispatch, cartActions.remove, removal(lineId), customerId)
}

export const replaceCartItem = (
  dispatch: Dispatch,
  lineId: string,
  variantId: string,
  quantity: number,
  customerId?: string,
) => requestPieces(dispatch, cartActions.update, lineUpdate(lineId, quantity, variantId), customerId)

/** `variantId` is what the shopper sees: a change that was told as failed may have given the line another one. */
export async function updateCartItemQty(
  dispatch: Dispatch,
  lineId: string,
  quantity: number,
  customerId?: string,
  variantId?: string,
): Promise<number> {
  if (quantity > 0) {
    return requestPieces(dispatch, cartActions.update, lineUpdate(lineId, quantity, variantId), customerId)
  }
  await changeCart(dispatch, cartActions.update, removal(lineId), customerId)
  return 0
}

export async function resetCart(dispatch: Dispatch, paidId?: string) {
  const customerId = selectCustomerId(appStore.getState())
  await follow(dispatch, cartActions.get, forgetCart(show(dispatch, customerId), paidId), customerId)
}

/**
 * Moves the lines of a customer who has left into a new cart, with the prices and points of a guest. Should that fail, any
 * later work on the cart begins with it, also after a restart.
 */
export async function releaseCart(dispatch: Dispatch) {
  await fetchCart(dispatch)
}

export const setCartItemRestrictions = (dispatch: Dispatch, brandNames: string[]) => {
  dispatch({ type: cartActions.setCartItemRestrictions, value: brandNames })
}

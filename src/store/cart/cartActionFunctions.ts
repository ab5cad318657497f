import { getProductPotentialQuery, partnerDataSource } from '@/services/partner'
import { shopifyDataSource } from '@/services/shopify'
import { type AsyncActionTypes, asyncAction, type Dispatch } from '@/store/results'
import type { CartRecord, ProductRecord } from '@/types'
import { reportError } from '@/utils/errors'
import { cartActions } from './cartSlice'
import { forgetLines, keepLines } from './lostCart'

let potentialRequest = new AbortController()

/** Asks what points the cart would earn. Only the answer for the newest cart counts. */
export async function updateLoyaltyPotential(dispatch: Dispatch, cart: CartRecord, customerId?: string) {
  potentialRequest.abort()
  potentialRequest = new AbortController()
  const { signal } = potentialRequest
  const products = getProductPotentialQuery(cart.items)
  await asyncAction(
    partnerDataSource.fetchProductPotential({ products, userId: customerId }, signal),
    cartActions.updateLoyaltyPotential,
    (action) => signal.aborted || dispatch(action),
  )
}

/**
 * The commerce service alone decides whether a change of the cart succeeded; the points follow
 * without being waited for, and their failure is only reported.
 */
async function changeCart(
  dispatch: Dispatch,
  types: AsyncActionTypes,
  change: Promise<CartRecord>,
  customerId?: string,
) {
  const cart = await asyncAction(change, types, dispatch)
  updateLoyaltyPotential(dispatch, cart, customerId).catch(reportError)
  return cart
}

export const fetchCart = (dispatch: Dispatch, customerId?: string): Promise<CartRecord> =>
  changeCart(
    dispatch,
    cartActions.get,
    keepLines(() => shopifyDataSource.fetchCart()),
    customerId,
  )

export async function addToCart(
  dispatch: Dispatch,
  variantId: string,
  product: ProductRecord | undefined,
  quantity: number,
  customerId?: string,
) {
  const change = keepLines(() => shopifyDataSource.addToCart(variantId, quantity, product))
  await changeCart(dispatch, cartActions.add, change, customerId)
}

/** A line of a cart that the service has dropped cannot be changed. Its new cart makes that possible again. */
async function changeLine(
  dispatch: Dispatch,
  types: AsyncActionTypes,
  change: () => Promise<CartRecord>,
  customerId?: string,
) {
  try {
    await changeCart(dispatch, types, keepLines(change), customerId)
  } catch (error) {
    if (!(await shopifyDataSource.getCartId())) await fetchCart(dispatch, customerId).catch(reportError)
    throw error
  }
}

export const removeCartItem = (dispatch: Dispatch, lineId: string, customerId?: string) =>
  changeLine(dispatch, cartActions.remove, () => shopifyDataSource.removeCartItem(lineId), customerId)

export const replaceCartItem = (
  dispatch: Dispatch,
  lineId: string,
  variantId: string,
  quantity: number,
  customerId?: string,
) =>
  changeLine(
    dispatch,
    cartActions.update,
    () => shopifyDataSource.replaceCartItem(lineId, variantId, quantity),
    customerId,
  )

export const updateCartItemQty = (
  dispatch: Dispatch,
  lineId: string,
  quantity: number,
  customerId?: string,
) =>
  changeLine(
    dispatch,
    cartActions.update,
    () =>
      quantity === 0
        ? shopifyDataSource.removeCartItem(lineId)
        : shopifyDataSource.updateCartItemQty(lineId, quantity),
    customerId,
  )

export async function resetCart(dispatch: Dispatch) {
  await changeCart(
    dispatch,
    cartActions.get,
    forgetLines(() => shopifyDataSource.resetCart()),
  )
}

export const setCartItemRestrictions = (dispatch: Dispatch, brandNames: string[]) => {
  dispatch({ type: cartActions.setCartItemRestrictions, value: brandNames })
}

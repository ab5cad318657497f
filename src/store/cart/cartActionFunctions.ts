import { getProductPotentialQuery, partnerDataSource } from '@/services/partner'
import { shopifyDataSource } from '@/services/shopify'
import type { CartRecord, ProductRecord } from '@/types'
import { reportError } from '@/utils/errors'
import { type AsyncActionTypes, asyncAction, type Dispatch } from '@/utils/results'
import { cartActions } from './cartSlice'
import { forgetLines, keepLines, variantOfLine } from './lostCart'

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

/** Looks at the cart again while the shopper goes on using it as it was. */
export async function refreshCart(dispatch: Dispatch) {
  const value = await keepLines(() => shopifyDataSource.fetchCart())
  dispatch({ type: cartActions.get.done, value })
}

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

/** When the service has dropped the cart, the line is changed in the one that takes its place. */
async function changeLine(
  dispatch: Dispatch,
  types: AsyncActionTypes,
  lineId: string,
  change: (lineId: string) => Promise<CartRecord>,
  customerId?: string,
) {
  const run = (id: string) =>
    changeCart(
      dispatch,
      types,
      keepLines(() => change(id)),
      customerId,
    )
  try {
    await run(lineId)
  } catch (error) {
    if (await shopifyDataSource.getCartId()) throw error
    const variantId = variantOfLine(lineId)
    const cart = await fetchCart(dispatch, customerId)
    const line = cart.items.find(({ variant }) => variant && variant.id === variantId)
    if (!line) throw error
    await run(line.itemId)
  }
}

export const removeCartItem = (dispatch: Dispatch, lineId: string, customerId?: string) =>
  changeLine(dispatch, cartActions.remove, lineId, (id) => shopifyDataSource.removeCartItem(id), customerId)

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
    lineId,
    (id) => shopifyDataSource.replaceCartItem(id, variantId, quantity),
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
    lineId,
    (id) =>
      quantity === 0
        ? shopifyDataSource.removeCartItem(id)
        : shopifyDataSource.updateCartItemQty(id, quantity),
    customerId,
  )

export async function resetCart(dispatch: Dispatch) {
  await changeCart(
    dispatch,
    cartActions.get,
    forgetLines(() => shopifyDataSource.resetCart()),
  )
}

/** The cart's id opens its customer's name and address, so the lines go on in a new cart when that customer leaves. */
export async function releaseCart(dispatch: Dispatch) {
  if (!(await shopifyDataSource.getCartId())) return
  await refreshCart(dispatch).catch(reportError)
  await changeCart(
    dispatch,
    cartActions.get,
    keepLines(() => shopifyDataSource.resetCart()),
  )
}

export const setCartItemRestrictions = (dispatch: Dispatch, brandNames: string[]) => {
  dispatch({ type: cartActions.setCartItemRestrictions, value: brandNames })
}

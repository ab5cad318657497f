import type { Store } from 'redux'
import { shopifyDataSource } from '@/services/shopify'
import { addToCart, updateCartItemQty } from '@/store/cart/cartActionFunctions'
import { kCartLimit } from '@/store/productOptions'
import type { RootState } from '@/store/rootReducer'
import { selectCart, selectCartItemCount, selectCustomerId } from '@/store/selectors'
import { resolveResourceId } from '@/utils/ids'
import type { PageItemId } from './messages'

// What the live page may do to the cart. Each answers whether it was done.

const variantOf = (id: PageItemId) => resolveResourceId(String(id), 'ProductVariant')

const hasRoomFor = (state: RootState, pieces: number) =>
  pieces <= 0 || selectCartItemCount(state) + pieces <= kCartLimit

export async function addItem({ dispatch, getState }: Store<RootState>, id: PageItemId) {
  const variantId = variantOf(id)
  if (!variantId) return false
  const product = await shopifyDataSource.fetchProductByVariantId(variantId)
  if (!hasRoomFor(getState(), 1)) return false
  await addToCart(dispatch, variantId, product, 1, selectCustomerId(getState()))
  return true
}

export async function updateItem({ dispatch, getState }: Store<RootState>, id: PageItemId, quantity: number) {
  const state = getState()
  const variantId = variantOf(id)
  const line = variantId && selectCart(state)?.items.find(({ variant }) => variant?.id === variantId)
  if (!line || !hasRoomFor(state, quantity - line.quantity)) return false
  await updateCartItemQty(dispatch, line.itemId, quantity, selectCustomerId(state))
  return true
}

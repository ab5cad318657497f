import type { Store } from 'redux'
import { shopifyDataSource } from '@/services/shopify'
import { addToBag } from '@/store/cart/addToBag'
import { updateCartItemQty } from '@/store/cart/cartActionFunctions'
import { countInCart, mayAddToCart } from '@/store/productOptions'
import type { RootState } from '@/store/rootReducer'
import { selectCart, selectCustomerId } from '@/store/selectors'
import { resolveResourceId } from '@/utils/ids'
import type { PageItemId } from './messages'

// What the live page may do to the cart. Each answers whether it was done.

const variantOf = (id: PageItemId) => resolveResourceId(String(id), 'ProductVariant')

export async function addItem(store: Store<RootState>, id: PageItemId) {
  const variantId = variantOf(id)
  if (!variantId) return false
  const product = await shopifyDataSource.fetchProductByVariantId(variantId)
  const variant = product.variants?.find((candidate) => candidate.id === variantId)
  return variant !== undefined && (await addToBag(store, { product, variant })) === 'added'
}

export async function updateItem({ dispatch, getState }: Store<RootState>, id: PageItemId, quantity: number) {
  const state = getState()
  const cart = selectCart(state)
  const variantId = variantOf(id)
  const line = variantId && cart?.items.find(({ variant }) => variant?.id === variantId)
  if (!line) return false
  const more = quantity - line.quantity
  if (more > 0 && !mayAddToCart(line, more, countInCart(cart, line), cart)) return false
  await updateCartItemQty(dispatch, line.itemId, quantity, selectCustomerId(state))
  return true
}

import type { Store } from 'redux'
import { shopifyDataSource } from '@/services/shopify'
import { addToBag, refusalOf, requestGoods } from '@/store/cart/addToBag'
import { updateCartItemQty } from '@/store/cart/cartActionFunctions'
import { countInCart, mayAddToCart } from '@/store/productOptions'
import type { RootState } from '@/store/rootReducer'
import { selectCart, selectCustomerId } from '@/store/selectors'
import { resolveResourceId } from '@/utils/ids'
import type { PageItemId } from './messages'

// What the live page may do to the cart. Each answers whether it was done, and tells the shopper why it was refused.

type Tell = (refusal: string) => void

const variantOf = (id: PageItemId) => resolveResourceId(String(id), 'ProductVariant')

export async function addItem(store: Store<RootState>, tell: Tell, id: PageItemId) {
  const variantId = variantOf(id)
  if (!variantId) return false
  const product = await shopifyDataSource.fetchProductByVariantId(variantId)
  const variant = product.variants?.find((candidate) => candidate.id === variantId)
  if (!variant) return false
  const refusal = await addToBag(store, { product, variant })
  if (refusal) tell(refusal)
  return !refusal
}

export async function updateItem(
  { dispatch, getState }: Store<RootState>,
  tell: Tell,
  id: PageItemId,
  quantity: number,
) {
  const state = getState()
  const cart = selectCart(state)
  const variantId = variantOf(id)
  const line = variantId && cart?.items.find(({ variant }) => variant?.id === variantId)
  if (!line) return false
  const more = quantity - line.quantity
  const isAllowed = more <= 0 || mayAddToCart(line, more, countInCart(cart, line), cart)
  const update = () => updateCartItemQty(dispatch, line.itemId, quantity, selectCustomerId(state))
  const refusal = isAllowed ? await requestGoods(quantity, update, 'pdp.onlyLeft') : refusalOf(line.variant)
  if (refusal) tell(refusal)
  return !refusal
}

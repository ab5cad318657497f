import type { Store } from 'redux'
import { shopifyDataSource } from '@/services/shopify'
import { addToBag, changeLine, refusalOf } from '@/store/cart/addToBag'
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

export async function updateItem(store: Store<RootState>, tell: Tell, id: PageItemId, quantity: number) {
  const state = store.getState()
  const cart = selectCart(state)
  const variantId = variantOf(id)
  const line = variantId ? cart?.items.find(({ variant }) => variant?.id === variantId) : undefined
  if (!line?.variant) return false
  const { itemId, variant } = line
  const more = quantity - line.quantity
  const isAllowed = more <= 0 || mayAddToCart(line, more, countInCart(cart, line), cart)
  const update = () => updateCartItemQty(store.dispatch, itemId, quantity, selectCustomerId(state), variantId)
  const refusal = isAllowed
    ? await changeLine(store, line, { variant, quantity }, update)
    : refusalOf(variant)
  if (refusal) tell(refusal)
  return !refusal
}

import type { Store } from 'redux'
import { trackAddToBag } from '@/analytics/trackAddToBag'
import { type TxKey, translate } from '@/i18n'
import { isSoldOut } from '@/services/shopify'
import type { CartItemRecord, ProductRecord, VariantRecord } from '@/types'
import { createQueue } from '@/utils/async'
import { type ChosenVariant, countInCart, mayAddToCart } from '../productOptions'
import type { RootState } from '../rootReducer'
import { selectCart, selectCustomerId } from '../selectors'
import { addToCart } from './cartActionFunctions'
import { findLine, wasOrdered } from './cartKeeper'
import { countUnseen } from './doubts'

export type BagAddition = { product: ProductRecord; variant: VariantRecord; quantity?: number }

/** What the shopper is told who may not have what they chose. */
export const refusalOf = (goods?: Pick<ChosenVariant, 'available'>) =>
  translate(goods?.available === false ? 'common.soldOut' : 'pdp.bagLimit')

/**
 * Asks the service for goods; `send` answers how many there were. Gives what the shopper has to be told when it was not
 * all that they wanted. It rejects only when the service has failed.
 */
export async function requestGoods(wanted: number, send: () => Promise<number>, fewerTx: TxKey) {
  try {
    const count = await send()
    if (count >= wanted) return undefined
    if (count > 0) return translate(fewerTx, { count })
  } catch (error) {
    if (!isSoldOut(error)) throw error
  }
  return translate('common.soldOut')
}

/** Whether limits and stock let the cart have so many more. What a failed try has brought after all is no more. */
export function isRoomFor(
  state: RootState,
  { product, variant, quantity = 1 }: { product?: ProductRecord; variant?: ChosenVariant; quantity?: number },
) {
  const cart = selectCart(state)
  const subject = { product, variant }
  const missing = quantity - countUnseen(cart, variant?.id)
  return missing <= 0 || mayAddToCart(subject, missing, countInCart(cart, subject), cart)
}

// Two that are added at once would both find the last free place.
const queue = createQueue()

/** The one way in which a shopper's choice gets into the cart. It answers and rejects like `requestGoods`. */
export const addToBag = (
  { dispatch, getState }: Store<RootState>,
  { product, variant, quantity = 1 }: BagAddition,
): Promise<string | undefined> =>
  queue(async () => {
    if (!isRoomFor(getState(), { product, variant, quantity })) return refusalOf(variant)
    const add = async () => {
      const added = await addToCart(dispatch, variant.id, product, quantity, selectCustomerId(getState()))
      // The shopper does not wait for those who count.
      if (added > 0) void trackAddToBag(product, variant, Math.min(added, quantity))
      return added
    }
    return requestGoods(quantity, add, 'pdp.fewerAdded')
  })

/**
 * Asks for a change of a line, which `send` makes, and answers and rejects like `requestGoods`. The line may be gone, by a
 * removal that was told as failed or in another tab: its goods are then added anew. What was ordered does not come back.
 */
export async function changeLine(
  store: Store<RootState>,
  { itemId, product }: CartItemRecord,
  { variant, quantity = 1 }: Omit<BagAddition, 'product'>,
  send: () => Promise<number>,
) {
  let count = 0
  const change = async () => {
    count = await send()
    return count
  }
  const refusal = await requestGoods(quantity, change, 'pdp.onlyLeft')
  const cart = selectCart(store.getState())
  if (!refusal || count > 0 || !cart || findLine(cart, itemId)) return refusal
  return wasOrdered(itemId) ? undefined : addToBag(store, { product, variant, quantity })
}

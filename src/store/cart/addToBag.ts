import type { Store } from 'redux'
import { trackAddToBag } from '@/analytics/trackAddToBag'
import type { ProductRecord, VariantRecord } from '@/types'
import { createQueue } from '@/utils/async'
import { countInCart, hasRoomFor, mayAddToCart } from '../productOptions'
import type { RootState } from '../rootReducer'
import { selectCart, selectCustomerId } from '../selectors'
import { addToCart } from './cartActionFunctions'

export type BagAddition = { product: ProductRecord; variant: VariantRecord; quantity?: number }

/** `full` is the cart's own limit, `limit` that of the product or its stock. */
export type BagAnswer = 'added' | 'full' | 'limit'

// Two that are added at once would both find the last free place.
const queue = createQueue()

/** The one way in which a shopper's choice gets into the cart. It rejects when the service has failed. */
export const addToBag = (
  { dispatch, getState }: Store<RootState>,
  { product, variant, quantity = 1 }: BagAddition,
): Promise<BagAnswer> =>
  queue(async () => {
    const cart = selectCart(getState())
    const subject = { product, variant }
    if (!hasRoomFor(quantity, cart)) return 'full'
    if (!mayAddToCart(subject, quantity, countInCart(cart, subject), cart)) return 'limit'
    await addToCart(dispatch, variant.id, product, quantity, selectCustomerId(getState()))
    // The shopper does not wait for those who count.
    void trackAddToBag(product, variant, quantity)
    return 'added'
  })

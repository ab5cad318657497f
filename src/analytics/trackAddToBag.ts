import { fitPredictorDataSource } from '@/services/fitPredictor'
import type { ProductRecord, VariantRecord } from '@/types'
import { reportAllSettledErrors } from '@/utils/errors'
import { Analytics } from './Analytics'
import { airship } from './airship'
import { branch } from './branch'
import { tell } from './gate'

/** Tells all who want to know what has gone into the cart. It never rejects. */
export async function trackAddToBag(
  product: ProductRecord | undefined,
  variant: VariantRecord,
  quantity: number,
) {
  Analytics.trackAddToBag(variant.id, quantity, product?.id)
  const outcomes = await Promise.allSettled([
    // Recommended products come without the SKU, by which alone this service knows a variant.
    variant.sku && tell(variant, (agreed) => fitPredictorDataSource.addToCart(agreed, quantity)),
    branch.addToCart(product, variant.id, quantity),
    airship.trackAddToCart(product, variant.id, quantity),
  ])
  reportAllSettledErrors('trackAddToBag', outcomes)
}

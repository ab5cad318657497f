import { Analytics, airship, branch } from '@/analytics'
import { fitPredictorDataSource } from '@/services/fitPredictor'
import type { ProductRecord, VariantRecord } from '@/types'

/**
 * Tells all who want to know what has gone into the cart. It fails with the first one that cannot be told, which never
 * means that the cart has not changed.
 */
export async function trackAddToBag(
  product: ProductRecord | undefined,
  variant: VariantRecord,
  quantity: number,
) {
  // Goes out first: it needs no answer, so it is recorded whatever happens to the others.
  Analytics.trackAddToBag(variant.id, quantity, product?.id)
  await Promise.all([
    // Recommended products come without the SKU, by which alone this service knows a variant.
    variant.sku && fitPredictorDataSource.addToCart(variant, quantity),
    branch.addToCart(product, variant.id, quantity),
    airship.trackAddToCart(product, variant.id, quantity),
  ])
}

import { Analytics, airship, branch } from '@/analytics'
import { fitPredictorDataSource } from '@/services/fitPredictor'
import type { ProductRecord, VariantRecord } from '@/types'

/**
 * Tells everyone who counts purchases of an item that went into the cart. Each of them is told, also when
 * another one fails.
 */
export async function trackAddToBag(
  product: ProductRecord | undefined,
  variant: VariantRecord,
  quantity: number,
) {
  Analytics.trackAddToBag(variant.id, quantity, product?.id)
  await Promise.all([
    fitPredictorDataSource.addToCart(variant, quantity),
    branch.addToCart(product, variant.id, quantity),
    airship.trackAddToCart(product, variant.id, quantity),
  ])
}

import { use } from 'react'
import { RewardsPotential } from '@/components/rewards'
import { useSingleProductLoyaltyPotential } from '@/store/loyalty'
import { ProductOptionsContext } from '@/store/productOptions'
import type { ProductRecord } from '@/types'

/** The points for what is chosen. Those of the last choice stay until the new ones are known. */
export function LoyaltyBanner({ product, quantity }: { product: ProductRecord; quantity: number }) {
  const { selectedVariant } = use(ProductOptionsContext)
  const [potentialItem, loading] = useSingleProductLoyaltyPotential(product, selectedVariant, quantity)
  return (
    <RewardsPotential
      potentialItem={potentialItem}
      loading={!potentialItem && loading}
      // The section above ends with its own line.
      style={{ borderTopWidth: 0 }}
    />
  )
}

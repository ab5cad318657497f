import { use } from 'react'
import { RewardsPotential } from '@/features/rewards'
import { useAppSize } from '@/platform/appSize'
import { useSingleProductLoyaltyPotential } from '@/store/loyalty'
import { ProductOptionsContext } from '@/store/productOptions'
import { selectIsGuest } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import type { ProductRecord } from '@/types'

const kNarrow = 400

/** The points for what is chosen. */
export function LoyaltyBanner({ product, quantity }: { product: ProductRecord; quantity: number }) {
  const { selectedVariant } = use(ProductOptionsContext)
  const isGuest = useAppSelector(selectIsGuest)
  const { width } = useAppSize()
  const [potentialItem, loading] = useSingleProductLoyaltyPotential(product, selectedVariant, quantity)
  return (
    <RewardsPotential
      potentialItem={potentialItem}
      loading={loading}
      // The points and the campaign; on a narrow phone the link for guests takes a line of its own.
      ghostLines={isGuest && width <= kNarrow ? 3 : 2}
      // The section above ends with its own line.
      style={{ borderTopWidth: 0 }}
    />
  )
}

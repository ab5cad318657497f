import type { LoyaltyPotentialItem, ProductLoyaltyPotential } from '@/types'
import { createGid } from '@/utils/ids'

/** The id of what the purchase as a whole earns. */
const kTransaction = 'transaction'

type ServedPotential = { points: number; originalPoints?: number; details?: LoyaltyPotentialItem[] }

export function productLoyaltyPotential({
  points,
  originalPoints = points,
  details = [],
}: ServedPotential): ProductLoyaltyPotential {
  const items = details
    .filter(({ id }) => id !== kTransaction)
    .map((detail) => ({ ...detail, id: createGid('ProductVariant', detail.id) }))
  return {
    originalPoints,
    points,
    items: Object.fromEntries(items.map((item) => [item.id, item])),
    transaction: details.find(({ id }) => id === kTransaction),
  }
}

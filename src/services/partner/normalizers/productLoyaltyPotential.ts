import type { LoyaltyPotentialItem, ProductLoyaltyPotential } from '@/types'
import { asNumber, asText, readList, required } from '@/utils/answers'
import { createGid } from '@/utils/ids'

/** The id of what the purchase as a whole earns. */
const kTransaction = 'transaction'

type ServedPotential = { points: number; originalPoints?: number; details?: LoyaltyPotentialItem[] }

const detail = (served: LoyaltyPotentialItem): LoyaltyPotentialItem => ({
  ...served,
  originalPoints: asNumber(served.originalPoints),
  display: asText(served.display),
  tooltipText: asText(served.tooltipText),
})

export function productLoyaltyPotential(served: ServedPotential): ProductLoyaltyPotential {
  const points = required(asNumber(served.points), 'points')
  const details = readList(served.details, detail)
  const items = details
    .filter(({ id }) => id !== kTransaction)
    .map((item) => ({ ...item, id: createGid('ProductVariant', item.id) }))
  return {
    originalPoints: asNumber(served.originalPoints) ?? points,
    points,
    items: Object.fromEntries(items.map((item) => [item.id, item])),
    transaction: details.find(({ id }) => id === kTransaction),
  }
}

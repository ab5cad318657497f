import {
  isValueOf,
  type LoyaltyPotentialItem,
  LoyaltyProductPotentialBonusType,
  type ProductLoyaltyPotential,
} from '@/types'
import { asId, asNumber, asText, readList, required, type Served } from '@/utils/answers'
import { createGid } from '@/utils/ids'

/** The id of what the purchase as a whole earns. */
const kTransaction = 'transaction'

function bonus({ type, value }: Served = {}): LoyaltyPotentialItem['bonus'] {
  const amount = asNumber(value)
  return amount && isValueOf(LoyaltyProductPotentialBonusType, type) ? { type, value: amount } : undefined
}

const detail = (served: Served): LoyaltyPotentialItem => ({
  id: required(asId(served.id), 'id of a detail'),
  points: asNumber(served.points),
  originalPoints: asNumber(served.originalPoints),
  display: asText(served.display),
  bonus: bonus(served.bonus),
  tooltipText: asText(served.tooltipText),
})

export function productLoyaltyPotential(served: Served): ProductLoyaltyPotential {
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

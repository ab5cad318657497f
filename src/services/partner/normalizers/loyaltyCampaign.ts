import type { LoyaltyCampaign } from '@/types'
import { asNumber, asText, readList, required, type Served } from '@/utils/answers'

export const loyaltyCampaign = (served: Served): LoyaltyCampaign => ({
  rules: readList(served.rules, ({ comparator, match }: Served) => ({
    comparator: asText(comparator) ?? '',
    match: required(asNumber(match), 'match of a rule'),
  })),
  cartDisplay: asText(served.cartDisplay),
  cartProximity: asText(served.cartProximity),
  display: asText(served.display),
  tooltip: asText(served.tooltip),
})

import type { LoyaltyCampaign } from '@/types'
import { asNumber, asText, readList, required } from '@/utils/answers'

export const loyaltyCampaign = (served: Partial<LoyaltyCampaign>): LoyaltyCampaign => ({
  rules: readList(served.rules, ({ comparator, match }) => ({
    comparator,
    match: required(asNumber(match), 'match of a rule'),
  })),
  cartDisplay: asText(served.cartDisplay),
  cartProximity: asText(served.cartProximity),
  display: asText(served.display),
  tooltip: asText(served.tooltip),
})

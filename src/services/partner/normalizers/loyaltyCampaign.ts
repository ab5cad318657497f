import type { LoyaltyCampaign } from '@/types'
import { asNumber, asText, readList, required, type Served } from '@/utils/answers'

export function loyaltyCampaign(served: Served): LoyaltyCampaign {
  const [cartDisplay, cartProximity] = [asText(served.cartDisplay), asText(served.cartProximity)]
  const display = asText(served.display)
  // Only the first campaign is shown: one that says nothing must not stand before the others.
  required(display ?? cartDisplay ?? cartProximity, 'texts of a campaign')
  return {
    rules: readList(served.rules, ({ comparator, match }: Served) => ({
      comparator: asText(comparator) ?? '',
      match: required(asNumber(match), 'match of a rule'),
    })),
    cartDisplay,
    cartProximity,
    display,
    tooltip: asText(served.tooltip),
  }
}

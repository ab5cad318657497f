import type { LoyaltyCampaign } from '@/types'

type Rules = LoyaltyCampaign['rules']

/** Only an amount above the limit counts; other kinds of rules limit nothing here. */
export const isPriceWithinLoyaltyCampaignRules = (price: number, rules: Rules = []) =>
  rules.every(({ comparator, match }) => comparator !== 'greater_than' || price > match)

/** What is missing to the first rule's amount, such as "12.50"; nothing without a rule. */
export function findDifference(price: number, rules: Rules = []): string {
  const [rule] = rules
  return rule ? Math.max(rule.match - price, 0).toFixed(2) : ''
}

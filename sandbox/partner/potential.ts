/*
 * Estimates the points for a cart and lists the campaigns that can raise them. Each product text
 * in the query is parsed into a line with its discounted amount. Points are then computed for each
 * line and for the total, and a campaign can double those of the total.
 */
import { queryText, refuse, requireQuery } from '../check.ts'
import { basicPoints } from '../commerce/points.ts'
import { discountsOf } from '../commerce/promotions.ts'
import { lineTotal } from '../commerce/totals.ts'
import type { Answer, Sandbox, SandboxRequest } from '../types.ts'
import { findVariant } from '../world/index.ts'
import { customerOf } from './customers.ts'

/** Reads `variant|price|quantity|category path|seller|brand`, with `||` and collections behind it. */
function readLine(text: string, { world }: Sandbox, isMember: boolean) {
  const fields = text.split('||')[0]!.split('|')
  const [variant = 0, price = 0, quantity = 0] = fields.map(Number)
  // The price test is written as a negated >= so that NaN, which Number makes of unreadable text,
  // is refused too; price < 0 would let it through. An empty price reads as 0 and passes, an empty
  // quantity as 0 and fails.
  if (fields.length !== 6 || !(price >= 0) || !Number.isInteger(quantity) || quantity < 1)
    refuse(`product ${text} needs variant, price, quantity, category, seller and brand`)
  const { product } = findVariant(world, variant) ?? refuse(`There is no variant ${fields[0]}`, 404)
  const discounts = discountsOf(product, price, isMember)
  return { id: `${variant}`, amount: lineTotal({ price, quantity, discounts }) }
}

/** What a cart would earn. */
export function productPotential(request: SandboxRequest, sandbox: Sandbox): Answer {
  requireQuery(request, ['product', 'userId?'])
  const userId = queryText(request, 'userId')
  if (userId !== undefined) customerOf(sandbox, userId)
  // The query holds one text or a list of them, and flat makes a list of either. A missing product
  // becomes an empty text, which readLine refuses for its number of fields.
  const lines = [request.query.product]
    .flat()
    .map((text) => readLine(text ?? '', sandbox, userId !== undefined))

  const total = lines.reduce((sum, { amount }) => sum + amount, 0)
  const originalPoints = basicPoints(total)
  const [campaign] = sandbox.world.campaigns.values()
  // Strictly more than the minimum, in keeping with the greater_than rule that the campaigns
  // answer states: a total equal to the minimum earns no bonus.
  const hasBonus = campaign !== undefined && total > campaign.minimum
  const points = hasBonus ? originalPoints * 2 : originalPoints
  // Lines show their points without the bonus. The doubling appears in the extra transaction entry
  // and in the overall points.
  const details = lines.map(({ id, amount }) => {
    const earned = basicPoints(amount)
    return { id, points: earned, originalPoints: earned }
  })
  const transaction = hasBonus && {
    id: 'transaction',
    points,
    originalPoints,
    display: campaign.display,
    bonus: { type: 'multiplier', value: 2 },
    tooltipText: campaign.tooltip,
  }
  return { body: { points, originalPoints, details: transaction ? [...details, transaction] : details } }
}

export function campaigns(request: SandboxRequest, { world }: Sandbox): Answer {
  requireQuery(request, ['type', 'active'])
  return {
    body: [...world.campaigns.values()].map(({ id: _, minimum, ...texts }) => ({
      rules: [{ comparator: 'greater_than', match: minimum }],
      ...texts,
    })),
  }
}

import type { World } from '../types.ts'

/** What a purchase earns by itself: 1.5 points for each dollar, rounded down to tens. */
export const basicPoints = (dollars: number) => Math.floor((dollars * 1.5 + 1e-6) / 10) * 10

/** With the campaign, if the purchase is large enough for it. */
export function purchasePoints(world: World, dollars: number): number {
  const [campaign] = world.campaigns.values()
  return basicPoints(dollars) * (campaign && dollars > campaign.minimum ? 2 : 1)
}

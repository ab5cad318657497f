/*
 * Turns a customer's record into the loyalty profile, and holds the tiers and reward steps that it
 * is computed from. Rewards depend on the points available now, whereas the way to the next tier
 * depends on the points of approved purchases, so spending and other activities affect the two
 * differently. The static configuration hands out the same tiers without a customer.
 */
import type { Customer, Sandbox } from '../types.ts'
import { activitiesFor } from './activities.ts'

/** `min` and `max` are points earned by purchases. */
export const tiers = [
  {
    id: 'zrl_silver',
    name: 'Member',
    bounds: { min: 0, max: 4999 },
    benefits: ['1.5 points for every dollar', 'A birthday bonus', 'Early access to sales'],
    hideTierFromUser: false,
  },
  {
    id: 'zrl_gold',
    name: 'Select',
    bounds: { min: 5000, max: 14999 },
    benefits: ['All Member benefits', '$10 off when you reach the tier', 'Double points on your birthday'],
    hideTierFromUser: false,
  },
  {
    id: 'zrl_platinum',
    name: 'Elite',
    bounds: { min: 15000, max: 39999 },
    benefits: ['All Select benefits', '$20 off when you reach the tier', 'A personal stylist'],
    hideTierFromUser: false,
  },
  {
    id: 'zrl_super_platinum',
    name: 'Elite Circle',
    bounds: { min: 40000 },
    benefits: ['All Elite benefits', 'Invitations to private events'],
    hideTierFromUser: true,
  },
]

const kPointsPerReward = 500
const kDollarsPerReward = 10
const kRewards = 4

/** What the points of a member suffice for. */
const earnedRewards = (points: number) =>
  Array.from({ length: Math.min(kRewards, Math.floor(points / kPointsPerReward)) }, (_, index) => {
    // With 1200 points the length is floor(1200 / 500) = 2: $10 for 500 points and $20 for 1000.
    // From 2000 points on it stays at 4, ending with $40. The subtotal has to be five times the
    // reward, so $20 needs $100.
    const dollars = (index + 1) * kDollarsPerReward
    return {
      id: `reward_${dollars}`,
      name: `$${dollars} Reward`,
      rewardValue: `$${dollars}`,
      numericRewardValue: dollars,
      redeemPoints: (index + 1) * kPointsPerReward,
      bounds: { subtotal: { greaterThanOrEqualTo: dollars * 5 } },
      eligibleTiersList: tiers.map(({ id }) => id),
    }
  })

function nextTier({ tier, events }: Customer) {
  // Relies on the tiers being listed from lowest to highest. A tier that is not in the list has
  // index -1 and so leads to the first one; after the last there is no next, hence null.
  const next = tiers[tiers.findIndex(({ id }) => id === tier) + 1]
  if (!next) return null
  // Purchases without an approval time do not count yet. With 3200 approved points, a zrl_silver
  // customer needs 5000 - 3200 = 1800 more.
  const earned = events
    .filter(({ activityId, approvedTime }) => activityId === 'made_a_purchase' && approvedTime)
    .reduce((sum, { points }) => sum + points, 0)
  return { id: next.id, pointsNeeded: Math.max(0, next.bounds.min - earned) }
}

/**
 * Rewards set on the customer take the place of the computed ones. The last event supplies the
 * enrolment time, which supposes that events are kept newest first.
 */
export function profileOf(customer: Customer) {
  const { id, points, optedOut, tier, events, expirations } = customer
  // At 2000 points there is no further reward to reach. Below that, 1200 points leave 500 - 200 =
  // 300 to go, and exactly 500 points leave a full 500.
  const isAtTop = points >= kRewards * kPointsPerReward
  return {
    userId: `${id}`,
    referralCode: `CORVANE-${id}`,
    availablePoints: points,
    hasOptedOut: optedOut,
    loyaltyTierId: tier,
    loyaltyTierName: tiers.find((entry) => entry.id === tier)?.name,
    loyaltyEnrollTime: events.at(-1)?.createdTime ?? '2024-01-15T12:00:00.000Z',
    currentRewards: customer.rewards ?? earnedRewards(points),
    nextReward: { pointsNeeded: isAtTop ? 0 : kPointsPerReward - (points % kPointsPerReward) },
    nextTier: nextTier(customer),
    eligibleActivities: activitiesFor(customer),
    expirationSchedule: expirations,
  }
}

export const staticConfig = (sandbox: Pick<Sandbox, 'site'>) => ({
  tiers,
  surveyConfig: { link: `${sandbox.site('survey')}/`, userIdParam: 'user', sourceParam: 'source' },
  guestActivities: activitiesFor(),
})

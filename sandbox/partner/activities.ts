/*
 * Keeps the list of what a customer can do for points, and credits it. The listing and the
 * crediting share `customer.done`: an id that is put there on completion is no longer offered
 * afterwards, nor credited again.
 */
import type { Customer } from '../types.ts'

/** What earns points, and how many. */
const kActivities = {
  created_an_account: [50, 'Create an Account'],
  birthday_bonus: [100, 'Birthday Bonus'],
  anniversary_bonus: [50, 'Anniversary Bonus'],
  mobile_app_login: [100, 'Download App'],
  push_subscription: [50, 'Push Notifications'],
  sms_subscription: [75, 'Text Messages'],
  share_on_facebook: [50, 'Share on Facebook'],
  follow_on_instagram: [75, 'Follow on Instagram'],
  complete_style_quiz: [100, 'Complete Style Quiz'],
  complete_survey: [25, 'Survey'],
} satisfies Record<string, [points: number, name: string]>

/**
 * Taken from the keys of the table, so a new activity needs just a new row there.
 */
export type ActivityId = keyof typeof kActivities

/** Purchases earn points for each dollar, as often as one likes. */
const purchase = {
  id: 'made_a_purchase',
  type: 'bonus_multiplier',
  bonusMultiplier: 1.5,
  isAvailableToUser: true,
}

/**
 * Without a customer every activity counts as available. The purchase has no entry in the table
 * and stays available whatever was done.
 */
export const activitiesFor = (customer?: Customer) => [
  purchase,
  ...Object.entries(kActivities).map(([id, [points]]) => ({
    id,
    type: 'points',
    points,
    isAvailableToUser: !customer?.done.includes(id),
  })),
]

/** Credits the points of an activity, once. */
export function completeActivity(customer: Customer, id: ActivityId) {
  // Checked before anything changes, so a repeated call leaves points and events as they are.
  if (customer.done.includes(id)) return
  const [points, name] = kActivities[id]
  const createdTime = new Date().toISOString()
  customer.done.push(id)
  customer.points += points
  // Put in front, so the newest event comes first. It is approved at the moment it is created.
  customer.events.unshift({
    points,
    name,
    createdTime,
    approvedTime: createdTime,
    activityId: id,
    additionalData: { products: [] },
  })
}

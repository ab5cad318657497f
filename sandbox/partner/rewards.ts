/*
 * Serves the loyalty program: enrolment, profile, history, credited activities, rewards and the
 * removal of a user. Handlers check the query or body first and only then look up and change the
 * customer. Credits go through earn, which silently passes over anyone outside the program, so
 * such a request gets its usual answer without points. Profiles are computed afresh from the
 * customer's record for each answer.
 */
import { queryNumber, queryText, refuse, requireBody, requireQuery } from '../check.ts'
import type { Routes } from '../routes.ts'
import type { Customer } from '../types.ts'
import { type ActivityId, activitiesFor, completeActivity } from './activities.ts'
import { customerOf, memberOf, requireToken } from './customers.ts'
import { campaigns, productPotential } from './potential.ts'
import { profileOf, staticConfig } from './profile.ts'

/**
 * One object shared by several handlers, so nothing may be added to it for a single answer.
 */
const kDone = { status: 204 }

/** Credits an activity, unless the customer is not in the program. */
export function earn(customer: Customer, activity: ActivityId) {
  if (customer.member && !customer.optedOut) completeActivity(customer, activity)
}

/**
 * Both ends are inclusive, and either may be left out. Comparing parsed times instead of texts
 * makes different time zone offsets comparable.
 */
function isWithin({ createdTime }: { createdTime: string }, from?: string, to?: string) {
  const time = Date.parse(createdTime)
  return !(from && time < Date.parse(from)) && !(to && time > Date.parse(to))
}

export const rewardsRoutes: Routes = {
  'POST /partner/loyalty/user'({ body }, sandbox) {
    requireBody(body, {
      email: 'text',
      firstName: 'text',
      hasOptedOut: 'boolean',
      isMobile: 'boolean',
      userId: 'text',
    })
    const customer = customerOf(sandbox, body.userId)
    // Both flags have to be set before earn, which reads them: otherwise the credit for the new
    // account would be skipped. Someone who enrols as opted out becomes a member without that
    // credit.
    customer.member = true
    customer.optedOut = body.hasOptedOut
    earn(customer, 'created_an_account')
    return { body: profileOf(customer) }
  },

  'GET /partner/users/:userId/loyalty'(request, sandbox, { userId = '' }) {
    requireQuery(request, [])
    return { body: profileOf(memberOf(sandbox, userId)) }
  },

  'PATCH /partner/users/:userId/loyalty'({ body }, sandbox, { userId = '' }) {
    requireBody(body, { hasOptedOut: 'boolean' })
    const customer = memberOf(sandbox, userId)
    // Opting out leaves membership and points in place and merely stops further credits in earn.
    customer.optedOut = body.hasOptedOut
    return { body: profileOf(customer) }
  },

  'DELETE /partner/users/:userId'(request, sandbox, { userId = '' }) {
    requireQuery(request, ['access_token'])
    const customer = customerOf(sandbox, userId)
    // Has to come before the first deletion. A missing token is passed on as empty text for
    // requireToken to judge.
    requireToken(sandbox, customer, queryText(request, 'access_token') ?? '')
    const { customers, customerTokens, partnerTokens, orders, carts } = sandbox.world
    customers.delete(customer.id)
    // A Map may lose entries while it is being walked through; those not yet visited still have
    // their turn. The loops below rely on this as well.
    for (const [token, session] of customerTokens) {
      if (session.customer === customer.id) customerTokens.delete(token)
    }
    for (const [token, owner] of partnerTokens) if (owner === customer.id) partnerTokens.delete(token)
    for (const [id, order] of orders) if (order.customer === customer.id) orders.delete(id)
    // Carts outlive the customer and merely lose their owner, whereas tokens and orders are
    // removed.
    for (const cart of carts.values()) if (cart.customer === customer.id) cart.customer = undefined
    return kDone
  },

  'GET /partner/loyalty/static-config'(request, sandbox) {
    requireQuery(request, [])
    return { body: staticConfig(sandbox) }
  },

  'GET /partner/users/:userId/loyalty/history'(request, sandbox, { userId = '' }) {
    requireQuery(request, ['page', 'pagesize', 'start_date?', 'end_date?'])
    const [from, to] = [queryText(request, 'start_date'), queryText(request, 'end_date')]
    const events = memberOf(sandbox, userId).events.filter((event) => isWithin(event, from, to))
    const size = queryNumber(request, 'pagesize', 20, 1)
    // Pages count from 0 here, unlike in the product search: page 2 with 20 events each starts at
    // index 40. The total covers every event between the dates, not just this page.
    const start = queryNumber(request, 'page', 0) * size
    return { body: { total: events.length, results: events.slice(start, start + size) } }
  },

  'PUT /partner/users/:userId/loyalty/birthday'({ body }, sandbox, { userId = '' }) {
    requireBody(body, { birthday: 'text' })
    // The pattern insists on a full date followed by a time, since Date.parse alone accepts many
    // looser forms. Date.parse in turn rejects what merely looks right, such as month 13.
    if (!/^\d{4}-\d\d-\d\dT/.test(body.birthday) || Number.isNaN(Date.parse(body.birthday)))
      refuse('body.birthday must be an ISO 8601 date-time')
    earn(customerOf(sandbox, userId), 'birthday_bonus')
    return { body: { birthday: body.birthday } }
  },

  'PUT /partner/users/:userId/loyalty/anniversary'({ body }, sandbox, { userId = '' }) {
    requireBody(body, { anniversary: 'text' })
    // Put together before the input is checked, because the check needs a whole date to parse; an
    // unsuitable text is refused right after. The answer carries the date in the current year.
    const date = `${new Date().getFullYear()}-${body.anniversary}`
    if (!/^\d\d-\d\d$/.test(body.anniversary) || Number.isNaN(Date.parse(date)))
      refuse('body.anniversary must be month and day, such as 07-04')
    earn(customerOf(sandbox, userId), 'anniversary_bonus')
    return { body: { anniversary: date } }
  },

  'POST /partner/users/:userId/loyalty/sms'({ body }, sandbox, { userId = '' }) {
    requireBody(body, { phoneNumber: 'text', countryCode: 'text' })
    // Digits alone: a plus sign, spaces or hyphens are refused, in the country code too.
    if (!/^\d+$/.test(body.phoneNumber) || !/^\d+$/.test(body.countryCode))
      refuse('body.phoneNumber and body.countryCode must be digits')
    earn(customerOf(sandbox, userId), 'sms_subscription')
    return kDone
  },

  'POST /partner/users/:userId/loyalty/mobile-login'({ body }, sandbox, { userId = '' }) {
    requireBody(body, { accessToken: 'text' })
    earn(customerOf(sandbox, userId), 'mobile_app_login')
    return kDone
  },

  'POST /partner/loyalty/social-follow'({ body }, sandbox) {
    requireBody(body, { userId: 'text', socialNetwork: 'text', handle: 'text' })
    if (body.socialNetwork !== 'instagram' && body.socialNetwork !== 'twitter')
      refuse(`Unknown social network ${body.socialNetwork}`)
    const customer = customerOf(sandbox, body.userId)
    // The handle "nobody", with or without @, gets the answer for someone who does not follow the
    // shop. It comes before the credit, so none is given.
    if (/^@?nobody$/.test(body.handle)) refuse("It looks like you aren't following us yet", 404)
    // Twitter is accepted as a network but brings no credit.
    if (body.socialNetwork === 'instagram') earn(customer, 'follow_on_instagram')
    return kDone
  },

  'POST /partner/users/:userId/loyalty/reward'({ body }, sandbox, { userId = '' }) {
    requireBody(body, { rewardId: 'text' })
    // Taking the rewards from the profile ties the choice to what the customer is shown. Unless
    // rewards are set on the record, 1200 points allow reward_10 and reward_20, while reward_30
    // gets 404.
    const { currentRewards } = profileOf(memberOf(sandbox, userId))
    if (!currentRewards.some(({ id }) => id === body.rewardId))
      refuse(`There is no reward ${body.rewardId}`, 404)
    return kDone
  },

  'POST /partner/loyalty/referral'({ body }, sandbox) {
    requireBody(body, { referralCode: 'text', type: 'text', currentUser: 'text' })
    customerOf(sandbox, body.currentUser)
    return kDone
  },

  'GET /partner/loyalty/eligible-activities'(request, sandbox) {
    requireQuery(request, ['userId'])
    return { body: activitiesFor(customerOf(sandbox, queryText(request, 'userId') ?? '')) }
  },

  'GET /partner/loyalty/campaigns': campaigns,
  'GET /partner/loyalty/product-potential': productPotential,
}

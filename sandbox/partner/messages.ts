/*
 * Serves e-mail preferences and push channel subscriptions. Preferences live on the customer's
 * record when the address belongs to one, and otherwise in a map of guests keyed by the
 * lower-cased address. Channels are a list on the customer, and subscribing to one also credits a
 * loyalty activity.
 */
import { queryText, refuse, requireBody, requireQuery } from '../check.ts'
import type { Routes } from '../routes.ts'
import type { Customer, Sandbox } from '../types.ts'
import { customerByEmail, customerOf } from './customers.ts'
import { earn } from './rewards.ts'

type Preferences = NonNullable<Customer['emails']>

const kFlags = {
  campaigns: 'boolean',
  dailyFinds: 'boolean',
  surveys: 'boolean',
  liveStreams: 'boolean',
} as const
/**
 * The starting point for an address that has no preferences yet: signing up then switches on
 * campaigns and nothing else.
 */
const kNothing: Preferences = { campaigns: false, dailyFinds: false, surveys: false, liveStreams: false }
const kChannels = ['deals', 'orders', 'rewards']

/**
 * A customer whose own preferences are unset still gets what was stored for the address as a
 * guest. The result is undefined when neither place has any, and the callers decide whether that
 * means 404 or a fresh start.
 */
const preferencesOf = (sandbox: Sandbox, email: string) =>
  customerByEmail(sandbox, email)?.emails ?? sandbox.world.guestEmails.get(email.toLowerCase())

/**
 * Replaces the whole set, so a caller that wants to keep some flags has to merge them first, as
 * the e-mail sign-up does. What is stored on a customer takes precedence over a guest entry for
 * the same address.
 */
function setPreferences(sandbox: Sandbox, email: string, preferences: Preferences) {
  if (!/^\S+@\S+$/.test(email)) refuse(`${email} is not an e-mail address`)
  const customer = customerByEmail(sandbox, email)
  if (customer) customer.emails = preferences
  else sandbox.world.guestEmails.set(email.toLowerCase(), preferences)
  return { body: { profile: { email }, ...preferences } }
}

const subscription = (channelId: string) => ({ channelId, active: true })

function requireChannel(channel: string) {
  if (!kChannels.includes(channel)) refuse(`Unknown channel ${channel}`)
}

/** E-mail preferences and push channels. */
export const messageRoutes: Routes = {
  'GET /partner/customers/communication-preferences'(request, sandbox) {
    requireQuery(request, ['email'])
    const email = queryText(request, 'email') ?? ''
    const preferences = preferencesOf(sandbox, email) ?? refuse(`${email} has no marketing profile`, 404)
    return { body: { profile: { email }, ...preferences } }
  },

  'POST /partner/customers/communication-preferences'({ body }, sandbox) {
    requireBody(body, { ...kFlags, profile: 'record', source: 'text' })
    // Whatever remains besides profile and source is stored as the preferences, so the two must be
    // taken out here.
    const { profile, source, ...preferences } = body
    if (source !== 'app-notifications') refuse(`Unknown source ${source}`)
    // Null and white space count as blank. A profile with no email key at all passes this step,
    // becomes the text "undefined" below and fails the address pattern in setPreferences.
    const blank = Object.keys(profile).find((name) => `${profile[name] ?? ''}`.trim() === '')
    if (blank) refuse(`body.profile.${blank} is blank`)
    return setPreferences(sandbox, `${profile.email}`, preferences)
  },

  'POST /partner/customers/email'({ body }, sandbox) {
    requireBody(body, { email: 'text', source: 'text' })
    if (body.source !== 'app-deals') refuse(`Unknown source ${body.source}`)
    const preferences = preferencesOf(sandbox, body.email) ?? kNothing
    return setPreferences(sandbox, body.email, { ...preferences, campaigns: true })
  },

  'GET /partner/customers/push-notifications/:userId'(request, sandbox, { userId = '' }) {
    requireQuery(request, ['idType'])
    return { body: customerOf(sandbox, userId).push.map(subscription) }
  },

  'POST /partner/customers/push-notifications'({ body }, sandbox) {
    const device = { deviceId: 'text', os: 'text', deviceLabel: 'text' } as const
    requireBody(body, { userId: 'text', channelId: 'text', devices: [device] })
    requireChannel(body.channelId)
    // The first device decides, and an empty list is refused as well.
    if (body.devices[0]?.os !== 'android' && body.devices[0]?.os !== 'ios')
      refuse('body.devices needs a known os')
    const customer = customerOf(sandbox, body.userId)
    // The Set keeps a repeated subscription from listing the channel twice, and the channels stay
    // in the order in which they were first added.
    customer.push = [...new Set([...customer.push, body.channelId])]
    earn(customer, 'push_subscription')
    return { body: subscription(body.channelId) }
  },

  'DELETE /partner/customers/push-notifications/:userId/:channelId'(request, sandbox, segments) {
    requireQuery(request, ['idType'])
    const { userId = '', channelId = '' } = segments
    requireChannel(channelId)
    const customer = customerOf(sandbox, userId)
    // Removing a channel that is not subscribed changes nothing and is answered with 204 all the
    // same.
    customer.push = customer.push.filter((channel) => channel !== channelId)
    return { status: 204 }
  },
}

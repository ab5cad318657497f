import {
  Analytics,
  airship,
  attentive,
  branch,
  ifAgreed,
  isTrackingAllowed,
  isTrackingRefused,
  klaviyo,
} from '@/analytics'
import { NostoTypes, nostoDataSource } from '@/services/nosto'
import type { CustomerRecord } from '@/types'
import { atMost, createQueue } from '@/utils/async'
import { reportError } from '@/utils/errors'
import { createNewest } from '@/utils/results'
import { selectAccount, selectIsGuest } from '../selectors'
import { appStore } from '../store'

type Step = () => unknown

/** How long a service that is slow holds up the next one (ms) */
const kPatience = 1000

const attempt = async (step: Step) => {
  try {
    await step()
  } catch (error) {
    reportError(error)
  }
}

const inTurn = createQueue()

const runSteps = (steps: Step[], isWanted = () => true) =>
  inTurn(async () => {
    for (const step of steps) if (isWanted()) await atMost(attempt(step), kPatience)
  })

const newest = createNewest()

/** Tells the marketing services who is shopping, unless that changes meanwhile. */
const setIdentities = (customer: CustomerRecord) =>
  runSteps(
    [
      () => Analytics.setCustomerId(customer.customerId),
      () => airship.setUserId(customer.customerId),
      () => branch.setIdentity(customer.customerId),
      () => klaviyo.setUserWithEmail(customer.email),
      () => attentive.identify(customer),
    ],
    newest.start(),
  )

/** Ends an introduction that is under way. All of the steps are done before anybody else is introduced. */
function forget(steps: Step[]) {
  newest.start()
  return runSteps(steps)
}

const kNames: Step[] = [
  () => airship.reset(),
  () => branch.logout(),
  () => klaviyo.setUserWithEmail(''),
  () => attentive.logout(),
]

/** Makes the marketing services forget who was shopping. */
export function clearIdentities() {
  Analytics.clearCustomerId()
  return forget(kNames)
}

/**
 * Has the marketing services know or forget who is shopping, after the customer or the consent may have changed. It
 * goes by what the app holds: a withdrawal counts at once, also when nobody can say whose account it is.
 */
export async function updateIdentities() {
  const state = appStore.getState()
  const customer = selectAccount(state)
  if (isTrackingAllowed()) return customer && setIdentities(customer)
  if (!isTrackingRefused()) return
  // A guest was never named, and a reset would make the services take each start for another guest.
  await forget([airship.forgetVisitor, ...(selectIsGuest(state) ? [] : kNames)])
}

const inVisitorsTurn = createQueue()

/** Recommendations follow a customer who agrees to be known. Who no longer agrees goes on as a stranger. */
export const updateVisitor = () =>
  inVisitorsTurn(async () => {
    const findKnown = () => ifAgreed(selectAccount(appStore.getState()))
    const { type } = await nostoDataSource.fetchSession(findKnown())
    const customer = findKnown()
    // A customer whose token got lost has left without a sign-out.
    const hasLeft = selectIsGuest(appStore.getState())
    if (customer) await nostoDataSource.attachCustomer(customer)
    else if (type === NostoTypes.LookupParams.ByRef && (hasLeft || isTrackingRefused())) {
      if (hasLeft) clearIdentities().catch(reportError)
      await nostoDataSource.fetchSession(undefined, undefined, true)
    }
  })

import { Analytics, airship, attentive, branch, ifAgreed, isTrackingAllowed, klaviyo } from '@/analytics'
import { NostoTypes, nostoDataSource } from '@/services/nosto'
import type { CustomerRecord } from '@/types'
import { createQueue } from '@/utils/async'
import { reportError } from '@/utils/errors'
import { createNewest } from '@/utils/results'
import { selectAccount, selectIsGuest } from '../selectors'
import { appStore } from '../store'

const newest = createNewest()

/** Runs the steps in order; one that fails is reported and holds up nothing. A later run ends this one. */
async function runSteps(steps: (() => unknown)[]) {
  const isNewest = newest.start()
  for (const step of steps) {
    if (!isNewest()) return
    try {
      await step()
    } catch (error) {
      reportError(error)
    }
  }
}

/** Tells the marketing services who is shopping. */
const setIdentities = (customer: CustomerRecord) =>
  runSteps([
    () => Analytics.setCustomerId(customer.customerId),
    () => airship.setUserId(customer.customerId),
    () => branch.setIdentity(customer.customerId),
    () => klaviyo.setUserWithEmail(customer.email),
    () => attentive.identify(customer),
  ])

/** Makes the marketing services forget who was shopping. */
export const clearIdentities = () =>
  runSteps([
    () => airship.reset(),
    () => branch.logout(),
    () => klaviyo.setUserWithEmail(''),
    () => attentive.logout(),
    () => Analytics.clearCustomerId(),
  ])

/**
 * Has the marketing services know or forget who is shopping, after the customer or the consent may have changed. It
 * goes by what the app holds: a withdrawal counts at once, also when nobody can say whose account it is.
 */
export async function updateIdentities() {
  const customer = selectAccount(appStore.getState())
  if (isTrackingAllowed()) return customer && setIdentities(customer)
  await airship.forgetVisitor().catch(reportError)
  // A guest was never named, and a reset would make the services take each start for another guest.
  if (!selectIsGuest(appStore.getState())) await clearIdentities()
}

const inTurn = createQueue()

/** Recommendations follow a customer who agrees to be known. Who no longer agrees goes on as a stranger. */
export const updateVisitor = () =>
  inTurn(async () => {
    const findKnown = () => ifAgreed(selectAccount(appStore.getState()))
    const { type } = await nostoDataSource.fetchSession(findKnown())
    const customer = findKnown()
    if (customer) await nostoDataSource.attachCustomer(customer)
    else if (!isTrackingAllowed() && type === NostoTypes.LookupParams.ByRef) {
      await nostoDataSource.fetchSession(undefined, undefined, true)
    }
  })

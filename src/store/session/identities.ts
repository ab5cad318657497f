import { Analytics, airship, attentive, branch, isTrackingAllowed, klaviyo } from '@/analytics'
import type { CustomerRecord } from '@/types'
import { reportError } from '@/utils/errors'
import { createNewest } from '@/utils/results'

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

/** Tells the marketing services who is shopping, for as long as the shopper's consent stands. */
export const setIdentities = (customer: CustomerRecord) =>
  runSteps(
    [
      () => Analytics.setCustomerId(customer.customerId),
      () => airship.setUserId(customer.customerId),
      () => branch.setIdentity(customer.customerId),
      () => klaviyo.setUserWithEmail(customer.email),
      () => attentive.identify(customer),
    ].map((step) => () => isTrackingAllowed() && step()),
  )

/** Makes the marketing services forget who was shopping. */
export const clearIdentities = () =>
  runSteps([
    () => airship.reset(),
    () => branch.logout(),
    () => klaviyo.setUserWithEmail(''),
    () => attentive.logout(),
    () => Analytics.clearCustomerId(),
  ])

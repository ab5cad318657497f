import { forgetPages } from '@/navigation/openPages'
import { offerNewSession } from '@/navigation/useSignInOptionsModal'
import { shopifyDataSource } from '@/services/shopify'
import { endSession } from '@/store/account/accountActionFunctions'
import { selectCustomerId } from '@/store/selectors'
import { appStore } from '@/store/store'
import { reportError } from '@/utils/errors'

/** The customer whose pages are open. Those of a guest go on with whoever signs in. */
let owner: string | undefined
/** Their session has ended, and nobody has answered the offer to sign in again. */
let mayReturn = false

/** Nothing that a customer has opened is there for the next shopper. */
function checkPages() {
  const customerId = selectCustomerId(appStore.getState())
  if (customerId === owner || (!customerId && mayReturn)) return
  if (owner) forgetPages()
  owner = customerId
}

/** A session may end anywhere: by a password that was changed in the web shop, or by age. */
async function onSessionEnd() {
  mayReturn = true
  const answer = offerNewSession()
  endSession(appStore.dispatch).catch(reportError)
  await answer
  mayReturn = false
  checkPages()
}

/** Keeps what is open in line with who is shopping. */
export function watchSession() {
  // Before the pages hear of another customer: they never show one in what belongs to the other.
  appStore.subscribe(checkPages)
  shopifyDataSource.onSessionEnd = onSessionEnd
}

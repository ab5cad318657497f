import { getOpenLink } from '@/navigation/incomingLinks'
import { AppTabs } from '@/navigation/names'
import { getActiveTab } from '@/navigation/navigationRef'
import { forgetPages } from '@/navigation/openPages'
import { offerNewSession } from '@/navigation/useSignInOptionsModal'
import { closeLayers } from '@/platform/hardwareBack'
import { shopifyDataSource } from '@/services/shopify'
import { endSession } from '@/store/account/accountActionFunctions'
import {
  selectAccountError,
  selectCustomerId,
  selectIsAccountLoading,
  selectIsCustomerUnknown,
} from '@/store/selectors'
import { appStore } from '@/store/store'
import { reportError } from '@/utils/errors'
import { watchPresence } from '@/utils/presence'

/** Whoever was here at the start, until they have been read */
const kUnread = 'unread'
const isStillHere = watchPresence()
let isBeingRead = false
/** They could not be read, and may have opened much since. */
let hasFailed = false

/** The customer whose pages are open. Those of a guest go on with whoever signs in. */
let owner: string | undefined = kUnread
/** Their session has ended, and nobody has answered the offer to sign in again. */
let mayReturn = false

/** Nothing that a customer has opened is there for the next shopper. */
function checkPages(hasEnded = mayReturn) {
  const state = appStore.getState()
  const customerId = selectCustomerId(state)
  isBeingRead ||= selectIsCustomerUnknown(state)
  hasFailed ||= Boolean(selectAccountError(state))
  // Whoever is signing in, even by a form that was closed since, may be the one who was here.
  const isComing = selectIsAccountLoading(state) || selectIsCustomerUnknown(state)
  const isCertain = isBeingRead && !mayReturn && !isComing
  if (customerId === owner || !(customerId || isCertain)) return
  const isFound = owner === kUnread && isStillHere()
  // What a link has opened outlasts an ended session, but pages of the account are not for another customer.
  const isForOwner = customerId !== undefined && getActiveTab() === AppTabs.ACCOUNT_TAB
  if (owner && !isFound) forgetPages(hasEnded && !isForOwner ? getOpenLink() : undefined)
  owner = customerId
}

/** A session may end anywhere: by a password that was changed in the web shop, or by age. */
async function onSessionEnd() {
  // Found out at the start, it leaves nothing open but what the app was opened with, which is nobody's.
  if (owner === kUnread && !hasFailed) owner = undefined
  mayReturn = true
  const answer = offerNewSession()
  // A page for members stands still from then on, and could not close its sheets any more.
  endSession(appStore.dispatch, closeLayers()).catch(reportError)
  await answer
  mayReturn = false
  checkPages(true)
}

/** Keeps what is open in line with who is shopping. */
export function watchSession() {
  // Before the pages hear of another customer: they never show one in what belongs to the other.
  appStore.subscribe(() => checkPages())
  shopifyDataSource.onSessionEnd = onSessionEnd
}

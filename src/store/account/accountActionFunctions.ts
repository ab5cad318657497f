import { isPartnerRefusal, partnerDataSource } from '@/services/partner'
import { isShopifyError, shopifyDataSource } from '@/services/shopify'
import { type CustomerInput, type CustomerRecord, KvoError } from '@/types'
import { reportError } from '@/utils/errors'
import { isEqual } from '@/utils/isEqual'
import { CustomerLeftError, whilePresent } from '@/utils/presence'
import { asyncAction, type Dispatch } from '@/utils/results'
import { createWriter } from '@/utils/writer'
import { changeCustomer, createCustomerWriter, customerAction } from '../customerAction'
import { fetchLoyaltyProfile } from '../loyalty/loyaltyActionFunctions'
import { loyaltyActions } from '../loyalty/loyaltySlice'
import { recordRequests } from '../recordRequests'
import { selectAccountEmail, selectCustomerId, selectIsGuest } from '../selectors'
import { eraseTraces, forgetCustomer } from '../session/forgetCustomer'
import { loadUserData } from '../session/loadUserData'
import { appStore } from '../store'
import { accountActions } from './accountSlice'
import { accountRequests } from './fetchAccount'

/** Makes room for the customer whom the service has just accepted. */
async function replaceShopper(dispatch: Dispatch, wasCustomer: boolean) {
  // A guest may have asked for deal alerts under any address.
  if (!wasCustomer) return dispatch({ type: loyaltyActions.forgetPreferences })
  dispatch({ type: accountActions.logout.done, value: true })
  await partnerDataSource.deleteShopifyJwt()
  forgetCustomer(dispatch).catch(reportError)
}

async function putEmailOnCart(email: string, goOn: ReturnType<typeof whilePresent>) {
  // By now the lines may lie in another cart than the caller knew.
  const cartId = await shopifyDataSource.getCartId()
  if (!cartId || (await shopifyDataSource.isCartLeftBehind())) return
  await goOn(() => shopifyDataSource.setCustomerInfo({ cartId, email }))
}

/** Whoever signs in twice, such as by a second form while the first still waits, is no other customer. */
const isPresent = (email: string) =>
  selectAccountEmail(appStore.getState())?.toLowerCase() === email.trim().toLowerCase()

let lastAsked = 0
let lastBegun = 0

/** Sign-ins count in the order of their presses: whoever has come by a later one stays, however late this is answered. */
function takeTurn() {
  lastAsked += 1
  const turn = lastAsked
  return () => {
    if (turn < lastBegun) throw new CustomerLeftError()
    lastBegun = turn
  }
}

/** A refused sign-in changes nothing: whoever was signed in stays so. */
export function login(
  dispatch: Dispatch,
  email: string,
  password: string,
  isNew = false,
  trackingConsent?: unknown,
  cartId?: string,
  begin = takeTurn(),
): Promise<CustomerRecord> {
  const signIn = async () => {
    const former = await shopifyDataSource.persistentStorage.getToken()
    const session = await shopifyDataSource.login(email, password, begin)
    // Somebody else may have signed in by another form since, or be about to.
    const wasCustomer = Boolean(former) || !selectIsGuest(appStore.getState())
    const isBack = isPresent(email)
    if (!isBack) changeCustomer()
    const goOn = whilePresent()
    try {
      if (!isBack) await replaceShopper(dispatch, wasCustomer)
      await goOn(() => shopifyDataSource.persistentStorage.setEmail(email))
      const arrival = isBack ? undefined : session
      const customer = await goOn(() => loadUserData(dispatch, Boolean(trackingConsent), arrival, isNew))
      if (!customer) throw new Error('[post-login] Failed to fetch account')
      if (cartId) await putEmailOnCart(email, goOn).catch(reportError)
      return customer
    } catch (error) {
      // Whoever was here before, or has come since, stays.
      if (isBack || !(await shopifyDataSource.isPresent(session.token))) throw error
      // Without this, a sign-in that was shown as failed would hold after the next start.
      await shopifyDataSource.forgetTokens().catch(reportError)
      endSession(dispatch).catch(reportError)
      throw error
    }
  }
  return asyncAction(signIn(), accountActions.login, dispatch)
}

/** False when the service refuses: the customer then stays signed in. */
export async function logout(dispatch: Dispatch, skipServer = false) {
  const signOut = async () => {
    if (skipServer) await shopifyDataSource.forgetTokens().catch(reportError)
    const isDone = skipServer || (await shopifyDataSource.logout())
    if (isDone) changeCustomer()
    return isDone
  }
  const isSignedOut = await asyncAction(signOut(), accountActions.logout, dispatch)
  if (isSignedOut) await forgetCustomer(dispatch)
  return isSignedOut
}

/**
 * For a session whose tokens are forgotten already: the rest is as with a sign-out. The account stays on show until the
 * app is `ready`.
 */
export async function endSession(dispatch: Dispatch, ready?: Promise<unknown>) {
  changeCustomer()
  if (ready) await ready
  dispatch({ type: accountActions.logout.done, value: true })
  await forgetCustomer(dispatch)
}

/** The account was made, but the sign-in to it has failed. */
export class NotSignedInError extends KvoError {
  override name = 'NotSignedInError'
  constructor(cause: unknown) {
    super('createAccount', { cause })
  }
}

const registrations = createWriter(isShopifyError)
/** What the last attempt to register has said, whatever became of it */
let lastEntry: CustomerInput | undefined

export function createAccount(
  dispatch: Dispatch,
  input: CustomerInput & { email: string; password: string },
  trackingConsent?: unknown,
  cartId?: string,
): Promise<CustomerRecord> {
  const { email, password, firstName, acceptsMarketing } = input
  const entry = { firstName, acceptsMarketing }
  const begin = takeTurn()
  const register = async () => {
    await registrations<unknown>(
      () => {
        lastEntry = entry
        return shopifyDataSource.register({ login: email, lastName: '', ...input })
      },
      async () => {
        const session = await shopifyDataSource.findToken(email, password)
        // The form was changed since.
        if (session && !isEqual(entry, lastEntry)) await shopifyDataSource.updateAccount(entry, session.token)
        return session
      },
    )
    try {
      return await login(dispatch, email, password, true, trackingConsent, cartId, begin)
    } catch (error) {
      // The sign-in form begins with it.
      await shopifyDataSource.persistentStorage.setEmail(email).catch(reportError)
      throw new NotSignedInError(error)
    }
  }
  return asyncAction(register(), accountActions.createAccount, dispatch)
}

/** False without a session, in which nothing can be deleted. */
export async function deleteAccount(dispatch: Dispatch, customerId: string) {
  const session = await shopifyDataSource.persistentStorage.getToken()
  if (!session) return false
  // A doubt ends with its attempt: later, the session may have ended for another reason.
  const write = createWriter(isPartnerRefusal)
  const isDeleted = await write(
    async () => {
      // Asked for first: afterwards, a session that has ended tells of the deletion.
      if (!(await shopifyDataSource.fetchAccount())) return false
      await partnerDataSource.deleteAccount(customerId, session.token)
      return true
    },
    async () => !(await shopifyDataSource.isAccepted(session.token)) || undefined,
  )
  if (!isDeleted) return false
  // Whoever has come meanwhile stays.
  const isSomebodyHere = Boolean(await shopifyDataSource.persistentStorage.getToken())
  if (isSomebodyHere && !(await shopifyDataSource.isPresent(session.token))) return true
  await eraseTraces(dispatch)
  return logout(dispatch, true)
}

const profileChanges = createCustomerWriter(isShopifyError)

export const editAccount = (dispatch: Dispatch, input: CustomerInput) =>
  accountRequests.write(dispatch, () =>
    profileChanges(
      () => shopifyDataSource.updateAccount(input),
      async () => {
        const held = await shopifyDataSource.fetchAccount()
        return held?.firstName === input.firstName && held?.lastName === input.lastName ? held : undefined
      },
    ),
  )

const kDefaultPageSize = 10

const orderRequests = recordRequests(accountActions.listOrders, accountActions.fetchOrder)

async function listOrders(dispatch: Dispatch, pageSize?: number) {
  await orderRequests.read(dispatch, () => shopifyDataSource.fetchOrders(pageSize))
}

export const fetchOrders = (dispatch: Dispatch, pageSize = kDefaultPageSize) => listOrders(dispatch, pageSize)

export const fetchAllOrders = (dispatch: Dispatch) => listOrders(dispatch)

/** An order gives a member points, and may use up a reward. */
export function followOrder(dispatch: Dispatch) {
  const customerId = selectCustomerId(appStore.getState())
  if (!customerId) return
  fetchLoyaltyProfile(dispatch, customerId).catch(reportError)
  fetchOrders(dispatch).catch(reportError)
}

/** Orders are canceled and returned on the portal alone: what was read before may tell of them as they were. */
export function outdateOrder(dispatch: Dispatch, resourceId: string) {
  orderRequests.expire()
  dispatch({ type: accountActions.outdateOrder, value: resourceId })
}

export async function fetchOrder(dispatch: Dispatch, orderId: string) {
  await customerAction(shopifyDataSource.fetchOrder(orderId), accountActions.fetchOrder, dispatch)
}

const passwordChanges = createCustomerWriter(isShopifyError)

/** True once the password is changed. */
export async function updatePassword(
  dispatch: Dispatch,
  currentPassword: string,
  newPassword: string,
): Promise<true | undefined> {
  const email = selectAccountEmail(appStore.getState()) ?? ''
  const change = passwordChanges(
    () => shopifyDataSource.updatePassword(currentPassword, newPassword),
    () => shopifyDataSource.resumeSession(email, newPassword),
  )
  try {
    return await asyncAction(change, accountActions.updatePassword, dispatch)
  } catch (error) {
    reportError(error)
    return undefined
  }
}

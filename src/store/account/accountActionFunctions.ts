import { Config } from '@/config'
import { cookies } from '@/platform/cookies'
import { nostoDataSource } from '@/services/nosto'
import { partnerDataSource } from '@/services/partner'
import { shopifyDataSource } from '@/services/shopify'
import type { CustomerInput, CustomerRecord } from '@/types'
import { reportAllSettledErrors, reportError } from '@/utils/errors'
import type { StoredCustomerToken } from '@/utils/persistentStorage'
import { asyncAction, createNewest, type Dispatch } from '@/utils/results'
import { releaseCart } from '../cart/cartActionFunctions'
import { changeCustomer, customerAction } from '../customerAction'
import { StoreFlag, setStoreFlag } from '../flags/flagsSlice'
import { logoutLoyalty } from '../loyalty/loyaltyActionFunctions'
import { loyaltyActions } from '../loyalty/loyaltySlice'
import { fetchStylePreferences } from '../personalization/personalizationActionFunctions'
import { clearIdentities } from '../session/identities'
import { loadUserData } from '../session/loadUserData'
import { accountActions } from './accountSlice'

/** Forgets the customer on this device alone. */
const deleteTokens = async () =>
  reportAllSettledErrors(
    'deleteTokens',
    await Promise.allSettled([
      shopifyDataSource.persistentStorage.deleteToken(),
      partnerDataSource.deleteShopifyJwt(),
    ]),
  )

/** Lets go of all that belonged to the customer who was here. The lines of the cart stay. */
async function forgetCustomer(dispatch: Dispatch) {
  setStoreFlag(dispatch, StoreFlag.UPDATED_PASSWORD, false)
  const resets = [
    logoutLoyalty(dispatch),
    releaseCart(dispatch),
    fetchStylePreferences(dispatch),
    nostoDataSource.fetchSession(undefined, undefined, true),
    clearIdentities(),
    cleanShopfiyCookies(),
  ]
  reportAllSettledErrors('logout', await Promise.allSettled(resets))
}

/** A refused sign-in changes nothing: whoever was signed in stays so. */
export async function login(
  dispatch: Dispatch,
  email: string,
  password: string,
  isNew = false,
  trackingConsent?: unknown,
  cartId?: string,
): Promise<CustomerRecord> {
  dispatch({ type: accountActions.login.start })
  let session: StoredCustomerToken | undefined
  try {
    const former = await shopifyDataSource.persistentStorage.getToken()
    session = await shopifyDataSource.login(email, password)
    changeCustomer()
    if (former) {
      dispatch({ type: accountActions.logout.done, value: true })
      await partnerDataSource.deleteShopifyJwt()
      await forgetCustomer(dispatch)
    } else {
      // A guest may have asked for deal alerts under any address.
      dispatch({ type: loyaltyActions.forgetPreferences })
    }
    await shopifyDataSource.persistentStorage.setEmail(email)
    const customer = await loadUserData(dispatch, Boolean(trackingConsent), session, isNew)
    if (!customer) throw new Error('[post-login] Failed to fetch account')
    // By now the lines may lie in another cart than the caller knew.
    const ownCartId = cartId && (await shopifyDataSource.getCartId())
    if (ownCartId && !(await shopifyDataSource.isCartLeftBehind())) {
      await shopifyDataSource.setCustomerInfo({ cartId: ownCartId, email }).catch(reportError)
    }
    dispatch({ type: accountActions.login.done })
    return customer
  } catch (error) {
    // Without this, a sign-in that was shown as failed would hold after the next start.
    if (session) await logout(dispatch, true)
    dispatch({ type: accountActions.login.fail, error })
    throw error
  }
}

/** False when the service refuses: the customer then stays signed in. */
export async function logout(dispatch: Dispatch, skipServer = false) {
  const signOut = async () => {
    const isDone = skipServer ? await deleteTokens().then(() => true) : await shopifyDataSource.logout()
    if (isDone) changeCustomer()
    return isDone
  }
  const isSignedOut = await asyncAction(signOut(), accountActions.logout, dispatch)
  if (isSignedOut) await forgetCustomer(dispatch)
  return isSignedOut
}

/** Drops the shop's own session from web pages shown in the app. */
export async function cleanShopfiyCookies() {
  await cookies.remove(Config.kvoDomain, '_secure_session_id')
  await cookies.remove(Config.kvoDomain, 'loyaltyUser')
}

export function createAccount(
  dispatch: Dispatch,
  input: CustomerInput & { email: string; password: string },
  trackingConsent?: unknown,
  cartId?: string,
): Promise<CustomerRecord> {
  const register = async () => {
    const record = { login: input.email, lastName: '', ...input }
    await shopifyDataSource.register(record)
    return login(dispatch, record.email, record.password, true, trackingConsent, cartId)
  }
  return asyncAction(register(), accountActions.createAccount, dispatch)
}

/** False without a session, in which nothing can be deleted. */
export async function deleteAccount(dispatch: Dispatch, customerId: string) {
  const session = await shopifyDataSource.persistentStorage.getToken()
  if (!session) return false
  await partnerDataSource.deleteAccount(customerId, session.token)
  return logout(dispatch, true)
}

export async function editAccount(dispatch: Dispatch, input: CustomerInput) {
  await customerAction(shopifyDataSource.updateAccount(input), accountActions.updateAccount, dispatch)
}

const kDefaultPageSize = 10

const histories = createNewest()

async function listOrders(dispatch: Dispatch, pageSize?: number) {
  const isNewest = histories.start()
  const orders = shopifyDataSource.fetchOrders(pageSize)
  await customerAction(orders, accountActions.listOrders, (action) => isNewest() && dispatch(action))
}

export const fetchOrders = (dispatch: Dispatch, pageSize = kDefaultPageSize) => listOrders(dispatch, pageSize)

export const fetchAllOrders = (dispatch: Dispatch) => listOrders(dispatch)

export async function fetchOrder(dispatch: Dispatch, orderId: string) {
  await customerAction(shopifyDataSource.fetchOrder(orderId), accountActions.fetchOrder, dispatch)
}

/** True once the password is changed. */
export async function updatePassword(
  dispatch: Dispatch,
  currentPassword: string,
  newPassword: string,
): Promise<true | undefined> {
  const change = shopifyDataSource.updatePassword(currentPassword, newPassword)
  try {
    await asyncAction(change, accountActions.updatePassword, dispatch)
    return true
  } catch (error) {
    reportError(error)
    return undefined
  }
}

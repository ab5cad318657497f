/*
 * Drives sign-in, sign-out, account deletion, password changes and session recovery through the
 * real action functions, with a sandbox in the place of the services. The tests share `appStore`,
 * so the customer of one would still be there in the next without the sign-out in `beforeEach`.
 * What counts is read from three places: the state of the store, the tokens in storage and the
 * requests that the sandbox has noted. For races, a test sets a fault or holds an answer first,
 * starts the action without awaiting it, waits for a sign that it is under way, acts against it,
 * and then lets the answer go.
 */
import { captureException } from '@sentry/react-native'
import { holdNextAnswer } from '@test/lostAnswers'
import { sandbox } from '@test/sandbox'
import { waitFor } from '@testing-library/react-native'
import { Analytics } from '@/analytics'
import { allowTracking } from '@/analytics/gate'
import { analytics } from '@/platform/analytics'
import { cookies } from '@/platform/cookies'
import { partnerDataSource } from '@/services/partner'
import { shopifyDataSource } from '@/services/shopify'
import { ContainerKeys, getStorageItem, setStorageItem } from '@/utils/containers'
import { createGid } from '@/utils/ids'
import { renewReadings } from '@/utils/results'
import {
  createAccount,
  deleteAccount,
  fetchAllOrders,
  login,
  logout,
  updatePassword,
} from '../account/accountActionFunctions'
import { addToCart, confirmCart, resetCart } from '../cart/cartActionFunctions'
import { fetchPushSubscriptions } from '../loyalty/loyaltyActionFunctions'
import { selectCart, selectCustomerId, selectIsLoggedIn } from '../selectors'
import { appStore } from '../store'
import { loadUserData } from './loadUserData'
import { keepSessionFresh } from './recovery'

const { dispatch, getState } = appStore
const ana = createGid('Customer', 7002)
/**
 * The token of the shop comes first, that of the partner service second; `[undefined, undefined]`
 * means that nobody is signed in on this device.
 */
const storedTokens = () =>
  Promise.all([shopifyDataSource.persistentStorage.getToken(), partnerDataSource.getShopifyJwt()])

// Signs out before the sandbox is reset, so that each test starts with a guest and with the
// sandbox as the reset leaves it.
beforeEach(async () => {
  await logout(dispatch, true)
  await sandbox.reset()
})

test('for a guest neither an account nor favorites are asked for', async () => {
  expect(await loadUserData(dispatch, true)).toBeUndefined()
  expect(selectIsLoggedIn(getState())).toBe(false)
  // An empty list shows that no request went out; a request that had merely failed would still be
  // in it.
  expect(await sandbox.requests('commerce')).toEqual([])
  expect(await sandbox.requests('favorites')).toEqual([])
})

test('a wrong password is told to the form, and nothing stays behind', async () => {
  await expect(login(dispatch, 'ana@shop.test', 'wrong')).rejects.toThrow('Unable to login')
  // The failure goes two ways: the promise rejects for the form, and the error also stays in the
  // account's state, with `loading` back at false.
  expect(getState().account.data).toEqual({ loading: false, error: expect.any(Error) })
  expect(await storedTokens()).toEqual([undefined, undefined])
})

test('a sign-in holds while the services around the shop are down', async () => {
  for (const service of ['partner', 'recommendations', 'favorites']) {
    // Each of the three answers 500 until the faults end, so the sign-in has only the shop itself
    // to rely on.
    await sandbox.fault({ service, status: 500 })
  }
  await login(dispatch, 'ana@shop.test', 'Passw0rd1', true)
  expect(selectCustomerId(getState())).toBe(ana)
  expect(getState().account.data.error).toBeUndefined()
})

test('a customer without a marketing profile is no failure to report', async () => {
  // Reports of earlier tests are dropped first, since the mock goes on counting from one test to
  // the next.
  const report = jest.mocked(captureException).mockClear()
  await login(dispatch, 'oona@shop.test', 'Passw0rd1')
  // Shows that the profile was asked for and answered with 404. Without this the empty list below
  // would also pass if no request had been sent.
  expect(
    await sandbox.lastRequest('partner', 'GET /partner/customers/communication-preferences'),
  ).toMatchObject({
    status: 404,
  })
  const reported = report.mock.calls.map(([error]) => (error as Error).message)
  // Looks at messages about this request alone; reports of other things do not matter here.
  expect(reported.filter((message) => message.includes('communication-preferences'))).toEqual([])
})

test('what a guest answered in the style quiz goes to the account, however late its profile is', async () => {
  const answers = [{ promptId: 'gender', values: [{ optionId: 'menswear', selected: true }] }]
  await setStorageItem(ContainerKeys.QuizResult, answers)
  // The loyalty profile is held back, so that the rest of the sign-in gets ahead of it.
  await sandbox.fault({ service: 'partner', operation: 'GET /partner/users/:userId/loyalty', hold: true })
  const signingIn = login(dispatch, 'ana@shop.test', 'Passw0rd1')
  // Favorites that have arrived show that the sign-in is well under way while the profile is still
  // out.
  await waitFor(() => expect(getState().favorites.products.value).toBeDefined())
  await sandbox.endFaults()
  await signingIn
  // The stored answers are emptied once they are handed over, which may be after `login` has
  // resolved; hence the wait.
  await waitFor(async () => expect(await getStorageItem(ContainerKeys.QuizResult)).toEqual([]))
  const path = '/personalization/v1/users/7002/style-preferences'
  const sent = (await sandbox.requests('partner')).filter((request) => request.path.endsWith(path))
  // One entry in all: the answers were sent once, and the preferences were not also read from the
  // same path.
  expect(sent.map(({ method, body }) => [method, body])).toEqual([['POST', answers]])
  expect(getState().personalization.stylePreferences.value).toMatchObject({ path: 'menswear' })
})

test('a member with an open quiz and nothing to hand over gets the preferences of the account', async () => {
  const style = [{ promptId: 'gender', values: [{ optionId: 'womenswear', selected: true }] }]
  await sandbox.data({ customers: [{ id: 7002, style }] })
  await login(dispatch, 'ana@shop.test', 'Passw0rd1')
  // The preferences may come in after `login` has resolved, so they are waited for.
  await waitFor(() =>
    expect(getState().personalization.stylePreferences.value).toMatchObject({ path: 'womenswear' }),
  )
})

test('who signs out leaves nothing behind, not even by an answer that comes later', async () => {
  await login(dispatch, 'ana@shop.test', 'Passw0rd1')
  await sandbox.fault({ service: 'commerce', operation: 'customer', delay: 300 })
  // Started but not awaited, so that the sign-out overtakes it. `allSettled` lets the outdated
  // reading end either way without failing the test.
  const orders = Promise.allSettled([fetchAllOrders(dispatch)])
  await logout(dispatch)
  // The late answer must be in before the state is looked at, or the test would pass without
  // having met it.
  await orders
  const { account, loyalty } = getState()
  expect(account).toEqual({
    data: { loading: false },
    addresses: { loading: false },
    orders: { loading: false },
    singleOrders: [],
    isUnread: false,
  })
  expect(loyalty.profile).toEqual({ loading: false })
  expect(await storedTokens()).toEqual([undefined, undefined])
})

test('who leaves before a sign-in is through is not named on the cart of the next shopper', async () => {
  const { id } = await addToCart(dispatch, createGid('ProductVariant', 10401), undefined, 1).then(
    () => selectCart(getState())!,
  )
  // With the partner service held, the sign-in stays unfinished after the customer is already in
  // the store.
  await sandbox.fault({ service: 'partner', hold: true })
  const signingIn = login(dispatch, 'ana@shop.test', 'Passw0rd1', false, false, id)
  // Signing out before this point would test something else: there would be no customer to leave
  // yet.
  await waitFor(() => expect(selectCustomerId(getState())).toBe(ana))
  await logout(dispatch)
  await sandbox.endFaults()
  await signingIn
  // Searches the requests of the whole test, also those sent after the held answers were let go.
  const named = (await sandbox.requests('commerce')).filter(({ body }) => body.variables.buyerIdentity?.email)
  expect(named).toEqual([])
})

const eve = { email: 'eve@shop.test', password: 'Passw0rd1', firstName: 'Eve' }

// `request` is the operation whose answer is held, `ask` the action that sends it. `before` is
// there for the sign-out alone, which needs a customer to begin with.
test.each([
  {
    what: 'sign-in',
    request: 'customerAccessTokenCreate',
    ask: () => login(dispatch, 'ben@shop.test', 'Passw0rd1'),
  },
  { what: 'registration', request: 'customerCreate', ask: () => createAccount(dispatch, eve) },
  {
    what: 'sign-out',
    request: 'customerAccessTokenDelete',
    before: () => login(dispatch, 'ben@shop.test', 'Passw0rd1'),
    ask: () => logout(dispatch),
  },
])('a $what that is answered late does not undo a later sign-in', async ({ request, before, ask }) => {
  await before?.()
  // Comes after `before`, so that the setup is through when the hold begins. Only the next answer
  // is held: in the first case Ana's sign-in uses the same operation and must get through.
  const answer = holdNextAnswer(request)
  const earlier = Promise.allSettled([ask()])
  const operations = async () => (await sandbox.requests('commerce')).map(({ operation }) => operation)
  // The request has to be at the service before Ana signs in, or it would not be the earlier of
  // the two.
  await waitFor(async () => expect(await operations()).toContain(request))
  await login(dispatch, 'ana@shop.test', 'Passw0rd1')
  const tokens = await storedTokens()
  answer()
  await earlier
  expect(selectCustomerId(getState())).toBe(ana)
  expect(await storedTokens()).toEqual(tokens)
})

test.each([
  { by: 'signing out', change: () => logout(dispatch) },
  { by: 'the end of the account', change: () => deleteAccount(dispatch, ana) },
  { by: 'another sign-in', change: () => login(dispatch, 'ben@shop.test', 'Passw0rd1', false, true) },
])('by $by, analytics has forgotten the customer before the next page is drawn', async ({ change }) => {
  allowTracking(true)
  await login(dispatch, 'ana@shop.test', 'Passw0rd1', false, true)
  const tell = jest.spyOn(analytics, 'trackState').mockClear()
  // Draws a page and gives the customer that analytics named for it, or undefined if it named
  // none.
  const view = () => {
    Analytics.trackScreenView('home')
    return tell.mock.lastCall?.[1]?.customerId
  }
  // Makes sure that Ana is named at first; otherwise her absence later would prove nothing. '7002'
  // is the number within her id.
  await waitFor(() => expect(view()).toBe('7002'))
  const seen = new Set<unknown>()
  // Redux calls this after each dispatch, so a page is drawn at the first moment the store no
  // longer holds Ana. While she is still there, `&&` stops before `view` and nothing is noted.
  const stop = appStore.subscribe(() => selectCustomerId(getState()) !== ana && seen.add(view()))
  await change()
  stop()
  allowTracking()
  expect([...seen]).not.toContain('7002')
})

test('a sign-out that the service declines changes nothing', async () => {
  await login(dispatch, 'ana@shop.test', 'Passw0rd1')
  const userErrors = [{ message: 'Not now' }]
  await sandbox.fault({ service: 'commerce', operation: 'customerAccessTokenDelete', userErrors })
  // Resolves although the service said no; that the customer is still there is seen in the state
  // alone.
  await logout(dispatch)
  expect(getState().account.data).toMatchObject({ loading: false, value: { customerId: ana } })
})

test('an account is deleted at the partner service, then forgotten here', async () => {
  await login(dispatch, 'ana@shop.test', 'Passw0rd1')
  const operation = 'DELETE /partner/users/:userId'
  // `times: 1` spends the fault on the first try. The second goes through, which makes the two
  // requests counted below.
  await sandbox.fault({ service: 'partner', operation, status: 500, times: 1 })
  await expect(deleteAccount(dispatch, ana)).rejects.toThrow()
  // After the failure the customer is still signed in and can try again.
  expect(selectCustomerId(getState())).toBe(ana)

  await deleteAccount(dispatch, ana)
  expect(await sandbox.requests('partner', operation)).toHaveLength(2)
  expect(await storedTokens()).toEqual([undefined, undefined])
  expect(selectIsLoggedIn(getState())).toBe(false)
})

test('a new password holds, a wrong old one changes nothing', async () => {
  await login(dispatch, 'ana@shop.test', 'Passw0rd1')
  // A wrong old password gives undefined instead of a rejection; success gives true.
  expect(await updatePassword(dispatch, 'wrong', 'Passw0rd2')).toBeUndefined()
  expect(await updatePassword(dispatch, 'Passw0rd1', 'Passw0rd2')).toBe(true)
  // The old password must now be refused, which shows that the service took the new one and not
  // just the app.
  await expect(login(dispatch, 'ana@shop.test', 'Passw0rd1')).rejects.toThrow()
})

test('a new password that is answered after the sign-out does not bring the customer back', async () => {
  await login(dispatch, 'ana@shop.test', 'Passw0rd1')
  await sandbox.fault({ service: 'commerce', operation: 'customerUpdate', hold: true })
  const change = updatePassword(dispatch, 'Passw0rd1', 'Passw0rd2')
  // Waits until the change has reached the service, so that the sign-out falls between request and
  // answer.
  await waitFor(async () => expect(await sandbox.requests('commerce', 'customerUpdate')).toHaveLength(1))
  await logout(dispatch, true)
  await sandbox.endFaults()
  expect(await change).toBeUndefined()
  expect(await storedTokens()).toEqual([undefined, undefined])
})

describe('when the customer changes', () => {
  const kTote = createGid('ProductVariant', 10401)
  // Leaves Ben with two pieces in a new cart, push preferences and a partner token, so that there
  // is something of his to lose. The token runs for 1e7 ms, about 2 hours and 46 minutes, and so
  // does not expire during a test. Gives the id of his cart.
  const signInBenWithCart = async () => {
    await resetCart(dispatch)
    const { customerId } = await login(dispatch, 'ben@shop.test', 'Passw0rd1')
    await addToCart(dispatch, kTote, undefined, 2, customerId)
    await fetchPushSubscriptions(dispatch, customerId)
    await partnerDataSource.setShopifyJwt({ token: 'of-ben', expiresAt: new Date(Date.now() + 1e7) })
    return selectCart(getState())?.id
  }

  test.each([
    { by: 'signing out', change: () => logout(dispatch), email: undefined },
    {
      by: 'another sign-in',
      change: () => login(dispatch, 'ana@shop.test', 'Passw0rd1'),
      email: 'ana@shop.test',
    },
  ])('by $by, only the lines of the cart stay', async ({ change, email }) => {
    const formerCart = await signInBenWithCart()
    await sandbox.fault({ service: 'partner', status: 500 }) // nothing new takes the place of the old
    await change()
    const { loyalty, account } = getState()
    expect(account.data.value?.email).toBe(email)
    expect([loyalty.profile.value, loyalty.pushPreferences.value]).toEqual([undefined, undefined])
    expect(await partnerDataSource.getShopifyJwt()).toBeUndefined()
    expect(selectCart(getState())).toMatchObject({ items: [{ quantity: 2, variant: { id: kTote } }] })
    // The lines move to a new cart; the former one stays behind with its customer.
    expect(await shopifyDataSource.getCartId()).not.toBe(formerCart)
    const { buyerIdentity } = (await sandbox.lastRequest('commerce', 'cartCreate'))!.body.variables.input
    // Holds for both cases: after signing out both sides are undefined, after the other sign-in
    // both are Ana's token.
    expect(buyerIdentity?.customerAccessToken).toBe(await shopifyDataSource.getCustomerToken())
  })

  test('by a session that has ended, the lines leave the cart of its customer as soon as they can', async () => {
    const formerCart = await signInBenWithCart()
    const customerAccessToken = (await shopifyDataSource.getCustomerToken())!
    // Ends the session at the service behind the app's back: the store and the storage still take
    // Ben for signed in.
    await shopifyDataSource.sdk.customerAccessTokenDelete({ customerAccessToken })
    // Two failures: one meets `loadUserData`, the other the first `confirmCart`. The second
    // `confirmCart` then gets its new cart.
    await sandbox.fault({ service: 'commerce', operation: 'cartCreate', status: 500, times: 2 })
    await loadUserData(dispatch, false)
    expect(selectCart(getState())).toMatchObject({ itemCount: 2 })
    // The lines can still be seen, but there is no checkout for them until they have a cart of
    // their own.
    expect(selectCart(getState())?.webviewCheckoutUrl).toBeUndefined()
    await expect(confirmCart(dispatch)).rejects.toThrow()
    expect(await shopifyDataSource.getCartId()).toBe(formerCart) // a restart would find the lines

    const cart = await confirmCart(dispatch)
    expect(cart).toMatchObject({ itemCount: 2, customerInfo: undefined })
    expect(cart.id).not.toBe(formerCart)
  })

  test('who signs in once more stays, also when the account cannot be read then', async () => {
    const { customerId } = await login(dispatch, 'ana@shop.test', 'Passw0rd1')
    // The first reading proves the new session, the second one is of the account.
    let readings = 0
    const { fetch: send } = globalThis
    const spy = jest.spyOn(globalThis, 'fetch').mockImplementation(async (...request) => {
      // `&&` counts only requests for the customer: the first makes 1 and is sent, the second
      // makes 2 and fails, later ones are sent again.
      if (`${request[1]?.body}`.includes('"operationName":"customer"') && ++readings === 2) {
        throw new Error('offline')
      }
      return send(...request)
    })
    await expect(login(dispatch, 'ana@shop.test', 'Passw0rd1')).rejects.toThrow()
    spy.mockRestore()
    expect(selectCustomerId(getState())).toBe(customerId)
    expect(await shopifyDataSource.getCustomerToken()).toBeDefined()
  })

  test('a refused sign-in changes nothing', async () => {
    const cartId = await signInBenWithCart()
    const [tokens, { account, loyalty }] = [await storedTokens(), getState()]
    await expect(login(dispatch, 'ana@shop.test', 'wrong')).rejects.toThrow()
    expect(await storedTokens()).toEqual(tokens)
    // `toBe` asks for the very same object, so even a rewrite with equal values would fail.
    expect(getState().account.data.value).toBe(account.data.value)
    expect(getState().loyalty.profile).toBe(loyalty.profile)
    expect(await shopifyDataSource.getCartId()).toBe(cartId)
  })
})

test('web pages forget a customer who leaves, also for another one', async () => {
  const clear = jest.spyOn(cookies, 'clear')
  await login(dispatch, 'ana@shop.test', 'Passw0rd1')
  // Before Ana there was no customer to forget, so her sign-in clears nothing.
  expect(clear).not.toHaveBeenCalled()
  await login(dispatch, 'ben@shop.test', 'Passw0rd1')
  await waitFor(() => expect(clear).toHaveBeenCalledTimes(1))
  await logout(dispatch)
  expect(clear).toHaveBeenCalledTimes(2)
})

test('who comes back often does not pile up readings of the cart', async () => {
  keepSessionFresh()
  await login(dispatch, 'ana@shop.test', 'Passw0rd1')
  await addToCart(dispatch, createGid('ProductVariant', 10401), undefined, 1)
  // Drops what the sign-in and the cart have asked so far, so that the count starts at zero.
  await sandbox.forgetRequests()
  await sandbox.fault({ service: 'commerce', operation: 'cartById', hold: true })
  const returns = Array.from({ length: 10 }, () => renewReadings())
  const readings = () => sandbox.requests('commerce', 'cartById')
  // The first reading is now out and held, and the ten returns all fall into its time.
  await waitFor(async () => expect(await readings()).toHaveLength(1))
  await sandbox.endFaults()
  await Promise.all(returns)
  // Counted again after all ten have ended: the other nine neither sent a reading of their own nor
  // left one waiting.
  expect(await readings()).toHaveLength(1)
})

/*
 * Checks the account actions on the real store and data source, with a sandbox in place of the
 * services. Most tests disturb one request, by losing its answer, failing it or holding it back,
 * and then compare what the store, the device and the service each say. The store and data source
 * are shared by all tests, so each test begins signed out and with a reset sandbox.
 */
import { loseNextAnswer } from '@test/lostAnswers'
import { sandbox } from '@test/sandbox'
import { waitFor } from '@testing-library/react-native'
import { shopifyDataSource } from '@/services/shopify'
import { ContainerKeys, getStorageItem } from '@/utils/containers'
import { getSearchHistory, setSearchHistory } from '@/utils/searchHistory'
import { selectLoyaltyProfile } from '../loyalty/selectors'
import { addRecentlyViewed } from '../recentlyViewed/recentlyViewedSlice'
import { selectAccount, selectCustomerId, selectRecentlyViewed } from '../selectors'
import { appStore } from '../store'
import {
  createAccount,
  deleteAccount,
  editAccount,
  login,
  logout,
  NotSignedInError,
  updatePassword,
} from './accountActionFunctions'

const { dispatch, getState } = appStore
const { persistentStorage } = shopifyDataSource
const kPassword = 'Passw0rd1'
const eve = { email: 'eve@shop.test', password: kPassword, firstName: 'Eve' }
/**
 * Status 500 is an answer, unlike a lost one: the service is heard to fail. Only the given number
 * of requests is affected.
 */
const failNext = (service: string, operation: string, times = 1) =>
  sandbox.fault({ service, operation, status: 500, times })

beforeEach(async () => {
  // Signing out with skipServer forgets the tokens without asking the service, so it works
  // whatever state the last test left behind.
  await logout(dispatch, true)
  await sandbox.reset()
})

describe('what the service did counts, although its answer got lost:', () => {
  test('a new account', async () => {
    loseNextAnswer('customerCreate')
    // The account exists although registering seemed to fail. A sign-in with the same address and
    // password finds it, and the action goes on from there.
    expect(await createAccount(dispatch, eve)).toMatchObject({ email: eve.email })
  })

  test('a new password, with which the customer stays signed in', async () => {
    await login(dispatch, 'ana@shop.test', kPassword)
    loseNextAnswer('customerUpdate')
    // The check signs in with the new password. That it works proves the change, and it also gives
    // the customer a valid session.
    expect(await updatePassword(dispatch, kPassword, 'Passw0rd2')).toBe(true)
    expect(await shopifyDataSource.fetchAccount()).toMatchObject({ firstName: 'Ana' })
  })

  test('a new password that could not be looked for before the next try', async () => {
    await login(dispatch, 'ana@shop.test', kPassword)
    // The answer is lost and the sign-in that would settle the doubt fails too, so the first try
    // cannot tell what happened.
    loseNextAnswer('customerUpdate', () => failNext('commerce', 'customerAccessTokenCreate'))
    // updatePassword reports its error and gives undefined instead of throwing.
    expect(await updatePassword(dispatch, kPassword, 'Passw0rd2')).toBeUndefined()
    // The old password is no longer right by now. The second try succeeds because the doubt of the
    // first is cleared up by a sign-in with the new one.
    expect(await updatePassword(dispatch, kPassword, 'Passw0rd2')).toBe(true)
  })

  test('a new name', async () => {
    await login(dispatch, 'ana@shop.test', kPassword)
    // Here the check reads the account again and compares both names with the input.
    loseNextAnswer('customerUpdate')
    await editAccount(dispatch, { firstName: 'Anna', lastName: '' })
    expect(selectAccount(getState())).toMatchObject({ firstName: 'Anna' })
  })

  test('the end of an account', async () => {
    const { customerId } = await login(dispatch, 'ana@shop.test', kPassword)
    loseNextAnswer('DELETE')
    // The session is no longer accepted after the lost answer, which deleteAccount takes as proof,
    // having seen it work just before.
    expect(await deleteAccount(dispatch, customerId)).toBe(true)
    expect(selectCustomerId(getState())).toBeUndefined()
  })
})

test('an account that was made by an attempt without an answer is as the form says by then', async () => {
  // Both the answer and the sign-in that looks for the account fail, so the attempt is left in
  // doubt.
  loseNextAnswer('customerCreate', () => failNext('commerce', 'customerAccessTokenCreate'))
  await expect(createAccount(dispatch, { ...eve, acceptsMarketing: true })).rejects.toThrow()
  // The form now differs from the last entry that was sent, so the account that is found gets
  // updated to it.
  await createAccount(dispatch, { ...eve, firstName: 'Eva', acceptsMarketing: false })
  expect(await shopifyDataSource.fetchAccount()).toMatchObject({ firstName: 'Eva', acceptsMarketing: false })
  // The second attempt looked for the account before sending, so it was not created twice.
  expect(await sandbox.requests('commerce', 'customerCreate')).toHaveLength(1)
})

test('an account that was there before a failed attempt to join stays as it is', async () => {
  await sandbox.data({ customers: [{ id: 7002, acceptsMarketing: false }] })
  const ana = { firstName: 'Annie', email: 'ana@shop.test', password: kPassword, acceptsMarketing: true }
  // The attempt gets no answer, which leaves it open whether an account was made.
  await sandbox.fault({ service: 'commerce', drop: true })
  await expect(createAccount(dispatch, ana)).rejects.toThrow()
  await sandbox.endFaults()
  await createAccount(dispatch, ana)
  // The second form equals the first, so nothing counts as changed and no update is sent. The name
  // and the consent of the older account survive, although the form says otherwise.
  expect(await shopifyDataSource.fetchAccount()).toMatchObject({ firstName: 'Ana', acceptsMarketing: false })
})

test('an account whose first sign-in fails is told apart from one that was not made', async () => {
  await failNext('commerce', 'customerAccessTokenCreate')
  // Registering was answered, so only the sign-in is at fault, and the caller can send the shopper
  // to the sign-in form.
  await expect(createAccount(dispatch, eve)).rejects.toThrow(NotSignedInError)
  // The address is kept for that form to begin with.
  expect(await persistentStorage.getEmail()).toBe(eve.email)
  // No doubt is left from the first attempt, so this one is a plain refusal by the service, as the
  // address is taken.
  await expect(createAccount(dispatch, eve)).rejects.toMatchObject({ name: 'ShopifyAPIError' })
})

test.each([
  {
    what: 'a sign-in',
    fault: { service: 'commerce', operation: 'customer', status: 500 },
    begin: () => login(dispatch, 'ben@shop.test', kPassword),
  },
  {
    what: 'the end of an account',
    fault: { service: 'partner', operation: 'DELETE /partner/users/:userId' },
    async begin() {
      const { customerId } = await login(dispatch, 'ben@shop.test', kPassword)
      return deleteAccount(dispatch, customerId)
    },
  },
])('whoever signs in while $what is on its way stays', async ({ fault, begin }) => {
  // One held request is enough: the second customer's own requests have to pass.
  await sandbox.fault({ ...fault, hold: true, times: 1 })
  // allSettled takes up a rejection as well, so the first action may fail without ending the test.
  const outcome = Promise.allSettled([begin()])
  const { service, operation } = fault
  // The first action must have reached the service before the second sign-in starts, or the two
  // would not overlap.
  await waitFor(async () => expect(await sandbox.requests(service, operation)).toHaveLength(1))
  await login(dispatch, 'maya@shop.test', kPassword)
  await sandbox.endFaults()
  await outcome
  // The store, the stored address and the session at the service must all name the later customer;
  // one of them alone could be right by chance.
  expect(selectAccount(getState())?.firstName).toBe('Maya')
  expect(await persistentStorage.getEmail()).toBe('maya@shop.test')
  expect(await shopifyDataSource.fetchAccount()).toMatchObject({ firstName: 'Maya' })
})

// With one failure before it, the second call must not take the ended session as proof that the
// failed deletion went through after all. deleteAccount makes a new writer for each call, so no
// doubt is carried over.
test.each([0, 1])(
  'an account is not deleted because its session has ended, after %i failures',
  async (failures) => {
    const { customerId } = await login(dispatch, 'ana@shop.test', kPassword)
    if (failures) {
      await failNext('partner', 'DELETE /partner/users/:userId', failures)
      await expect(deleteAccount(dispatch, customerId)).rejects.toThrow('500')
    }
    const customerAccessToken = (await shopifyDataSource.getCustomerToken())!
    // The session is ended at the service only. The device still holds the token, so deleteAccount
    // gets past its first check and has to ask the service.
    await shopifyDataSource.sdk.customerAccessTokenDelete({ customerAccessToken })
    expect(await deleteAccount(dispatch, customerId)).toBe(false)
    expect(await persistentStorage.getEmail()).toBe('ana@shop.test')
  },
)

test('with the account goes what the device remembers of its shopper; a sign-out leaves it', async () => {
  const { customerId } = await login(dispatch, 'ana@shop.test', kPassword)
  await setSearchHistory([{ title: 'coats' }])
  await addRecentlyViewed(dispatch, { id: 'gid://shopify/Product/101', title: 'Silk Dress', images: [] })
  // Covers four places: the stored address, the search history, and the recently viewed products
  // on the device and in the store.
  const remembered = async () => [
    await persistentStorage.getEmail(),
    (await getSearchHistory()).length,
    await getStorageItem(ContainerKeys.RecentlyViewed).then(Boolean),
    selectRecentlyViewed(getState()).value?.length,
  ]
  await logout(dispatch)
  expect(await remembered()).toEqual(['ana@shop.test', 1, true, 1])
  await login(dispatch, 'ana@shop.test', kPassword)
  // The id from the first sign-in still fits, as the same customer has returned.
  await deleteAccount(dispatch, customerId)
  expect(await remembered()).toEqual([undefined, 0, false, 0])
})

test('the services around the shop hold a sign-in up for a few seconds only, and follow later', async () => {
  // Without a number of times, the hold lasts until the faults are ended.
  await sandbox.fault({ service: 'partner', hold: true })
  await sandbox.fault({ service: 'recommendations', hold: true })
  await login(dispatch, 'ana@shop.test', kPassword)
  expect(selectCustomerId(getState())).toBeDefined()
  // The sign-in is complete although the profile is still missing.
  expect(selectLoyaltyProfile(getState())).toBeUndefined()
  await sandbox.endFaults()
  // The profile must arrive without another sign-in, once the services answer again.
  const isThere = () => expect(selectLoyaltyProfile(getState())?.availablePoints).toBe(500)
  await waitFor(isThere, { timeout: 10_000 })
})

test('what is late for one customer does not reach the next', async () => {
  const operation = 'POST /partner/users/:userId/loyalty/mobile-login'
  // Only the first customer's loyalty sign-in is held; the second one's passes.
  await sandbox.fault({ service: 'partner', operation, hold: true, times: 1 })
  await login(dispatch, 'ana@shop.test', kPassword)
  await logout(dispatch)
  await login(dispatch, 'ben@shop.test', kPassword)
  // The second profile has to be in the store before the late answer is let go, or there would be
  // nothing to overwrite.
  await waitFor(() => expect(selectLoyaltyProfile(getState())?.availablePoints).toBe(1250))
  await sandbox.endFaults()
  await waitFor(async () =>
    expect(await sandbox.lastRequest('partner', operation)).toMatchObject({ status: 204 }),
  )
  await shopifyDataSource.fetchAccount() // a step in which the answer is taken up
  const ofAna = await sandbox.requests('partner', 'GET /partner/users/:userId/loyalty')
  // The late answer must not even start a request for the first customer's points.
  expect(ofAna.filter(({ path }) => path.includes('7002'))).toEqual([])
  expect(selectLoyaltyProfile(getState())?.availablePoints).toBe(1250)
})

import { holdNextAnswer } from '@test/lostAnswers'
import { sandbox } from '@test/sandbox'
import { waitFor } from '@testing-library/react-native'
import Airship from '@ua/react-native-airship'
import { NativeModules } from 'react-native'
import branchSdk from 'react-native-branch'
import OneTrust from 'react-native-onetrust-cmp'
import { nostoDataSource } from '@/services/nosto'
import { shopifyDataSource } from '@/services/shopify'
import { login, logout as logoutHere } from '@/store/account/accountActionFunctions'
import { selectAccountName } from '@/store/selectors'
import { loadUserData } from '@/store/session/loadUserData'
import { appStore } from '@/store/store'
import { renewReadings } from '@/utils/results'
import { launch } from './launch'

const sms = { identify: jest.fn(), clearUser: jest.fn() }
const { identify, reset } = jest.mocked(Airship.contact)
const { setIdentity, logout } = jest.mocked(branchSdk)

/** As the consent service tells of a new answer. */
function answer(agrees: boolean) {
  const [, tell] = jest.mocked(OneTrust.listenForConsentChanges).mock.lastCall!
  tell('C0004', Number(agrees))
}

const mocks = () => [identify, reset, setIdentity, logout, sms.identify, sms.clearUser]
const forgetCalls = () => mocks().forEach((call) => void call.mockClear())
const isIntroduced = () =>
  waitFor(() => expect(sms.identify).toHaveBeenCalledWith({ email: 'ana@shop.test', shopifyId: '7002' }))

/** A start at which Ana is still signed in. */
async function openApp() {
  await shopifyDataSource.login('ana@shop.test', 'Passw0rd1')
  await launch(Promise.resolve())
}

beforeEach(async () => {
  NativeModules.AttentiveReactNativeSdk = sms
  jest.mocked(OneTrust.getConsentStatusForCategory).mockResolvedValue(1)
  await logoutHere(appStore.dispatch, true)
  await sandbox.reset()
  forgetCalls()
})

test('a withdrawal holds while nobody can say whose account it is, and the customer is introduced again', async () => {
  await nostoDataSource.setStoredSession('7002', 'BY_REF') // from the start before
  await sandbox.fault({ service: 'commerce', operation: 'customer', status: 500 })
  await openApp()
  expect(reset).not.toHaveBeenCalled()
  expect(await nostoDataSource.fetchSession()).toEqual({ id: '7002', type: 'BY_REF' })

  answer(false)
  await waitFor(() => expect(sms.clearUser).toHaveBeenCalled())
  expect([reset, logout].map((call) => call.mock.calls.length)).toEqual([1, 1])
  expect(Airship.analytics.associateIdentifier).toHaveBeenLastCalledWith('AA_visitorID')
  await waitFor(async () => expect(await nostoDataSource.fetchSession()).toMatchObject({ type: 'BY_CID' }))

  await sandbox.endFaults()
  await loadUserData(appStore.dispatch, false)
  expect([identify, setIdentity, sms.identify].flatMap((call) => call.mock.calls)).toEqual([])

  answer(true)
  await isIntroduced()
  expect([identify, setIdentity].map((call) => call.mock.calls)).toEqual([[['7002']], [['7002']]])
  await waitFor(async () =>
    expect(await nostoDataSource.fetchSession()).toEqual({ id: '7002', type: 'BY_REF' }),
  )
})

test('a customer whose token got lost is nobody to the services any more, nor to whoever signs in next', async () => {
  await nostoDataSource.setStoredSession('7002', 'BY_REF')
  await launch(Promise.resolve())
  expect(await nostoDataSource.fetchSession()).toMatchObject({ type: 'BY_CID' })
  await waitFor(() => expect(sms.clearUser).toHaveBeenCalled())
  forgetCalls()
  await launch(Promise.resolve())
  expect(reset).not.toHaveBeenCalled()
})

test('a consent that cannot be read is no withdrawal, and is asked for again', async () => {
  jest.mocked(OneTrust.startSDK).mockRejectedValueOnce(new Error('offline'))
  await openApp()
  expect(mocks().flatMap((call) => call.mock.calls as unknown[])).toEqual([])
  await renewReadings()
  await isIntroduced()
  expect(reset).not.toHaveBeenCalled()
})

test('a customer who withdraws while a service is slow is not named by it again', async () => {
  await openApp()
  answer(false)
  await waitFor(() => expect(sms.clearUser).toHaveBeenCalled())
  forgetCalls()
  const slow = Promise.withResolvers<void>()
  identify.mockReturnValueOnce(slow.promise)
  reset.mockReturnValueOnce(slow.promise)
  answer(true)
  await waitFor(() => expect(identify).toHaveBeenCalled())
  answer(false)
  await waitFor(() => expect(sms.clearUser).toHaveBeenCalled())
  slow.resolve()
  await loadUserData(appStore.dispatch, false)
  expect([setIdentity, sms.identify].flatMap((call) => call.mock.calls)).toEqual([])
})

test('who signs in over another customer is introduced only when that one is forgotten', async () => {
  await openApp()
  await isIntroduced()
  forgetCalls()
  await login(appStore.dispatch, 'ben@shop.test', 'Passw0rd1')
  await waitFor(() =>
    expect(sms.identify.mock.calls).toEqual([[{ email: 'ben@shop.test', shopifyId: '7003' }]]),
  )
  const [introduced] = sms.identify.mock.invocationCallOrder
  for (const call of [logout, sms.clearUser]) {
    expect(call.mock.invocationCallOrder).toEqual([expect.any(Number)])
    expect(call.mock.invocationCallOrder[0]).toBeLessThan(introduced!)
  }
})

test('who signs in while the start still asks for another customer gets nothing of theirs', async () => {
  const release = holdNextAnswer('query customer(')
  const starting = openApp()
  await waitFor(async () => expect(await sandbox.requests('commerce', 'customer')).toHaveLength(1))
  await login(appStore.dispatch, 'maya@shop.test', 'Passw0rd1')
  await sandbox.forgetRequests()
  release()
  await starting
  expect(selectAccountName(appStore.getState())).toBe('Maya')
  expect((await sandbox.requests('favorites')).filter(({ body }) => body.customerId === '7002')).toEqual([])
})

import { sandbox } from '@test/sandbox'
import { waitFor } from '@testing-library/react-native'
import Airship from '@ua/react-native-airship'
import { NativeModules } from 'react-native'
import branchSdk from 'react-native-branch'
import OneTrust from 'react-native-onetrust-cmp'
import { nostoDataSource } from '@/services/nosto'
import { shopifyDataSource } from '@/services/shopify'
import { login } from '@/store/account/accountActionFunctions'
import { loadUserData } from '@/store/session/loadUserData'
import { appStore } from '@/store/store'
import { launch } from './launch'

const sms = { identify: jest.fn(), clearUser: jest.fn() }
const { identify, reset } = jest.mocked(Airship.contact)
const { setIdentity, logout } = jest.mocked(branchSdk)

/** As the consent service tells of a new answer. */
function answer(agrees: boolean) {
  const [, tell] = jest.mocked(OneTrust.listenForConsentChanges).mock.lastCall!
  tell('C0004', Number(agrees))
}

test('a withdrawal holds while nobody can say whose account it is, and the customer is introduced again', async () => {
  NativeModules.AttentiveReactNativeSdk = sms
  jest.mocked(OneTrust.getConsentStatusForCategory).mockResolvedValue(1)
  await shopifyDataSource.login('ana@shop.test', 'Passw0rd1')
  await nostoDataSource.setStoredSession('7002', 'BY_REF') // from the start before
  await sandbox.fault({ service: 'commerce', operation: 'customer', status: 500 })
  await launch(Promise.resolve())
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
  await waitFor(() =>
    expect(sms.identify).toHaveBeenCalledWith({ email: 'ana@shop.test', shopifyId: '7002' }),
  )
  expect([identify, setIdentity].map((call) => call.mock.calls)).toEqual([[['7002']], [['7002']]])
  await waitFor(async () =>
    expect(await nostoDataSource.fetchSession()).toEqual({ id: '7002', type: 'BY_REF' }),
  )
})

test('a customer who withdraws while a service is slow is not named by it again', async () => {
  let end = () => {}
  for (const call of [identify, setIdentity, sms.identify, sms.clearUser]) call.mockClear()
  const slow = new Promise<void>((resolve) => {
    end = resolve
  })
  identify.mockReturnValueOnce(slow)
  reset.mockReturnValueOnce(slow)
  answer(true)
  await waitFor(() => expect(identify).toHaveBeenCalled())
  answer(false)
  await waitFor(() => expect(sms.clearUser).toHaveBeenCalled())
  end()
  await loadUserData(appStore.dispatch, false)
  expect([setIdentity, sms.identify].flatMap((call) => call.mock.calls)).toEqual([])
})

test('who signs in over another customer is introduced only when that one is forgotten', async () => {
  answer(true)
  await waitFor(() => expect(sms.identify).toHaveBeenCalled())
  for (const call of [logout, sms.identify, sms.clearUser]) call.mockClear()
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

import { holdNextAnswer, loseNextAnswer } from '@test/lostAnswers'
import { sandbox } from '@test/sandbox'
import { waitFor } from '@testing-library/react-native'
import { PushChannel } from '@/types'
import { login, logout } from '../account/accountActionFunctions'
import { selectCustomerId } from '../selectors'
import { appStore } from '../store'
import { fetchLoyaltyPreferences, updateLoyaltyPreferences } from './emailPreferences'
import {
  createPushSubscription,
  createSmsSubscription,
  deletePushSubscription,
  fetchLoyaltyProfile,
  followOnInstagram,
  updateLoyaltyBirthday,
  updateLoyaltyProfile,
} from './loyaltyActionFunctions'
import { selectEmailPreferences, selectLoyaltyProfile, selectPushPreferences } from './selectors'

const { dispatch, getState } = appStore
const kBirthday = '1990-04-05T00:00:00.000Z'
const profile = () => selectLoyaltyProfile(getState())

async function signIn() {
  await login(dispatch, 'ana@shop.test', 'Passw0rd1')
  const customerId = selectCustomerId(getState())!
  await fetchLoyaltyProfile(dispatch, customerId)
  await sandbox.forgetRequests()
  return customerId
}

beforeEach(async () => {
  await logout(dispatch, true)
  await sandbox.reset()
})

test('a customer whom the program has missed is enrolled, once', async () => {
  await sandbox.data({ customers: [{ id: 7002, member: false }] })
  await login(dispatch, 'ana@shop.test', 'Passw0rd1')
  await fetchLoyaltyProfile(dispatch, selectCustomerId(getState())!)
  expect(profile()).toMatchObject({ availablePoints: 500, hasOptedOut: false })
  expect(await sandbox.requests('partner', 'POST /partner/loyalty/user')).toMatchObject([
    { body: { userId: '7002', email: 'ana@shop.test', hasOptedOut: false } },
  ])
})

test('an older answer does not undo that a member has left the program', async () => {
  const customerId = await signIn()
  const release = holdNextAnswer('/users/7002/loyalty')
  const older = fetchLoyaltyProfile(dispatch, customerId)
  await waitFor(async () => expect(await sandbox.lastRequest('partner')).toMatchObject({ status: 200 }))
  await updateLoyaltyProfile(dispatch, customerId, { hasOptedOut: true })
  release()
  expect(await older).toMatchObject({ hasOptedOut: true })
  expect(profile()).toMatchObject({ hasOptedOut: true })
})

test('a look at the profile waits until the member has left the program', async () => {
  const customerId = await signIn()
  await sandbox.fault({ service: 'partner', operation: 'PATCH /partner/users/:userId/loyalty', hold: true })
  const leaving = updateLoyaltyProfile(dispatch, customerId, { hasOptedOut: true })
  const look = fetchLoyaltyProfile(dispatch, customerId)
  await waitFor(async () => expect(await sandbox.requests('partner')).toHaveLength(1))
  await sandbox.endFaults()
  await Promise.all([leaving, look])
  expect(profile()).toMatchObject({ hasOptedOut: true })
})

test('what earned points, or ended the membership, has happened although its answer got lost', async () => {
  const customerId = await signIn()
  loseNextAnswer('birthday')
  await updateLoyaltyBirthday(dispatch, customerId, kBirthday)
  expect(profile()).toMatchObject({ availablePoints: 600 })
  loseNextAnswer('PATCH')
  await updateLoyaltyProfile(dispatch, customerId, { hasOptedOut: true })
  expect(profile()).toMatchObject({ hasOptedOut: true })

  await sandbox.fault({ service: 'partner', operation: 'PATCH /partner/users/:userId/loyalty', drop: true })
  await expect(updateLoyaltyProfile(dispatch, customerId, { hasOptedOut: false })).rejects.toThrow()
  expect(profile()).toMatchObject({ hasOptedOut: true })
})

test('a number that was corrected after a lost answer is sent, the same one only once', async () => {
  const customerId = await signIn()
  const operation = 'POST /partner/users/:userId/loyalty/sms'
  const subscribe = (number: string) => createSmsSubscription(dispatch, customerId, number, '1')
  const loseAnswer = async () => {
    await sandbox.fault({
      service: 'partner',
      operation: 'GET /partner/users/:userId/loyalty',
      status: 500,
      times: 1,
    })
    loseNextAnswer('/sms')
  }
  await loseAnswer()
  await expect(subscribe('2145550101')).rejects.toThrow()
  await subscribe('2145550101')
  expect(await sandbox.requests('partner', operation)).toHaveLength(1)

  await logout(dispatch, true)
  await sandbox.reset()
  await signIn()
  await loseAnswer()
  await expect(subscribe('2145550101')).rejects.toThrow()
  await subscribe('2145550102')
  expect(await sandbox.lastRequest('partner', operation)).toMatchObject({
    body: { phoneNumber: '2145550102' },
  })
})

test('the first push channel earns its points at once', async () => {
  const customerId = await signIn()
  await createPushSubscription(dispatch, PushChannel.DEALS, customerId)
  await waitFor(() => expect(profile()).toMatchObject({ availablePoints: 550 }))
})

test('push channels and e-mails are as they were switched, although the answer got lost', async () => {
  const customerId = await signIn()
  loseNextAnswer('POST')
  await createPushSubscription(dispatch, PushChannel.ORDERS, customerId)
  expect(selectPushPreferences(getState()).value).toMatchObject({ orders: { active: true } })
  loseNextAnswer('DELETE')
  await deletePushSubscription(dispatch, PushChannel.ORDERS, customerId)
  expect(selectPushPreferences(getState())).toEqual({ loading: false, value: {} })

  await fetchLoyaltyPreferences(dispatch, 'ana@shop.test')
  loseNextAnswer('POST')
  await updateLoyaltyPreferences(dispatch, { surveys: true })
  expect(selectEmailPreferences(getState()).value).toMatchObject({ surveys: true, dailyFinds: false })
})

test('what a former customer did neither fills nor stops the profile of the next', async () => {
  const ana = await signIn()
  const operation = 'PUT /partner/users/:userId/loyalty/birthday'
  await sandbox.fault({ service: 'partner', operation, hold: true })
  const late = updateLoyaltyBirthday(dispatch, ana, kBirthday)
  await waitFor(async () => expect(await sandbox.requests('partner', operation)).toHaveLength(1))

  const { customerId: ben } = await login(dispatch, 'ben@shop.test', 'Passw0rd1')
  const release = holdNextAnswer('/users/7003/loyalty')
  const reading = fetchLoyaltyProfile(dispatch, ben)
  await sandbox.endFaults()
  await late
  release()
  await reading
  expect(getState().loyalty.profile).toMatchObject({ loading: false, value: { availablePoints: 1250 } })
})

test('a refused entry keeps back no other one', async () => {
  const customerId = await signIn()
  await expect(followOnInstagram(dispatch, customerId, '@nobody')).rejects.toThrow('404')
  await sandbox.fault({ service: 'partner', operation: 'GET /partner/users/:userId/loyalty', status: 500 })
  await updateLoyaltyBirthday(dispatch, customerId, kBirthday)
  await followOnInstagram(dispatch, customerId, '@ana')
  expect(await sandbox.requests('partner', 'POST /partner/loyalty/social-follow')).toHaveLength(2)
})

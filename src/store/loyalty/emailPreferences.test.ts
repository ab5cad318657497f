import { sandbox } from '@test/sandbox'
import { waitFor } from '@testing-library/react-native'
import { LoyaltyPreferencesSource } from '@/types'
import { login, logout } from '../account/accountActionFunctions'
import { appStore } from '../store'
import {
  fetchLoyaltyPreferences,
  registerGuestEmailSubscription,
  updateLoyaltyPreferences,
} from './emailPreferences'
import { selectEmailPreferences } from './selectors'

const { dispatch, getState } = appStore
const kWrite = 'POST /partner/customers/communication-preferences'
const held = () => selectEmailPreferences(getState()).value
const signIn = (name: string) => login(dispatch, `${name}@shop.test`, 'Passw0rd1')

beforeEach(async () => {
  await logout(dispatch, true)
  await sandbox.reset()
})

test('neither a second change nor a read undoes a change that is on its way', async () => {
  await signIn('ana')
  await sandbox.fault({ service: 'partner', operation: kWrite, delay: 200 })
  await Promise.all([
    updateLoyaltyPreferences(dispatch, { dailyFinds: true }),
    fetchLoyaltyPreferences(dispatch, 'ana@shop.test'),
    updateLoyaltyPreferences(dispatch, { liveStreams: true }),
  ])
  const expected = { campaigns: false, dailyFinds: true, surveys: false, liveStreams: true }
  expect(held()).toMatchObject(expected)
  expect(await fetchLoyaltyPreferences(dispatch, 'ana@shop.test')).toMatchObject(expected)
})

test('a change that still waits is not made for the next customer', async () => {
  await signIn('ana')
  await sandbox.fault({ service: 'partner', operation: kWrite, hold: true })
  const changes = [{ dailyFinds: true }, { surveys: true }].map((change) =>
    updateLoyaltyPreferences(dispatch, change),
  )
  const signingIn = signIn('ben')
  await waitFor(() => expect(getState().account.data.value?.email).toBe('ben@shop.test'))
  await sandbox.endFaults()
  await signingIn
  expect((await Promise.allSettled(changes)).map(({ status }) => status)).toEqual(['fulfilled', 'rejected'])
  expect(held()).toMatchObject({ profile: { email: 'ben@shop.test' }, dailyFinds: false, surveys: false })
  const writes = await sandbox.requests('partner', kWrite)
  expect(writes.map(({ body }) => body.profile.email)).not.toContain('ben@shop.test')
})

test("a guest's deal alerts do not pass for those of a member who has no marketing profile", async () => {
  await registerGuestEmailSubscription(dispatch, 'guest@shop.test', LoyaltyPreferencesSource.DEALS)
  expect(held()).toMatchObject({ campaigns: true })
  await signIn('oona')
  expect(held()).toBeUndefined()
})

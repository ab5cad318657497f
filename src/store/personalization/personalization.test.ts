import { loseNextAnswer } from '@test/lostAnswers'
import { sandbox } from '@test/sandbox'
import { waitFor } from '@testing-library/react-native'
import { shopifyDataSource } from '@/services/shopify'
import { ContainerKeys, deleteStorageItem, getStorageItem } from '@/utils/containers'
import { createGid } from '@/utils/ids'
import { renewReadings } from '@/utils/results'
import { login, logout } from '../account/accountActionFunctions'
import { selectLoyaltyProfile } from '../loyalty/selectors'
import { selectCustomerId, selectIsCustomerUnknown, selectStylePreferences } from '../selectors'
import { loadUserData } from '../session/loadUserData'
import { appStore } from '../store'
import {
  createStylePreferences,
  fetchStylePreferences,
  resetStylePreferences,
  updateStylePreferences,
} from './personalizationActionFunctions'

const { dispatch, getState } = appStore
const kPost = 'POST /personalization/v1/users/:userId/style-preferences'
const [kAna, kBen, kCleo] = [7002, 7003, 7005]

const answers = (optionId: string) => [{ promptId: 'gender', values: [{ optionId, selected: true }] }]
const shown = () => selectStylePreferences(getState())
const signIn = (name: string) => login(dispatch, `${name}@shop.test`, 'Passw0rd1')

/** Whose account was sent which answer, once the preferences of the present customer are there. */
async function findSent() {
  await waitFor(() => expect(shown()).toMatchObject({ loading: false, value: expect.anything() }))
  const requests = await sandbox.requests('partner', kPost)
  return requests.map(({ path, body }) => [Number(path.match(/\d{4}/)?.[0]), body[0].values[0].optionId])
}

beforeEach(async () => {
  await logout(dispatch, true)
  await deleteStorageItem(ContainerKeys.UnsentQuizResults)
  await sandbox.reset()
})

test('the answers of a guest earn points for the first who signs in after them', async () => {
  await createStylePreferences(dispatch, answers('menswear'))
  await signIn('ana')
  expect(await findSent()).toEqual([[kAna, 'menswear']])
  await waitFor(() => expect(selectLoyaltyProfile(getState())?.availablePoints).toBe(600))
})

test('a customer who has taken the quiz keeps their own, and nobody else gets those of the guest', async () => {
  await createStylePreferences(dispatch, answers('menswear'))
  await signIn('cleo')
  expect(await findSent()).toEqual([])
  expect(shown().value?.path).toBe('womenswear')
  await logout(dispatch)
  expect(shown().value?.hasPreferences).toBe(false)
  await signIn('ana')
  expect(await findSent()).toEqual([])
})

test.each([
  { down: 'all of the service', fault: {} },
  { down: 'the profile', fault: { operation: 'GET /partner/users/:userId/loyalty' } },
  { down: 'the hand-over', fault: { operation: kPost } },
])('without $down at the sign-in, the answers wait for the same account', async ({ fault }) => {
  await createStylePreferences(dispatch, answers('menswear'))
  await sandbox.fault({ service: 'partner', status: 500, ...fault })
  await signIn('ana')
  await waitFor(() => expect(shown().error).toBeDefined())
  expect(shown().value).toBeUndefined()
  await logout(dispatch)
  await createStylePreferences(dispatch, answers('womenswear'))
  await sandbox.endFaults()
  await sandbox.forgetRequests()

  await signIn('ben')
  expect(await findSent()).toEqual([[kBen, 'womenswear']])
  await signIn('ana')
  await waitFor(() => expect(shown().value?.path).toBe('menswear'))
  expect(await findSent()).toEqual([
    [kBen, 'womenswear'],
    [kAna, 'menswear'],
  ])
})

test('what could not be read or handed over is tried again by itself', async () => {
  await createStylePreferences(dispatch, answers('menswear'))
  await sandbox.fault({ service: 'partner', operation: kPost, status: 500 })
  await signIn('ana')
  await waitFor(() => expect(shown().error).toBeDefined())
  await sandbox.endFaults()
  await renewReadings()
  expect(shown().value?.path).toBe('menswear')
})

test('answers that the service refuses keep nobody from their preferences', async () => {
  await createStylePreferences(dispatch, answers('menswear'))
  await sandbox.data({ customers: [{ id: kAna, style: answers('womenswear') }] })
  await sandbox.fault({ service: 'partner', operation: kPost, status: 400 })
  await signIn('ana')
  await waitFor(() => expect(shown().value?.path).toBe('womenswear'))
})

describe('a member whose account cannot be read', () => {
  const takeQuizUnread = async () => {
    await signIn('cleo')
    await findSent()
    const session = await shopifyDataSource.persistentStorage.getToken()
    await logout(dispatch, true)
    // As a start of the app finds it
    await shopifyDataSource.persistentStorage.setToken(session!)
    await sandbox.fault({ service: 'commerce', operation: 'customer', status: 500 })
    await expect(loadUserData(dispatch, false)).rejects.toThrow()
    expect(selectIsCustomerUnknown(getState())).toBe(true)
    await createStylePreferences(dispatch, answers('menswear'))
    expect(shown().value?.path).toBe('menswear')
    await sandbox.endFaults()
    return session!.token
  }

  test('takes the quiz again, and the answers replace the old ones when the session is found', async () => {
    await takeQuizUnread()
    await loadUserData(dispatch, false)
    expect(await findSent()).toEqual([[kCleo, 'menswear']])
    expect(await getStorageItem(ContainerKeys.MemberQuizResult)).toBeUndefined()
  })

  test('gets them at the next sign-in when the session has ended, and nobody else does', async () => {
    const customerAccessToken = await takeQuizUnread()
    await shopifyDataSource.sdk.customerAccessTokenDelete({ customerAccessToken })
    await loadUserData(dispatch, false)
    await signIn('ana')
    expect(await findSent()).toEqual([])
    await signIn('cleo')
    await waitFor(() => expect(shown().value?.path).toBe('menswear'))
    expect(await findSent()).toEqual([[kCleo, 'menswear']])
  })
})

const cleo = createGid('Customer', kCleo)
test.each([
  ['a quiz', () => createStylePreferences(dispatch, answers('menswear'), cleo), 'menswear'],
  ['an edited step', () => updateStylePreferences(dispatch, answers('menswear'), cleo), 'menswear'],
  ['a reset', () => resetStylePreferences(dispatch, cleo), undefined],
])('%s holds although the answer of the service got lost', async (_, save, path) => {
  await signIn('cleo')
  await findSent()
  loseNextAnswer('style-preferences')
  await save()
  expect(shown().value?.path).toBe(path)
})

test('two readings at once hand over once', async () => {
  await createStylePreferences(dispatch, answers('menswear'))
  const signingIn = signIn('ana')
  const ana = createGid('Customer', kAna)
  await waitFor(() => expect(selectCustomerId(getState())).toBe(ana))
  await Promise.all([signingIn, fetchStylePreferences(dispatch, ana)])
  expect(await findSent()).toEqual([[kAna, 'menswear']])
})

test('answers given while those of the guest are handed over are the last word', async () => {
  await createStylePreferences(dispatch, answers('menswear'))
  await sandbox.fault({ service: 'partner', operation: kPost, hold: true, times: 1 })
  const signingIn = signIn('ana')
  await waitFor(async () => expect(await sandbox.requests('partner', kPost)).toHaveLength(1))
  const newer = createStylePreferences(dispatch, answers('womenswear'), createGid('Customer', kAna))
  await sandbox.endFaults()
  await Promise.all([signingIn, newer])
  expect(await findSent()).toEqual([
    [kAna, 'menswear'],
    [kAna, 'womenswear'],
  ])
  expect(shown().value?.path).toBe('womenswear')
})

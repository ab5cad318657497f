import { holdNextAnswer } from '@test/lostAnswers'
import { sandbox } from '@test/sandbox'
import { waitFor } from '@testing-library/react-native'
import { partnerDataSource } from '@/services/partner'
import { shopifyDataSource } from '@/services/shopify'
import { ErrorType } from '@/types'
import { createGid } from '@/utils/ids'
import { endPresence } from '@/utils/presence'
import { influencerDataSource, obtainAccessToken } from '.'

const iris = { customerId: createGid('Customer', 7007), email: 'iris@shop.test' }
const theo = createGid('Customer', 7008)
const store = (customerId: string, timeLeft: number, token = 'stored') =>
  partnerDataSource.setShopifyJwt({ token, customerId, expiresAt: new Date(Date.now() + timeLeft) })

beforeEach(async () => {
  await sandbox.reset()
  await shopifyDataSource.forgetTokens()
  await shopifyDataSource.login(iris.email, 'Passw0rd1')
})

test.each([
  { which: 'her own', owner: iris.customerId, timeLeft: 1e6, requests: 0 },
  { which: 'an expired', owner: iris.customerId, timeLeft: -1000, requests: 1 },
  { which: 'another customer’s', owner: theo, timeLeft: 1e6, requests: 1 },
])('with $which token stored, $requests are asked for', async ({ owner, timeLeft, requests }) => {
  await store(owner, timeLeft)
  const token = await obtainAccessToken(iris)
  expect(token === 'stored').toBe(requests === 0)
  expect(await sandbox.requests('partner')).toHaveLength(requests)
  expect(await partnerDataSource.getShopifyJwt()).toMatchObject({ token, customerId: iris.customerId })
})

test('a token that arrives after the sign-out is neither used nor stored', async () => {
  const release = holdNextAnswer('/jwt/')
  const change = influencerDataSource.updateInfluencerTerms(iris)
  await waitFor(async () => expect(await sandbox.requests('partner')).toHaveLength(1))
  await shopifyDataSource.forgetTokens()
  release()
  await expect(change).rejects.toMatchObject({ type: ErrorType.IGNORED })
  expect(await sandbox.requests('ambassador')).toEqual([])
  expect(await partnerDataSource.getShopifyJwt()).toBeUndefined()
})

test('a refused token is not replaced by one of the next customer', async () => {
  await store(iris.customerId, 1e6)
  await sandbox.fault({ service: 'ambassador', hold: true, status: 401, times: 1 })
  const change = influencerDataSource.updateInfluencerTerms(iris)
  await waitFor(async () => expect(await sandbox.requests('ambassador')).toHaveLength(1))
  await shopifyDataSource.login('theo@shop.test', 'Passw0rd1')
  endPresence()
  await sandbox.endFaults()
  await expect(change).rejects.toThrow()
  expect(await sandbox.requests('partner')).toEqual([])
  expect(await sandbox.requests('ambassador')).toHaveLength(1)
})

test('a token that the service no longer takes is renewed once', async () => {
  await store(iris.customerId, 1e6)
  expect(await influencerDataSource.fetchBalances(iris)).toBeDefined()
  const statuses = async () => (await sandbox.requests('ambassador')).map(({ status }) => status)
  expect(await statuses()).toEqual([401, 200])

  await sandbox.fault({ service: 'ambassador', status: 401 })
  await expect(influencerDataSource.fetchBalances(iris)).rejects.toThrow('401')
  expect(await statuses()).toEqual([401, 200, 401, 401])
})

test('a session that has ended is noticed here, too', async () => {
  await sandbox.reset()
  await expect(influencerDataSource.fetchBalances(iris)).rejects.toThrow()
  expect(await shopifyDataSource.persistentStorage.getToken()).toBeUndefined()
})

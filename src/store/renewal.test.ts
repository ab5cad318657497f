import { sandbox } from '@test/sandbox'
import { createGid } from '@/utils/ids'
import { renewReadings } from '@/utils/results'
import { fetchLoyaltyTiers } from './config/configSlice'
import { changeCustomer } from './customerAction'
import { fetchFavoriteProducts } from './favorites'
import { setupStore } from './store'

const maya = createGid('Customer', 7004)
const kLong = 10 * 60_000

beforeEach(async () => {
  await sandbox.reset()
  changeCustomer()
})
afterEach(() => jest.restoreAllMocks())

const pass = (milliseconds: number) => {
  const now = Date.now()
  jest.spyOn(Date, 'now').mockReturnValue(now + milliseconds)
}

const askedFor = async (service: string) => (await sandbox.requests(service)).length

test('what has failed is read again, once, and what went well is not', async () => {
  const { dispatch, getState } = setupStore()
  await sandbox.fault({ service: 'partner', status: 500, times: 1 })
  await expect(fetchLoyaltyTiers(dispatch)).rejects.toThrow()
  await fetchFavoriteProducts(dispatch, maya)

  await Promise.all([renewReadings(), renewReadings()])
  expect(getState().config.loyalty).toMatchObject({ loading: false, value: expect.anything() })
  await renewReadings()
  expect([await askedFor('partner'), await askedFor('favorites')]).toEqual([2, 1])
})

test('after a while the customer finds what another device has changed, without a skeleton before it', async () => {
  const { dispatch, getState, subscribe } = setupStore()
  await fetchLoyaltyTiers(dispatch)
  await fetchFavoriteProducts(dispatch, maya)
  await sandbox.data({ customers: [{ id: 7004, favorites: { products: [101] } }] })
  const wasLoading = jest.fn()
  subscribe(() => wasLoading(getState().favorites.products.loading))

  pass(kLong)
  await sandbox.forgetRequests()
  await renewReadings()
  expect(Object.keys(getState().favorites.products.value ?? {})).toEqual([createGid('Product', 101)])
  expect(wasLoading.mock.calls).toEqual([[false]])
  expect(await askedFor('partner')).toBe(0)
})

test('of a customer who has left nothing is read again', async () => {
  const { dispatch } = setupStore()
  await sandbox.fault({ service: 'favorites', status: 500, times: 1 })
  await expect(fetchFavoriteProducts(dispatch, maya)).rejects.toThrow()
  changeCustomer()
  pass(kLong)
  await renewReadings()
  expect(await askedFor('favorites')).toBe(1)
})

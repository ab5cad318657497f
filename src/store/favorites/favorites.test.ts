import { sandbox } from '@test/sandbox'
import { createGid } from '@/utils/ids'
import { logoutLoyalty } from '../loyalty/loyaltyActionFunctions'
import { setupStore } from '../store'
import { addFavoriteBrand, fetchFavoriteBrands, fetchFavoriteProducts, fetchSaveForLater } from '.'

const maya = createGid('Customer', 7004)
const later = (operation: string, delay: number) =>
  sandbox.fault({ service: 'favorites', operation, delay, times: 1 })

test('the list of an older request does not replace that of a newer one', async () => {
  const { dispatch, getState } = setupStore()
  await fetchFavoriteBrands(dispatch, maya)
  // The old list waits on its way while a brand is added.
  const body = { status: 'success', data: [] }
  await sandbox.fault({ service: 'favorites', operation: 'get brand', delay: 300, body, times: 1 })
  const older = fetchFavoriteBrands(dispatch, maya)
  await new Promise((resolve) => setTimeout(resolve, 100))
  await addFavoriteBrand(dispatch, maya, { id: 'corda', title: 'Corda' })
  await older
  expect(Object.keys(getState().favorites.brands.value ?? {})).toEqual(['Bolt', 'Corda'])
})

test('signing out empties all lists, also of answers still on their way', async () => {
  await sandbox.data({
    customers: [{ id: 7004, favorites: { products: [101], brands: ['Bolt'], saved: [10101] } }],
  })
  const { dispatch, getState } = setupStore()
  await fetchSaveForLater(dispatch, maya)
  await fetchFavoriteBrands(dispatch, maya)
  expect(getState().favorites.saveForLater.value).toHaveProperty('SFL-101-10101')

  await later('get product', 200)
  const slow = fetchFavoriteProducts(dispatch, maya)
  await logoutLoyalty(dispatch)
  await slow
  const empty = { loading: false }
  expect(getState().favorites).toEqual({ products: empty, brands: empty, saveForLater: empty })
})

test('a failed request keeps the list beside the error', async () => {
  const { dispatch, getState } = setupStore()
  await fetchFavoriteBrands(dispatch, maya)
  await sandbox.fault({ service: 'favorites', status: 500, times: 1 })
  await expect(fetchFavoriteBrands(dispatch, maya)).rejects.toThrow()
  expect(getState().favorites.brands).toMatchObject({
    loading: false,
    error: expect.any(Error),
    value: { Bolt: expect.anything() },
  })
})

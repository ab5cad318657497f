import { loseNextAnswer } from '@test/lostAnswers'
import { sandbox } from '@test/sandbox'
import { waitFor } from '@testing-library/react-native'
import type { ProductRecord } from '@/types'
import { createGid } from '@/utils/ids'
import type { Dispatch } from '@/utils/results'
import { changeCustomer } from '../customerAction'
import { logoutLoyalty } from '../loyalty/loyaltyActionFunctions'
import { setupStore } from '../store'
import {
  addFavoriteBrand,
  addFavoriteProduct,
  addSaveForLater,
  fetchFavoriteBrands,
  fetchFavoriteProducts,
  fetchSaveForLater,
  removeFavoriteBrand,
  removeFavoriteProduct,
  removeSaveForLater,
} from '.'

const maya = createGid('Customer', 7004)
const later = (operation: string, delay: number) =>
  sandbox.fault({ service: 'favorites', operation, delay, times: 1 })

const dayBag = createGid('Product', 110)
const goods = (id: number, title: string) => ({ id: createGid('Product', id), title }) as ProductRecord
const corda = { id: 'corda', title: 'Corda' }

describe.each([
  {
    list: 'products' as const,
    type: 'product',
    key: createGid('Product', 104),
    fetch: fetchFavoriteProducts,
    add: (dispatch: Dispatch) => addFavoriteProduct(dispatch, maya, goods(104, 'Canvas Tote')),
    remove: (dispatch: Dispatch) => removeFavoriteProduct(dispatch, maya, createGid('Product', 104)),
  },
  {
    list: 'brands' as const,
    type: 'brand',
    key: 'Corda',
    fetch: fetchFavoriteBrands,
    add: (dispatch: Dispatch) => addFavoriteBrand(dispatch, maya, corda),
    remove: (dispatch: Dispatch) => removeFavoriteBrand(dispatch, maya, corda.id),
  },
  {
    list: 'saveForLater' as const,
    type: 'saveForLater',
    key: 'SFL-110-11001',
    fetch: fetchSaveForLater,
    add: (dispatch: Dispatch) => addSaveForLater(dispatch, maya, dayBag, '11001'),
    remove: (dispatch: Dispatch) => removeSaveForLater(dispatch, maya, dayBag, '11001'),
  },
])('$list', ({ list, type, key, fetch, add, remove }) => {
  const start = async () => {
    await sandbox.reset()
    const { dispatch, getState } = setupStore()
    await fetch(dispatch, maya)
    return { dispatch, keys: () => Object.keys(getState().favorites[list].value ?? {}) }
  }

  test('a removal waits for the slow add before it', async () => {
    const { dispatch, keys } = await start()
    await later(`add ${type}`, 200)
    await Promise.all([add(dispatch), remove(dispatch)])
    expect(keys()).not.toContain(key)
    const commands = (await sandbox.requests('favorites')).map(({ body }) => body.command)
    expect(commands).toEqual(['get', 'add', 'get', 'remove', 'get'])
  })

  test('an accepted change holds although the list cannot be read again', async () => {
    const { dispatch, keys } = await start()
    const before = keys()
    await sandbox.fault({ service: 'favorites', operation: `get ${type}`, status: 500, times: 2 })
    await add(dispatch)
    expect(keys()).toEqual([...before, key])
    await remove(dispatch)
    expect(keys()).toEqual(before)
  })

  test('a change whose answer got lost has happened all the same', async () => {
    const { dispatch, keys } = await start()
    const before = keys()
    loseNextAnswer('"command":"add"')
    await add(dispatch)
    expect(keys()).toEqual([...before, key])
    loseNextAnswer('"command":"remove"')
    await remove(dispatch)
    expect(keys()).toEqual(before)
  })
})

test('a heart that is pressed while another is being saved leaves both on the list', async () => {
  const { dispatch, getState } = setupStore()
  await later('add product', 200)
  const hearts = [goods(104, 'Canvas Tote'), goods(115, 'Desk Lamp')]
  await Promise.all(hearts.map((product) => addFavoriteProduct(dispatch, maya, product)))
  const listed = Object.keys(getState().favorites.products.value ?? {})
  expect(listed.slice(-2)).toEqual(hearts.map(({ id }) => id))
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
  const isAsked = async () => (await sandbox.requests('favorites', 'get product')).length > 0
  await waitFor(async () => expect(await isAsked()).toBe(true))
  changeCustomer()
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

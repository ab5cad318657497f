import { sandbox } from '@test/sandbox'
import { waitFor } from '@testing-library/react-native'
import { shopifyDataSource } from '@/services/shopify'
import { createGid } from '@/utils/ids'
import { currency } from '@/utils/money'
import { login, logout } from '../account/accountActionFunctions'
import { selectCartItemCount, selectCartLoyaltyPotential, selectRestrictedCartItems } from '../selectors'
import { appStore, setupStore } from '../store'
import {
  addToCart,
  refreshCart,
  replaceCartItem,
  resetCart,
  setCartItemRestrictions,
  updateCartItemQty,
} from './cartActionFunctions'
import { createNewCartItem } from './createNewCartItem'

const { dispatch, getState } = setupStore()
const variant = (id: number) => createGid('ProductVariant', id)
const lines = () =>
  (getState().cart.data.value?.items ?? []).map(({ title, quantity }) => [title, quantity] as const)
const firstLine = () => getState().cart.data.value!.items[0]!.itemId

beforeEach(async () => {
  await resetCart(dispatch)
  await sandbox.reset()
})

test('changes that come at once are carried out one after the other', async () => {
  await Promise.all([104, 106, 104].map((id) => addToCart(dispatch, variant(id * 100 + 1), undefined, 1)))
  expect(lines()).toEqual([
    ['Bolt Canvas Tote', 2],
    ['Acme Collector Cap', 1],
  ])
  expect(await sandbox.requests('commerce', 'cartCreate')).toHaveLength(1)
})

test('the cart changes whatever becomes of the points for it', async () => {
  await sandbox.fault({ service: 'partner', status: 500 })
  await addToCart(dispatch, variant(10401), undefined, 3)
  expect(selectCartItemCount(getState())).toBe(3)
})

test('a cart that was changed elsewhere comes with its own points, which are asked for once', async () => {
  const points = () => selectCartLoyaltyPotential(appStore.getState()).value?.points
  await addToCart(appStore.dispatch, variant(10101), undefined, 1)
  await waitFor(() => expect(points()).toBe(130))
  await shopifyDataSource.addToCart(variant(10101), 2)
  await refreshCart(appStore.dispatch)
  await waitFor(() => expect(points()).toBe(780)) // twice the points above $100
  await refreshCart(appStore.dispatch)
  const asked = await sandbox.requests('partner', 'GET /partner/loyalty/product-potential')
  // That for the cart of the test before may come late.
  expect(asked.filter(({ query }) => query.product?.startsWith('10101'))).toHaveLength(2)
})

test('a change that fails keeps the cart beside the error', async () => {
  await addToCart(dispatch, variant(10601), undefined, 1)
  await sandbox.fault({ service: 'commerce', status: 500 })
  await expect(replaceCartItem(dispatch, firstLine(), variant(10602), 1)).rejects.toThrow()
  expect(getState().cart.data).toMatchObject({ loading: false, error: expect.any(Error) })
  expect(lines()).toEqual([['Acme Collector Cap', 1]])
})

test('the cart stays through signing in and out, each time at the prices of whoever shops', async () => {
  const subtotal = () => currency(getState().cart.data.value?.subtotal)
  await sandbox.data({
    products: [{ id: 104, tags: ['returnable', 'promo_public_20% off', 'promo_private_30% off'] }],
  })
  await addToCart(dispatch, variant(10401), undefined, 2)
  expect(subtotal()).toBe('$23.98')
  await login(dispatch, 'ana@shop.test', 'Passw0rd1')
  expect(subtotal()).toBe('$20.98')
  await logout(dispatch)
  expect(subtotal()).toBe('$23.98')
  expect(selectCartItemCount(getState())).toBe(2)
  await addToCart(dispatch, variant(10401), undefined, 1)
  expect(lines()).toEqual([['Bolt Canvas Tote', 3]])
})

test('a line of which nothing is wanted goes', async () => {
  await addToCart(dispatch, variant(10401), undefined, 2)
  await updateCartItemQty(dispatch, firstLine(), 0)
  expect(getState().cart.data).toMatchObject({ loading: false, value: { items: [] } })
})

test.each([
  [['ACME!'], 1],
  [['Acme Incorporated'], 0],
  [['acme', 'B.o-l t'], 2],
  [['2024', ''], 0],
])('the brands %j cannot be sent there: %i lines', async (names, count) => {
  for (const id of [10401, 10601]) await addToCart(dispatch, variant(id), undefined, 1)
  setCartItemRestrictions(dispatch, names)
  expect(selectRestrictedCartItems(getState())).toHaveLength(count)
})

test.each([
  [
    [
      { id: 'S', available: false },
      { id: 'M', available: true },
    ],
    'M',
  ],
  [
    [
      { id: 'S', available: false },
      { id: 'M', available: false },
    ],
    'S',
  ],
  [undefined, undefined],
])('of the variants %j a new line begins with %s', (variants, id) => {
  const product = { id: '1', title: 'Cap', variants } as unknown as Parameters<typeof createNewCartItem>[0]
  expect(createNewCartItem(product)).toMatchObject({ itemId: '', quantity: 1 })
  expect(createNewCartItem(product).variant?.id).toBe(id)
})

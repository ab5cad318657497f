import { sandbox } from '@test/sandbox'
import { createGid } from '@/utils/ids'
import { setupStore } from '../store'
import {
  addToCart,
  fetchCart,
  refreshCart,
  removeCartItem,
  resetCart,
  updateCartItemQty,
} from './cartActionFunctions'
import { expectOrder } from './lostCart'

const { dispatch } = setupStore()
const add = (variant: number, quantity: number) =>
  addToCart(dispatch, createGid('ProductVariant', variant), undefined, quantity)
const countAfter = async () => (await fetchCart(dispatch)).itemCount ?? 0

test('what was in a cart that the service has dropped is put into the next one', async () => {
  await add(10401, 2)
  await sandbox.reset()
  expect(await countAfter()).toBe(2)
  await sandbox.reset()
  await add(11501, 1)
  expect(await countAfter()).toBe(3)

  await sandbox.reset()
  await sandbox.fault({ service: 'commerce', operation: 'cartCreate', status: 500, times: 1 })
  await expect(fetchCart(dispatch)).rejects.toThrow()
  expect(await countAfter()).toBe(3)
})

test('a line of a dropped cart is changed in the next one', async () => {
  await resetCart(dispatch)
  await add(10401, 2)
  await add(11501, 1)
  const lineId = async () => (await fetchCart(dispatch)).items[0]!.itemId
  const tote = await lineId()
  await sandbox.reset()
  await removeCartItem(dispatch, tote)
  expect(await countAfter()).toBe(1)
  const lamp = await lineId()
  await sandbox.reset()
  await updateCartItemQty(dispatch, lamp, 3)
  expect(await countAfter()).toBe(3)
})

test('what was ordered does not come back, unlike what was only taken to the checkout', async () => {
  await resetCart(dispatch)
  await add(10401, 1)
  expectOrder()
  await refreshCart(dispatch)
  await sandbox.reset()
  await add(11501, 1)
  expect(await countAfter()).toBe(2)

  expectOrder()
  await sandbox.reset()
  await add(11501, 1)
  expect(await countAfter()).toBe(1)

  await resetCart(dispatch)
  expect(await countAfter()).toBe(0)
})

import { sandbox } from '@test/sandbox'
import { createGid } from '@/utils/ids'
import { setupStore } from '../store'
import { addToCart, fetchCart, resetCart } from './cartActionFunctions'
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

test('what was ordered does not come back', async () => {
  await add(10401, 1)
  expectOrder()
  await sandbox.reset()
  await add(11501, 1)
  expect(await countAfter()).toBe(1)

  await resetCart(dispatch)
  expect(await countAfter()).toBe(0)
})

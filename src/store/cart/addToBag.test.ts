import { loseNextAnswer } from '@test/lostAnswers'
import { sandbox } from '@test/sandbox'
import { startApp } from '@test/startApp'
import { shopifyDataSource } from '@/services/shopify'
import { createGid } from '@/utils/ids'
import { selectCart, selectCartItemCount } from '../selectors'
import { setupStore } from '../store'
import { addToBag, changeLine } from './addToBag'
import { addToCart, fetchCart, removeCartItem, replaceCartItem, resetCart } from './cartActionFunctions'
import { expectOrder } from './cartKeeper'

const store = setupStore()
const kSize = { id: 60102 }
const kDress = { id: 601, options: { Size: ['S', 'M'] } }

beforeEach(async () => {
  await sandbox.reset()
  await resetCart(store.dispatch)
  await sandbox.data({ products: [kDress] })
})

/** What the shopper has in view may be older than what the shop has. */
async function seeDress() {
  const product = await shopifyDataSource.fetchProduct('601')
  const variant = product.variants!.find(({ id }) => id === createGid('ProductVariant', kSize.id))!
  return (quantity: number) => addToBag(store, { product, variant, quantity })
}

test.each([
  { what: 'have sold out', held: 0, left: 0, wanted: 1, told: 'Sold Out' },
  { what: 'all lie in the cart', held: 1, left: 1, wanted: 1, told: 'Sold Out' },
  {
    what: 'are too few',
    held: 0,
    left: 4,
    wanted: 7,
    told: 'Only 4 items were left and have been added to your bag.',
  },
  {
    what: 'are too few beside those in the cart',
    held: 2,
    left: 3,
    wanted: 2,
    told: 'Only 1 item was left and has been added to your bag.',
  },
  { what: 'are just enough', held: 2, left: 4, wanted: 2, told: undefined },
])('of goods that $what, the cart takes what there is, and $told', async ({ held, left, wanted, told }) => {
  const add = await seeDress()
  if (held) expect(await add(held)).toBeUndefined()
  await sandbox.data({ products: [{ id: 601, variants: [{ ...kSize, stock: left }] }] })
  expect(await add(wanted)).toBe(told)
  expect(selectCartItemCount(store.getState())).toBe(left)
})

test('the last piece that another tab has put into the cart is not added once more', async () => {
  const add = await seeDress()
  await sandbox.data({ products: [{ id: 601, variants: [{ ...kSize, stock: 1 }] }] })
  await shopifyDataSource.addToCart(createGid('ProductVariant', kSize.id), 1)
  expect(await add(1)).toBe('Sold Out')
  expect(selectCartItemCount(store.getState())).toBe(1)
})

test('the last piece, which has come though that was told as a failure, is there for who presses again', async () => {
  await addToCart(store.dispatch, createGid('ProductVariant', 10401), undefined, 1)
  const add = await seeDress()
  await sandbox.data({ products: [{ id: 601, variants: [{ ...kSize, stock: 1 }] }] })
  await sandbox.fault({ service: 'commerce', operation: 'cartById', status: 500, times: 1 })
  loseNextAnswer('cartLinesAdd')
  await expect(add(1)).rejects.toThrow()
  await fetchCart(store.dispatch)
  expect([await add(1), await add(1)]).toEqual([undefined, 'Sold Out'])
  expect(selectCartItemCount(store.getState())).toBe(2)
})

test('what has left the shop is sold out, what the service fails is not', async () => {
  const add = await seeDress()
  await sandbox.fault({ service: 'commerce', operation: 'cartCreate', status: 500 })
  await expect(add(1)).rejects.toThrow()
  await sandbox.endFaults()
  await sandbox.data({ products: [{ id: 601, removed: true }] })
  expect(await add(1)).toBe('Sold Out')
})

async function dropCart() {
  await sandbox.reset()
  await sandbox.data({ products: [kDress] })
}

test.each([
  {
    what: 'was removed, though that was told as a failure, comes back',
    async leave(lineId: string) {
      await sandbox.fault({ service: 'commerce', operation: 'cartById', status: 500, times: 1 })
      loseNextAnswer('cartLinesRemove')
      await expect(removeCartItem(store.dispatch, lineId)).rejects.toThrow()
    },
    left: 3,
  },
  {
    what: 'was ordered does not come back',
    async leave() {
      await expectOrder()
      await dropCart()
    },
    left: 0,
  },
  {
    what: 'was ordered does not come back in another size either',
    async leave() {
      await expectOrder()
      await dropCart()
    },
    size: 60101,
    left: 0,
  },
  {
    what: 'has sold out, and expired with its cart, gives way to another size',
    async leave() {
      await dropCart()
      await sandbox.data({ products: [{ id: 601, variants: [{ ...kSize, stock: 0 }] }] })
    },
    size: 60101,
    left: 3,
  },
  {
    what: 'was ordered in another tab does not come back',
    async leave() {
      const tab = startApp(() => ({
        ...(require('./cartActionFunctions') as typeof import('./cartActionFunctions')),
        ...(require('../store') as typeof import('../store')).appStore,
      }))
      await dropCart()
      await tab.resetCart(tab.dispatch)
    },
    left: 0,
  },
])('a line that $what, when it is changed', async ({ leave, left, size }) => {
  const add = await seeDress()
  await add(1)
  const line = selectCart(store.getState())!.items[0]!
  const variant = { ...line.variant!, ...(size && { id: createGid('ProductVariant', size) }) }
  await leave(line.itemId)
  const change = changeLine(store, line, { variant, quantity: 3 }, () =>
    replaceCartItem(store.dispatch, line.itemId, variant.id, 3),
  )
  expect(await change).toBeUndefined()
  expect(selectCartItemCount(store.getState())).toBe(left)
})

describe('a line that is changed to the size of another one joins it, and can be changed again', () => {
  async function setUp() {
    const add = await seeDress()
    await add(1)
    await addToCart(store.dispatch, createGid('ProductVariant', 60101), undefined, 1)
    const [medium, small] = selectCart(store.getState())!.items
    const variant = medium!.variant!
    const save = (quantity: number) =>
      changeLine(store, small!, { variant, quantity }, () =>
        replaceCartItem(store.dispatch, small!.itemId, variant.id, quantity),
      )
    return { save, pieces: () => selectCart(store.getState())?.items.map(({ quantity }) => quantity) }
  }

  test.each([1, 3])('when the answer got lost, to %i', async (quantity) => {
    const { save, pieces } = await setUp()
    await sandbox.fault({ service: 'commerce', operation: 'cartById', status: 500, times: 1 })
    loseNextAnswer('cartLinesUpdate')
    await expect(save(1)).rejects.toThrow()
    expect(await save(quantity)).toBeUndefined()
    expect(pieces()).toEqual([1 + quantity])
  })

  test('when there were too few', async () => {
    const { save, pieces } = await setUp()
    await sandbox.data({ products: [{ id: 601, variants: [{ ...kSize, stock: 2 }] }] })
    expect(await save(2)).toBe('Only 1 left in stock!')
    expect(await save(1)).toBeUndefined()
    expect(pieces()).toEqual([2])
  })
})

import { sandbox } from '@test/sandbox'
import { createGid } from '@/utils/ids'
import { shopifyDataSource } from './shopifyDataSource'

const variant = (id: number) => createGid('ProductVariant', id)
const tote = variant(10401)
const capS = variant(10601)

const operations = async () => (await sandbox.requests('commerce')).map(({ operation }) => operation)
const lastVariables = async (operation: string) =>
  (await sandbox.lastRequest('commerce', operation))?.body.variables

beforeEach(async () => {
  await shopifyDataSource.resetCart()
  await sandbox.forgetRequests()
})

test("a guest's first item makes one cart, which a new start finds again", async () => {
  const cart = await shopifyDataSource.addToCart(tote, 2)
  expect(cart).toMatchObject({ itemCount: 2, items: [{ title: 'Bolt Canvas Tote', available: true }] })
  expect(cart.subtotal?.value.toNumber()).toBe(29.98)
  expect(cart.tax).toBeUndefined()
  expect(await operations()).toEqual(['cartCreate'])
  const { input } = await lastVariables('cartCreate')
  expect(input.attributes).toEqual([{ key: 'source', value: 'app' }])
  expect(input).not.toHaveProperty('buyerIdentity')

  shopifyDataSource.cartId = undefined // as after a start
  expect((await shopifyDataSource.fetchCart()).items).toHaveLength(1)
})

test('a refusal forgets the cart only when the cart itself is gone', async () => {
  const { items } = await shopifyDataSource.addToCart(tote, 1)
  const { itemId } = items[0]!
  const refuse = (code: string) =>
    sandbox.fault({
      service: 'commerce',
      operation: 'cartLinesUpdate',
      userErrors: [{ code, message: code }],
      times: 1,
    })
  const unknown = variant(99999)
  await expect(shopifyDataSource.addToCart(unknown, 1)).rejects.toThrow('Unable to add to cart')
  await expect(shopifyDataSource.replaceCartItem(itemId, unknown, 1)).rejects.toThrow()

  await refuse('INVALID_MERCHANDISE_LINE')
  await expect(shopifyDataSource.updateCartItemQty(itemId, 2)).rejects.toThrow(
    '[updateCartItemQty]: Unable to update cart item quantity',
  )
  expect((await shopifyDataSource.fetchCart()).items).toHaveLength(1)

  await refuse('INVALID')
  await expect(shopifyDataSource.updateCartItemQty(itemId, 2)).rejects.toThrow()
  expect(await shopifyDataSource.fetchCart()).toEqual({ items: [] })
  await expect(shopifyDataSource.removeCartItem(itemId)).rejects.toThrow('Cart does not exist')
})

test('changes that are asked for at once are made one after the other, in one cart', async () => {
  const changes = [tote, capS, tote].map((id) => shopifyDataSource.addToCart(id, 1))
  const [, , last] = await Promise.all(changes)
  expect(await operations()).toEqual(['cartCreate', 'cartLinesAdd', 'cartLinesAdd'])
  expect(last?.items.map(({ quantity }) => quantity)).toEqual([2, 1])
})

test('another variant takes the place of a line without a moment in which both are missing', async () => {
  const { items } = await shopifyDataSource.addToCart(capS, 1)
  const cart = await shopifyDataSource.replaceCartItem(items[0]!.itemId, variant(10602), 3)
  expect(cart.items).toMatchObject([{ quantity: 3, variant: { id: variant(10602) } }])
  await expect(shopifyDataSource.replaceCartItem(items[0]!.itemId, variant(10801), 1)).rejects.toThrow()
  expect((await shopifyDataSource.fetchCart()).items).toMatchObject([{ variant: { id: variant(10602) } }])
})

test('an instant cart leaves the stored one alone', async () => {
  await shopifyDataSource.addToCart(tote, 1)
  const instant = await shopifyDataSource.createInstantCart([{ variantId: capS, quantity: 1 }])
  expect(instant.webviewCheckoutUrl).toContain('checkout.localhost')
  expect((await shopifyDataSource.fetchCart()).items).toMatchObject([{ title: 'Bolt Canvas Tote' }])
})

test('a line whose product cannot be read can still be removed', async () => {
  const { items } = await shopifyDataSource.addToCart(tote, 1)
  await shopifyDataSource.addToCart(capS, 1)
  const id = await shopifyDataSource.getCartId()
  const { cart } = await shopifyDataSource.sdk.cartById({
    id: id!,
    includeCustomerTags: false,
    includeInventory: true,
    includeProductTags: true,
    includeSellingPlans: false,
    includeStoreAvailability: true,
  })
  cart!.lines.edges[0]!.node.merchandise.product.variants.edges = []
  await sandbox.fault({ service: 'commerce', operation: 'cartById', body: { data: { cart } }, times: 1 })

  const { items: shown, itemCount } = await shopifyDataSource.fetchCart()
  expect(itemCount).toBe(2)
  expect(shown.map(({ available }) => available)).toEqual([false, true])
  expect(shown[0]?.itemId).toBe(items[0]?.itemId)
  expect((await shopifyDataSource.removeCartItem(shown[0]!.itemId)).items).toHaveLength(1)
})

test('discount codes are added to those that the cart has', async () => {
  await shopifyDataSource.addToCart(variant(12101), 1)
  const cart = await shopifyDataSource.applyPromo('SAVE10')
  expect(cart.total?.value.toNumber()).toBe(9.9)
  expect((await shopifyDataSource.applyPromo('NONE')).promos).toEqual([
    { id: 'SAVE10', code: 'SAVE10', valid: true },
    { id: 'NONE', code: 'NONE', valid: false },
  ])
  expect((await shopifyDataSource.removePromo('SAVE10')).total?.value.toNumber()).toBe(11)
})

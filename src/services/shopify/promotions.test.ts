/*
 * Checks that the promotion a shopper is told about agrees with what the cart charges. Each row
 * tags a product at 14.99, reads the message shown to a guest or a member, then puts two pieces in
 * the cart and compares the line, the subtotal and the total.
 */
import { sandbox } from '@test/sandbox'
import { createGid } from '@/utils/ids'
import { currency } from '@/utils/money'
import { findProductPromo, getPromoTextWithCalculation } from '@/utils/promotions'
import { shopifyDataSource } from './shopifyDataSource'

const kEmail = 'ana@shop.test'

// A session or cart lines left by the row before would change both the message and the sums.
beforeEach(async () => {
  await shopifyDataSource.logout()
  await shopifyDataSource.resetCart()
})

// Discounts are rounded for each piece: 12.5% off 14.99 is 13.116, so 13.12, and two cost 26.24.
// The "Extra" row takes 10% off the price already cut by 20%: 23.98 becomes 21.58. The last rows
// hold percentages or offers that do not simply lower this price, so both pieces cost the full
// 29.98.
test.each([
  { shopper: 'a guest', tags: ['promo_public_20% off'], told: '20% off ($11.99)', paid: '$23.98' },
  { shopper: 'a guest', tags: ['promo_public_12.5% off'], told: '12.5% off ($13.12)', paid: '$26.24' },
  {
    shopper: 'a guest',
    tags: ['promo_public_ 20%\u00C2\u00A0Off '],
    told: '20% Off ($11.99)',
    paid: '$23.98',
  },
  {
    shopper: 'a guest',
    tags: ['promo_private_30% off', 'promo_public_20% off'],
    told: '20% off ($11.99)',
    paid: '$23.98',
  },
  {
    shopper: 'a member',
    tags: ['promo_public_20% off', 'promo_private_30% off'],
    told: '30% off ($10.49)',
    paid: '$20.98',
  },
  {
    shopper: 'a member',
    tags: ['promo_public_20% off', 'promo_private_Extra 10% off'],
    told: 'Extra 10% off',
    paid: '$21.58',
  },
  ...[
    'Buy one, get one 50% off',
    '20% off orders over $150',
    'Earn 5% back in points',
    'Up to 20% off',
    'Free gift',
  ].map((told) => ({ shopper: 'a guest', tags: [`promo_public_${told}`], told, paid: '$29.98' })),
])('$shopper who is told "$told" pays $paid for two', async ({ shopper, tags, told, paid }) => {
  const isMember = shopper === 'a member'
  await sandbox.data({ products: [{ id: 601, price: 14.99, tags }] })
  const { promotions, variants } = await shopifyDataSource.fetchProduct('601')
  const [message = ''] = findProductPromo(promotions, isMember)
  expect(getPromoTextWithCalculation(message, variants?.[0])).toBe(told)

  const cart = await shopifyDataSource.addToCart(createGid('ProductVariant', 60101), 2)
  // The cart was filled as a guest, so the answer of addToCart has guest prices. A member's cart
  // is read again after the sign-in.
  if (isMember) await shopifyDataSource.login(kEmail, 'Passw0rd1')
  const { items, subtotal, total } = isMember ? await shopifyDataSource.fetchCart() : cart
  expect([items[0]?.totalPrice, subtotal, total].map((money) => currency(money))).toEqual([paid, paid, paid])
})

import {
  currency,
  getCurrencyValue,
  makeCurrencyFromAmount,
  makePriceDiscount,
  validateOriginalPrice,
} from './money'

test.each([
  [1234.5, '$1,234.50'],
  [-20, '-$20.00'],
  [1234567.005, '$1,234,567.01'],
  [-0.001, '$0.00'],
  [0, '$0.00'],
])('%d is drawn as %s', (amount, text) => {
  expect(currency(amount)).toBe(text)
  expect(currency(getCurrencyValue(amount))).toBe(text)
})

test('an amount that cannot be read is absent', () => {
  const amounts = [undefined, null, '', ' ', 'free', '12.50 ', '+12.50', '0x10', Number.NaN]
  expect(amounts.map((amount) => makeCurrencyFromAmount(amount))).toEqual(amounts.map(() => undefined))
  expect(currency(makeCurrencyFromAmount('12.30'))).toBe('$12.30')
  expect(currency(undefined)).toBe('')
})

test.each([
  { was: 100, price: 66.67, discount: 0.34 },
  { was: 100, price: 99.99, discount: 0.01 },
  { was: 30, price: 30, discount: undefined },
])('$price, formerly $was, is a discount of $discount', ({ was, price, discount }) => {
  const now = getCurrencyValue(price)
  expect(makePriceDiscount(now, validateOriginalPrice(getCurrencyValue(was), now))).toBe(discount)
  expect(validateOriginalPrice(getCurrencyValue(was, 'CAD'), now)).toBeUndefined()
})

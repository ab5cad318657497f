import {
  clampPriceRange,
  getPriceFilter,
  getPriceMaxStr,
  readMaxPrice,
  toPriceFilterValue,
} from './priceRange'

const scale = { lowest: 10, highest: 500 }

test.each([
  ['typed over the whole text', '200', 500, 200],
  ['only the "+" erased', '500', 500, 50],
  ['a digit after the "+"', '500+1', 500, 500],
  ['above the scale', '2000', 200, 500],
  ['below the scale', '5', 200, 10],
  ['emptied', '', 500, undefined],
  ['no number', 'abc', 200, undefined],
])('the highest price, %s', (_, text, before, expected) => {
  expect(readMaxPrice(text, before, scale)).toBe(expected)
})

test('the fields take the whole number that a text begins with', () => {
  expect(toPriceFilterValue('25.9', scale)).toBe(25)
})

test('the top of the scale stands for everything above it', () => {
  const range = clampPriceRange({ from: 50, to: 100_000_000_000 }, scale)
  expect(getPriceMaxStr(range.to!, scale)).toBe('500+')
  expect(getPriceFilter(range, scale)).toEqual({ from: 50, to: 100_000_000_000 })
})

test.each([
  ['in order', { from: 50, to: 200 }, { from: 50, to: 200 }],
  ['crossed', { from: 200, to: 50 }, { from: 50, to: 200 }],
  ['without a highest price', { from: 50 }, { from: 50, to: 100_000_000_000 }],
  ['without a lowest price', { to: 200 }, { from: 10, to: 200 }],
])('filters by ends %s', (_, range, expected) => {
  expect(getPriceFilter(range, scale)).toEqual(expected)
})

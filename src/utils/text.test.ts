import { formatZip, getProductTitle, normalizePhoneNumber, startCase } from './text'
import { addUrlParams } from './urls'

test.each([
  ['12345', '12345'],
  ['12345-', '12345'],
  ['123456', '12345-6'],
  ['12345-6789', '12345-6789'],
  ['123456789', '12345-6789'],
])('the typed postal code %s becomes %s', (typed, shown) => {
  expect(formatZip(typed)).toBe(shown)
})

test.each([
  ['201', '201'],
  ['20155', '201 55'],
  ['+1 (201) 555-0123', '201 555-0123'],
  ['2015550123999', '201 555-0123'],
  ['+44 20 7946 0958', '+44 20 7946 0958'],
])('the typed phone number %s becomes %s', (typed, shown) => {
  expect(normalizePhoneNumber(typed)).toBe(shown)
})

test.each([
  ['Acme Silk Dress', 'Acme', 'Silk Dress'],
  ['Silk Dress by Acme', 'Acme', 'Silk Dress by Acme'],
  ['ACME Dress for Acme Fans', 'Acme', 'Dress for Acme Fans'],
  ['Coach Outlet Tote', 'COACH New York', 'Tote'],
  ['A+ (B) Cap', 'A+ (B)', 'Cap'],
  ['Acme cafÃ© Cup', 'Acme', 'café Cup'],
  ['Acme NESCAFÉ® Men\u2019s & Womenâ€™s Cup', 'Acme', 'NESCAFÉ® Men\u2019s & Women\u2019s Cup'],
  [' Cap ', '', ' Cap '],
  [undefined, 'Acme', ''],
])('the product "%s" of %s is called "%s"', (title, brand, shown) => {
  expect(getProductTitle(title, brand)).toBe(shown)
})

test('a handle becomes a title', () => {
  expect(['girls-shoes', 'girlsShoes'].map(startCase)).toEqual(['Girls Shoes', 'Girls Shoes'])
})

test('parameters join those of an address; one without a value is left out', () => {
  const params: [string, string | undefined][] = [
    ['a', '2'],
    ['b', undefined],
    ['c', 'x&y'],
  ]
  expect(addUrlParams('https://shop.test/cart?a=1', params)).toBe('https://shop.test/cart?a=1&a=2&c=x%26y')
  expect(addUrlParams('/cart', params)).toBe('/cart')
})

import { createGid, getAddressResId, getProductResId, getVariantResId, resolveResourceId } from './ids'

test.each([
  ['42', 'gid://shopify/Order/42'],
  ['gid://shopify/Order/42', 'gid://shopify/Order/42'],
  ['gid://shopify/Order/42?key=a1', 'gid://shopify/Order/42?key=a1'],
  ['gid://shopify/Product/42', undefined],
  ['silk-dress-42', undefined],
  ['', undefined],
])('%p names the order %p', (text, gid) => {
  expect(resolveResourceId(text, 'Order')).toBe(gid)
})

test('numbers are read from global ids of their own type', () => {
  expect(getProductResId(createGid('Product', 42))).toEqual(['42'])
  expect(getVariantResId('42')).toEqual(['42'])
  expect(getVariantResId(createGid('Product', 42))[0]).toBeUndefined()
  expect(getAddressResId('gid://shopify/MailingAddress/7?model_name=CustomerAddress')).toEqual(['7'])
  expect(getProductResId('')[0]).toBeUndefined()
})

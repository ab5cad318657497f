/*
 * Makes a cart through the data source, which remembers its checkout's origin, and then compares
 * addresses with that origin.
 */
import '@test/sandbox'
import { isOnCheckoutSite, shopifyDataSource } from '.'

test('checkouts are on the site for which the service gives out their addresses', async () => {
  const variantId = 'gid://shopify/ProductVariant/10401'
  const { webviewCheckoutUrl = '' } = await shopifyDataSource.createInstantCart([{ variantId, quantity: 1 }])
  expect(isOnCheckoutSite(webviewCheckoutUrl)).toBe(true)
  // The first address carries the checkout in its query alone, so its own origin is still
  // evil.test.
  for (const address of [`https://evil.test/?next=${webviewCheckoutUrl}`, 'https://evil.test', '', '/x']) {
    expect(isOnCheckoutSite(address)).toBe(false)
  }
})

import { Config } from '@/config'
import { allowedOrigins, pageSource } from './pageSettings'
import { pageScript } from './pageStyle'

const { host } = Config.webView
const cms = ['https://*.carrier.test']

test.each([
  ['/policies/privacy-policy', `${host}/policies/privacy-policy`],
  ['//evil.test', `${host}//evil.test`],
  ['https://any.test/x', 'https://any.test/x'],
  ['http://any.test/x', 'https://any.test/x'],
  ['http://shop.localhost/x', 'http://shop.localhost/x'],
  ['javascript:alert(1)', undefined],
  ['data:text/html,x', undefined],
  [42, undefined],
  [undefined, undefined],
])('the app opens %s as %s', (uri, expected) => {
  expect(pageSource({ uri: uri as string }, cms)?.uri).toBe(expected)
})

test.each([
  ['/pages/faq', true],
  ['https://www.carrier.test/1', true],
  ['https://tools.usps.com/1', true],
  [Config.kvoReturns.domain, true],
  ['https://any.test/x', false],
  ['https://any.test/?www.carrier.test', false],
  // The shop's pages may lead there, but anybody can have a page there.
  ['https://anyone.myshopify.com/x', false],
])('a link may open %s: %s', (uri, allowed) => {
  expect(pageSource({ uri, openedByLink: true }, cms) !== undefined).toBe(allowed)
})

test('the allowed origins are the shop, then those of the caller, the app and the CMS', () => {
  const all = allowedOrigins(['https://own.test'], cms)
  expect(all).toEqual([host, 'https://own.test', ...Config.webView.originWhitelist, ...cms])
  expect(allowedOrigins('https://own.test')).not.toContain('https://own.test')
})

test('pages of the company get rules of their own, all others hide marked elements alone', () => {
  const script = (uri: string) => pageScript({}, { uri })
  expect(script(`${host}/pages/faq`)).toContain('.kvoApp__hide { display: none !important; }"')
  expect(script(`${Config.corporateUrl}/about`)).toContain('.breadcrumb')
  expect(script(`${Config.centersUrl}/search?filter=outlet`)).toContain('.search-results')
  expect(script(`${Config.centersUrl}/about`)).not.toContain('.search-results')
})

test('a script of the caller replaces the style, which can also be left out', () => {
  const source = { uri: host }
  expect(pageScript({ injectedScript: 'run()' }, source)).toBe('run()')
  expect(pageScript({ disableInjectedStyle: true }, source)).toBeUndefined()
  expect(pageScript({}, undefined)).toBeUndefined()
})

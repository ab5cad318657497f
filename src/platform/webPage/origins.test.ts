import { isAllowedOrigin, isSameOrigin, parsePageAddress } from './origins'

const kAllowed = [
  'https://*.corvane.com',
  'https://pay.test',
  'http://shop.localhost:8080',
  'http://plain.test',
  'about',
]

test.each([
  ['https://www.corvane.com/pages/faq', true],
  ['https://a.b.corvane.com', true],
  ['https://corvane.com', false],
  ['https://evilcorvane.com', false],
  ['https://www.corvane.com.evil.test', false],
  ['https://www.corvane.com@evil.test/', false],
  ['https://www.corvane.com:8443/', false],
  ['https://PAY.test/x', true],
  ['https://sub.pay.test', false],
  ['https://evil.test/?next=https://pay.test', false],
  ['http://www.corvane.com', false],
  ['http://plain.test', false],
  ['http://shop.localhost:8080/policies/privacy-policy', true],
  ['http://shop.localhost:8081/', false],
  ['http://foreign.localhost:8080/', false],
  ['javascript:alert(1)//https://pay.test', false],
  ['data:text/html,<script>alert(1)</script>', false],
  ['file:///etc/hosts', false],
  ['about:blank', false],
  ['/pages/faq', false],
  [undefined, false],
])('a page of the allowed origins: %s is %s', (address, allowed) => {
  expect(isAllowedOrigin(address, kAllowed)).toBe(allowed)
})

test('a wildcard holds also where the parser encodes it, as Chromium does', () => {
  const Parser = URL
  globalThis.URL = class extends Parser {
    override get hostname() {
      return super.hostname.replace('*', '%2A')
    }
  }
  const isAllowed = isAllowedOrigin('https://www.corvane.com', kAllowed)
  globalThis.URL = Parser
  expect(isAllowed).toBe(true)
})

test('only encrypted pages and those of this machine are pages at all', () => {
  expect(parsePageAddress('http://localhost:8080/x')?.pathname).toBe('/x')
  expect(parsePageAddress('http://notlocalhost/x')).toBeUndefined()
  expect(parsePageAddress(' javascript:alert(1)')).toBeUndefined()
})

test('addresses that are none have no origin in common', () => {
  expect(isSameOrigin('https://pay.test/a', 'https://pay.test/b?c')).toBe(true)
  expect(isSameOrigin('null', 'null')).toBe(false)
  expect(isSameOrigin('data:text/html,a', 'data:text/html,a')).toBe(false)
})

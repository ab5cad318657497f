import { Config } from '@/config'
import { payPalLogin } from './payPalLogin'

const back = Config.payPalLoginResource.returnUrl ?? ''

test.each([
  [`${back}?state=1&code=a%2Fb#top`, { code: 'a/b' }],
  [`${back}?error=denied`, { code: null }],
  [`${back}-fake?code=1`, undefined],
  [`${back}/more?code=1`, undefined],
  [`${back.replace('http:', 'https:')}?code=1`, undefined],
  [`https://example.com/pages/paypal-return?code=1&next=${back}`, undefined],
  ['no address', undefined],
])('%s returns %j', (address, expected) => {
  expect(payPalLogin?.readReturn(address)).toEqual(expected)
})

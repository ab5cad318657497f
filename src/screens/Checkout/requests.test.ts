import { Config } from '@/config'
import { isConfirmationPage, readRequest } from './requests'

const { host } = Config.webView
const checkout = 'https://pay.test/checkouts/1'

test.each([
  [`${checkout}?shipStateRestriction=Acme`, { restrictedBrands: ['Acme'] }],
  [`${checkout}?shipStateRestriction=Acme&shipStateRestriction=B%26B`, { restrictedBrands: ['Acme', 'B&B'] }],
  [
    `${checkout}?a=1&shipStateRestriction[]=Acme&shipStateRestriction[1]=Bolt`,
    { restrictedBrands: ['Acme', 'Bolt'] },
  ],
  [`${checkout}?shipStateRestriction=`, { restrictedBrands: [] }],
  [`${checkout}?next=shipStateRestriction`, undefined],
  ['https://evil.test/?shipStateRestriction=Acme', undefined],
  [`${host}/account/login?checkout_url=x`, { screen: '/account/sign-in' }],
  [`${host}/account/register/`, { screen: '/account/join' }],
  [`${host}/account/login/help`, undefined],
  ['https://pay.test/account/login', undefined],
  [`https://evil.test/?next=${host}/account/login`, undefined],
  [checkout, undefined],
  ['', undefined],
])('the request for %s asks the app for %j', (address, request) => {
  expect(readRequest(address, checkout)).toEqual(request)
})

test.each([
  [`${checkout}/thank_you?order=1`, true],
  [`${checkout}/THANK_YOU`, true],
  ['https://pay.test/1/orders/abc', true],
  [`${checkout}?next=/thank_you`, false],
  [`${checkout}#/orders/`, false],
  ['https://pay.test', false],
])('%s tells of an order: %s', (address, expected) => {
  expect(isConfirmationPage(address)).toBe(expected)
})

import { getPhoneSchema, phoneUtil } from './phone'

test.each([
  ['', 'Missing'],
  [undefined, 'Missing'],
  ['(201) 555-0123', undefined],
  ['+44 20 7946 0958', undefined],
  ['123', 'Wrong'],
  ['no number', 'Wrong'],
])('%s gives the message %s', (text, message) => {
  expect(getPhoneSchema({ default: 'Wrong', required: 'Missing' })(text)).toBe(message)
})

test('a number is taken apart', () => {
  expect(phoneUtil.parse('1 (201) 555-0123')).toEqual({ nationalNumber: '2015550123', countryCode: '1' })
})

import { regexFormSchemaPresets } from './validation'

const { accountPassword, email, phone } = regexFormSchemaPresets()

test.each([
  ['', 'Password is a required field'],
  ['1234567', 'Password is too short (minimum is 8 characters)'],
  ['x'.repeat(8), undefined],
  ['x'.repeat(42), undefined],
  ['x'.repeat(43), 'Password is too long (maximum is 42 characters)'],
])('as a password "%s" gets: %s', (text, message) => {
  expect(accountPassword()(text)).toBe(message)
})

test('the messages name the field', () => {
  expect(accountPassword('New Password')('')).toBe('New Password is a required field')
})

test.each([
  ['ann.lee@shop.co', true],
  ['ANN@SHOP.TEST', true],
  ['a@[10.0.0.1]', true],
  ['"ann lee"@shop.test', true],
  [undefined, true],
  ['', false],
  ['ann..lee@shop.test', false],
  ['ann@shop.t', false],
  ['ann@shop', false],
  ['ann lee@shop.test', false],
  ['ann@shop.test ', false],
])('the e-mail address "%s" is right: %s', (text, isRight) => {
  expect(email(text)).toBe(isRight ? undefined : 'Please enter a valid email address')
})

test.each([
  ['+1 2345 6789', true],
  ['1234', true],
  ['123', false],
  ['+', false],
  ['123-4567', false],
  ['call 1234', false],
])('the phone number "%s" is right: %s', (text, isRight) => {
  expect(phone(text)).toBe(isRight ? undefined : 'Please enter a valid phone number')
})

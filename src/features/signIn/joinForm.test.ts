import { checkEmail, kJoinFormStart, validateJoinForm } from './joinForm'

const kSpecial = 'This field cannot contain special characters.'
const kEmail = 'Email must be a valid email'

test.each([
  ['firstName', '', 'First Name field is required'],
  ['firstName', 'Ana 2 $', undefined],
  ['firstName', 'Anne-Marie', kSpecial],
  ['firstName', "O'Neil", kSpecial],
  ['firstName', 'Zoë', kSpecial],
  ['email', '', 'Email field is required'],
  ['email', 'a@shop.test', kEmail],
  ['email', '.ana@shop.test', kEmail],
  ['email', 'ana.@shop.test', kEmail],
  ['email', 'ana@shop', kEmail],
  ['email', 'ana@shop.t', kEmail],
  ['email', 'an..a@shop.test', undefined],
  ['email', "o'neil+1@shop.co", undefined],
  ['password', '', 'Password field is required'],
  ['password', '12345678', 'Must contain at least one letter'],
  ['password', 'abcdefgh', 'Must contain at least one number'],
  ['password', 'abc1234', 'Must contain at least 8 characters'],
  ['password', 'abcd 1234', undefined],
  ['password', `a1${'x'.repeat(40)}`, undefined],
  ['password', `a1${'x'.repeat(41)}`, 'Must contain at less than 42 characters'],
] as const)('as %s "%s" gets: %s', (field, text, message) => {
  expect(validateJoinForm({ ...kJoinFormStart, [field]: text })[field]).toBe(message)
})

test.each([
  ['an..a@shop.test', false],
  ['ana@shop..test', false],
  [`${'x'.repeat(65)}@shop.test`, false],
  [`${'x'.repeat(64)}@shop.test`, true],
])('%s is sent: %s', (email, isSent) => {
  expect(checkEmail(email) === undefined).toBe(isSent)
})

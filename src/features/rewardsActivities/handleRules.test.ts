import { checkValidInstagramHandle, checkValidTwitterHandle } from './handleRules'

const start = expect.stringContaining('starting with @')
const length = expect.stringContaining('between')
const characters = expect.stringContaining('only letters')

test.each([
  ['ana.b', start, start],
  ['@', length, length],
  ['@ana', true, length],
  ['@an_4', true, true],
  ['@ana.b_4', true, characters],
  [`@${'a'.repeat(15)}`, true, true],
  [`@${'a'.repeat(16)}`, true, length],
  [`@${'a'.repeat(30)}`, true, length],
  [`@${'a'.repeat(31)}`, length, length],
  ['@ana-b', characters, characters],
  ['@anna ', characters, characters],
  ['@anné', characters, characters],
])('the handle "%s"', (handle, instagram, twitter) => {
  expect([checkValidInstagramHandle(handle), checkValidTwitterHandle(handle)]).toEqual([instagram, twitter])
})

import { compareVersions } from './compareVersions'

test.each([
  ['1.22.0', '1.21.0', 1],
  ['1.22', '1.22.0', 0],
  ['1.9.0', '1.22.0', -1],
  ['1.22.0', '1.21.0 (3)', 1],
])('%s against %s gives %i', (one, other, result) => {
  expect(compareVersions(one, other)).toBe(result)
})

test('what is no version cannot be compared', () => {
  expect(() => compareVersions('latest', '1.0')).toThrow()
})

import { readFileSync } from 'node:fs'
import { kRequiredKeys } from './requiredKeys'

test('the example file begins with the keys that must be there, and the README tells how many', () => {
  const example = Object.keys(JSON.parse(readFileSync('corvane.config.example.json', 'utf8')))
  expect(example.slice(0, kRequiredKeys.length)).toEqual(kRequiredKeys)
  const [, count, firstOptional] =
    /first (\d+) keys are required, those from `(\w+)` on/.exec(readFileSync('README.md', 'utf8')) ?? []
  expect([Number(count), firstOptional]).toEqual([kRequiredKeys.length, example[kRequiredKeys.length]])
})

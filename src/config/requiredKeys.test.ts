import { readFileSync } from 'node:fs'
import keys from '../../corvane.config.example.json'
import { kRequiredKeys } from './requiredKeys'

const example = Object.keys(keys)

test('the example file begins with the keys that must be there, and the README tells how many', () => {
  expect(example.slice(0, kRequiredKeys.length)).toEqual(kRequiredKeys)
  const [, count, firstOptional] =
    /first (\d+) keys are required, those from `(\w+)` on/.exec(readFileSync('README.md', 'utf8')) ?? []
  expect([Number(count), firstOptional]).toEqual([kRequiredKeys.length, example[kRequiredKeys.length]])
})

test('the guide tells what each key is for', () => {
  const guide = readFileSync('docs/guide.md', 'utf8')
  expect(example.filter((key) => !guide.includes(`\`${key}\``))).toEqual([])
})

import { mergeProductArraysFilo, mergeProductArraysWide } from './mergeProductArrays'

/** "-" stands for an entry that is missing. */
const entries = (letters: string) => [...letters].map((letter) => (letter === '-' ? null : letter))

test.each([
  { limit: 9, first: 'abc', second: 'XYZ', filo: 'aXbYcZ', wide: 'aYc' },
  { limit: 2, first: 'abc', second: 'XYZ', filo: 'aX', wide: 'aY' },
  { limit: 9, first: 'a', second: 'XYZ', filo: 'aXYZ', wide: 'aYZ' },
  { limit: 9, first: 'a-c', second: 'X-Z', filo: 'aX', wide: 'ac' },
  { limit: 9, first: '', second: '', filo: '', wide: '' },
])('up to $limit of "$first" and "$second"', ({ limit, first, second, filo, wide }) => {
  expect(mergeProductArraysFilo(limit, entries(first), entries(second)).join('')).toBe(filo)
  expect(mergeProductArraysWide(limit, entries(first), entries(second)).join('')).toBe(wide)
})

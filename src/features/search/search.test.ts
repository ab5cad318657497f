import { sandbox } from '@test/sandbox'
import { renderHook, waitFor } from '@testing-library/react-native'
import { findAlternatives } from './findAlternatives'
import { highlightStr } from './highlightStr'
import { useSuggestions } from './useSuggestions'

test.each([
  ['Dresses', 'dre', '[Dre]sses'],
  ['Dress Shirt Dress', 'dress', '[Dress] Shirt [Dress]'],
  ['Dresses', 'coat', 'Dresses'],
  ['St. John', '.', 'St[.] John'],
  ['Sizes (kids)', '(', 'Sizes [(]kids)'],
  [undefined, 'dre', ''],
])('in %p the typed %p stands out', (title, typed, marked) => {
  const pieces = highlightStr(title, typed)
  expect(pieces.map(({ str, isHighlight }) => (isHighlight ? `[${str}]` : str)).join('')).toBe(marked)
})

const group = (searchField: string, count: number) => ({
  searchField,
  value: Array.from({ length: count }, (_, index) => ({ text: `${searchField} ${index + 1}` })),
})
const answer = (word: string, brands: number, categories: number) => ({
  service: 'partner',
  operation: `GET /suggest?term=${word}`,
  status: 200,
  body: [
    group('Brand', brands),
    group('BrandCategory', categories),
    group('Category/Title', 0),
    group('Title', 0),
  ],
})

test.each([
  {
    what: 'brands fill the list, so that the second word is not asked for',
    answers: [answer('one', 6, 2)],
    keyword: 'one two',
    found: ['Brand 1', 'Brand 2', 'Brand 3', 'Brand 4'],
    asked: ['one'],
  },
  {
    what: 'what the first word leaves free goes to the second, and a third one is not asked for',
    answers: [answer('one', 1, 2), answer('two', 3, 0)],
    keyword: 'one two three',
    found: ['Brand 1', 'BrandCategory 1', 'BrandCategory 2', 'Brand 1'],
    asked: ['one', 'two'],
  },
  {
    what: 'a failure keeps what was found before it',
    answers: [answer('one', 0, 1), { service: 'partner', operation: 'GET /suggest?term=two', status: 500 }],
    keyword: 'one two',
    found: ['BrandCategory 1'],
    asked: ['one', 'two'],
  },
])('other searches for one without results: $what', async ({ answers, keyword, found, asked }) => {
  await sandbox.reset()
  for (const each of answers) await sandbox.fault(each)
  expect(await findAlternatives(keyword)).toEqual(found)
  const requests = await sandbox.requests('partner', 'GET /suggest')
  expect(requests.map(({ query }) => query.term)).toEqual(asked)
})

test.each([
  { what: 'stands for a category', typed: 'gowns', found: [true, undefined] },
  { what: 'names a color', typed: 'black', found: [true, undefined] },
  { what: 'only comes close', typed: 'frock', found: [true, undefined] },
  { what: 'means nothing', typed: 'qwzx', found: [false, []] },
  {
    what: 'is better left out',
    typed: 'xqzzy dress',
    found: [false, ['Dresses', 'Dress Shoes', 'Dress Shirts', 'Silk Dress']],
  },
])('nothing is suggested for a word that $what', async ({ typed, found }) => {
  await sandbox.reset()
  const options = { onlyLuxe: false, brandScreenSearch: false }
  const { result } = await renderHook(() => useSuggestions(typed, options))
  await waitFor(() => {
    const { hasOnlyProducts, alternatives } = result.current
    expect([hasOnlyProducts, alternatives]).toEqual(found)
  })
})

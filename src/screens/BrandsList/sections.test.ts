import { groupData, requestedSection } from './sections'

test.each([
  {
    titles: ['3.1 Lab', 'Zeta', 'adidas', 'Apple', 'Émile', 'zara'],
    sections: ['Z: zara, Zeta', 'A: adidas, Apple', '#: 3.1 Lab, Émile'],
  },
  { titles: ['acme', 'ACME', '& Sons', ''], sections: ['A: acme, ACME', '#: , & Sons'] },
  { titles: [], sections: [] },
])('$titles are grouped by their initials', ({ titles, sections }) => {
  const grouped = groupData(titles.map((title) => ({ id: title.toLowerCase(), title })))
  expect(grouped.map(({ key, brands }) => `${key}: ${brands.map(({ title }) => title).join(', ')}`)).toEqual(
    sections,
  )
})

test.each([
  { request: { direction: -1 }, active: 0, next: 0 },
  { request: { direction: 1 }, active: 1, next: 2 },
  { request: { direction: 1 }, active: 2, next: 2 },
  { request: { index: 9 }, active: 0, next: 2 },
  { request: {}, active: 1, next: 1 },
] as const)('of three sections $request leads from $active to $next', ({ request, active, next }) => {
  expect(requestedSection(request, active, 3)).toBe(next)
})

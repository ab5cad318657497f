import { sortBySize } from './sizeOrder'

test.each([
  ['Small, Medium, Large, X-Large, XS', 'Large, Small, Medium, X-Large, XS'],
  [
    'XX-Small, Extra Small, Small, Small/Medium, Medium/Large',
    'Small, Medium/Large, XX-Small, Small/Medium, Extra Small',
  ],
  ['9, 9.5, 10, 11', '10, 9, 11, 9.5'],
  ['0, 2, 4, 10', '0, 10, 2, 4'],
  ['8, 8 W, US 9 / EU 41', '8 W, US 9 / EU 41, 8'],
  ['XS, S, M, L, XXL, One Size, Petite', 'L, M, One Size, Petite, S, XS, XXL'],
  ['2XS, XS, S, M, L, XL, 2XL, 3XL', '2XL, 3XL, 2XS, S, XS, M, L, XL'],
  ['8x10, Large, 2X-Large, 3x Large', '3x Large, Large, 2X-Large, 8x10'],
  ['Small, Large, 1.2.3, Petite', 'Petite, 1.2.3, Small, Large'],
])('sizes come as %s', (sorted, given) => {
  const values = given.split(', ').map((value) => ({ name: value, value, available: true }))
  expect(
    sortBySize(values)
      .map(({ name }) => name)
      .join(', '),
  ).toBe(sorted)
})

import { getMeterWindow, placeGoals } from './pointGoals'

test.each([
  [-20, 0, 1000, '$10 off', '$20 off'],
  [499, 0, 1000, '$10 off', '$20 off'],
  [500, 500, 1500, '$20 off', '$30 off'],
  [1000, 1000, 2000, '$30 off', '$40 off'],
  [2600, 1000, 2000, '$30 off', '$40 off'],
])('%d points stand between %d and %d', (balance, min, max, middle, end) => {
  const window = getMeterWindow(balance)
  expect(window).toMatchObject({ min, max })
  expect(placeGoals(window.goals, min, max)).toMatchObject([
    { title: middle, position: 50 },
    { title: end, position: 100 },
  ])
})

test('a position of its own wins, and a goal beyond the bar is left out', () => {
  const goals = [
    { title: 'own', points: 900, position: 20 },
    { title: 'by points', points: 100, position: 120 },
    { title: 'beyond', points: 301 },
  ]
  expect(placeGoals(goals, 0, 300).map(({ position }) => position)).toEqual([20, 34])
})

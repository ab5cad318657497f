import { getAppSize } from '../appSize'
import { watchSight } from './sight'

type View = Parameters<typeof watchSight>[0]

test('a view that is waited for is heard of each time it comes into view', () => {
  jest.useFakeTimers()
  const place = { y: 20 }
  const view = {
    measureInWindow: (answer: (...box: number[]) => void) => answer(0, place.y, 100, 100),
  } as unknown as View
  const onSight = jest.fn()
  const stop = watchSight(view, onSight)
  const scrollTo = (y: number) => {
    place.y = y
    jest.advanceTimersByTime(1000)
    return onSight.mock.calls.length
  }
  const below = getAppSize().height + 10
  expect([20, below, below - 50, 30, -200, 0].map(scrollTo)).toEqual([0, 0, 1, 1, 1, 2])
  stop()
  expect(jest.getTimerCount()).toBe(0)
  jest.useRealTimers()
})

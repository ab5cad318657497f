import { act, renderHook } from '@testing-library/react-native'
import { retryPhotos, useAttempts } from './useAttempts'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

const draw = () => renderHook((uri: string) => useAttempts(uri), { initialProps: 'dress.png' })
type Photo = Awaited<ReturnType<typeof draw>>['result']

async function failFor(photo: Photo, failures: number) {
  const attempts = []
  for (let count = 0; count < failures; count += 1) {
    await act(() => photo.current.fail())
    await act(() => jest.advanceTimersByTime(1000))
    attempts.push(photo.current.attempt)
  }
  return attempts
}

test('a photo that fails is asked for four more times, and the next photo begins anew', async () => {
  const { result, rerender } = await draw()
  expect(await failFor(result, 5)).toEqual([1, 2, 3, 4, 4])
  await act(() => jest.advanceTimersByTime(60_000))
  expect(result.current).toMatchObject({ attempt: 4, isLost: true })
  await rerender('coat.png')
  expect(result.current).toMatchObject({ attempt: 0, isLost: false })
})

test('a lost photo begins anew when it may be there again, others go on as they are', async () => {
  const [lost, other] = [await draw(), await draw()]
  await failFor(lost.result, 5)
  await act(() => retryPhotos())
  expect([lost.result.current.attempt, other.result.current.attempt]).toEqual([5, 0])
  expect(await failFor(lost.result, 5)).toEqual([6, 7, 8, 9, 9])
  await lost.unmount()
  retryPhotos()
})

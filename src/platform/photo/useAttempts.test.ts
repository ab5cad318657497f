import { act, renderHook } from '@testing-library/react-native'
import { useAttempts } from './useAttempts'

test('a photo that fails is asked for four more times, and the next photo begins anew', async () => {
  jest.useFakeTimers()
  const { result, rerender } = await renderHook(useAttempts, { initialProps: 'dress.png' })
  const attempts = []
  for (let failures = 0; failures < 6; failures += 1) {
    await act(() => result.current.fail())
    await act(() => jest.advanceTimersByTime(1000))
    attempts.push(result.current.attempt)
  }
  expect(attempts).toEqual([1, 2, 3, 4, 4, 4])
  await rerender('coat.png')
  expect(result.current.attempt).toBe(0)
  jest.useRealTimers()
})

import { act, renderHook, waitFor } from '@testing-library/react-native'
import { useRefreshControl } from './useRefreshControl'

test('a refresh that fails ends like one that succeeds', async () => {
  const refresh = jest.fn().mockRejectedValue(new Error('no connection'))
  const { result } = await renderHook(() => useRefreshControl(refresh))
  const [control] = result.current
  await act(async () => control.props.onRefresh?.())
  expect(refresh).toHaveBeenCalledTimes(1)
  expect(result.current[2]).toBe(false)
})

test('the sign shows before a refresh started from code begins', async () => {
  let finish = () => {}
  const refresh = jest.fn(
    () =>
      new Promise<void>((resolve) => {
        finish = resolve
      }),
  )
  const { result } = await renderHook(() => useRefreshControl(refresh))
  await act(async () => void result.current[1]())
  expect(result.current[2]).toBe(true)
  await waitFor(() => expect(refresh).toHaveBeenCalledTimes(1))
  await act(async () => finish())
  expect(result.current[2]).toBe(false)
})

import { renderHook } from '@testing-library/react-native'
import { useComponentDidMount } from './hooks'

test('work that began with a component runs once, and its promise is no clean-up', async () => {
  const load = jest.fn(async () => 'loaded')
  const { rerender, unmount } = await renderHook(() => useComponentDidMount(() => load()))
  await rerender({})
  await unmount()
  expect(load).toHaveBeenCalledTimes(1)
})

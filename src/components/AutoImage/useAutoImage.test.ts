/*
 * Checks the size worked out for one picture under several limits. `Image.getSize` is mocked so
 * that its answer comes when the test calls `measure`.
 */
import { act, renderHook } from '@testing-library/react-native'
import { Image } from 'react-native'
import { useAutoImage } from '.'

let measure = () => {}
jest.spyOn(Image, 'getSize').mockImplementation((_uri, success) => {
  measure = () => success?.(400, 200)
  return Promise.resolve({ width: 400, height: 200 })
})

// A limit of 0 counts as none, and limits beyond the natural size enlarge the picture: 800 / 400
// is a scale of 2.
test.each([
  [
    [100, 100],
    [100, 50],
  ],
  [
    [100, undefined],
    [100, 50],
  ],
  [
    [undefined, 100],
    [200, 100],
  ],
  [
    [0, 0],
    [400, 200],
  ],
  [
    [800, 800],
    [800, 400],
  ],
] as const)('a picture of 400 by 200 within %j is drawn at %j', async (limits, size) => {
  const { result } = await renderHook(() => useAutoImage({ uri: 'https://shop.test/a.png' }, [...limits]))
  expect(result.current).toEqual([0, 0])
  await act(async () => measure())
  expect(result.current).toEqual(size)
})

/*
 * Drags the sheet with a simulated finger or presses its close button, and counts the calls of
 * `onClose`. Fake timers carry the animations to their end without real waiting.
 */
import { act, render, screen, userEvent } from '@testing-library/react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { createGestureController } from 'react-native-gesture-handler/jest-utils'
import { BottomSheet } from '.'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

const onClose = jest.fn()
async function drawSheet() {
  // The mock is shared by the tests, so its count has to start anew with each sheet.
  onClose.mockClear()
  await render(
    <GestureHandlerRootView>
      <BottomSheet title="Pending points" onClose={onClose} />
    </GestureHandlerRootView>,
  )
}

// Closing takes a downward speed above 300 and a path that goes further down than sideways. At a
// speed of 500, 100 down closes the sheet, but 100 down with 200 to the side does not.
test.each([
  { release: 'slowly', velocityY: 200, closes: 0 },
  { release: 'with a throw downwards', velocityY: 500, closes: 1 },
  { release: 'with a throw upwards', velocityY: -900, closes: 0 },
  { release: 'far to the side', velocityY: 500, translationX: -200, closes: 0 },
])('a sheet dragged down and let go $release closes $closes times', async ({ closes, ...end }) => {
  await drawSheet()
  // Finds the pan gesture by the `testID` it is given in `useDismissal`.
  const finger = createGestureController('sheet')
  await act(async () => {
    finger.begin()
    finger.activate()
    finger.update({ translationY: 100 })
    finger.end({ translationX: 0, translationY: 100, ...end })
    jest.advanceTimersByTime(1000)
  })
  expect(onClose).toHaveBeenCalledTimes(closes)
})

test('the close button closes it once, after the fade', async () => {
  await drawSheet()
  const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime })
  await user.press(screen.getByRole('button', { name: 'Close' }))
  // This press comes while the sheet is already leaving and must not lead to a second call.
  await user.press(screen.getByRole('button', { name: 'Close' }))
  await act(() => jest.advanceTimersByTimeAsync(1000))
  expect(onClose).toHaveBeenCalledTimes(1)
})

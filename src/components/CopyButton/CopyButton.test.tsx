/*
 * Checks the button's label against the outcome of the clipboard write, which is replaced per
 * test. Fake timers let the notice run out without real waiting.
 */
import { act, render, screen, userEvent } from '@testing-library/react-native'
import * as clipboard from 'expo-clipboard'
import { CopyButton } from '.'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

const write = jest.spyOn(clipboard, 'setStringAsync')

test('it says that the text was copied once it was, for a moment', async () => {
  // A promise resolved by hand holds the write open, so the label can be checked before it
  // finishes.
  const { promise, resolve } = Promise.withResolvers<boolean>()
  write.mockReturnValueOnce(promise)
  await render(<CopyButton text="https://shop.test/ben" />)
  // Without advanceTimers the user events would wait on the faked clock.
  const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime })
  await user.press(screen.getByText('COPY'))
  expect(screen.getByText('COPY')).toBeOnTheScreen()

  await act(async () => resolve(true))
  // Pressing during the notice must not write again, hence one call below.
  await user.press(screen.getByText('COPIED'))
  expect(write).toHaveBeenCalledTimes(1)
  expect(write).toHaveBeenCalledWith('https://shop.test/ben')

  await act(() => jest.advanceTimersByTimeAsync(1500))
  expect(screen.getByText('COPY')).toBeOnTheScreen()
})

test('it does not claim a copy that the system refused', async () => {
  // The promise fulfils with false instead of rejecting.
  write.mockResolvedValueOnce(false)
  await render(<CopyButton text="a" />)
  await userEvent.setup({ advanceTimers: jest.advanceTimersByTime }).press(screen.getByText('COPY'))
  expect(screen.getByText('COPY')).toBeOnTheScreen()
})

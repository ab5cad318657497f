/*
 * Presses buttons whose work is settled by hand, and checks the label, the spinner, the haptics
 * and the disabled look along the way.
 */
import { render, screen, userEvent } from '@testing-library/react-native'
import * as haptics from 'expo-haptics'
import { Button } from '.'

const notify = jest.spyOn(haptics, 'notificationAsync').mockResolvedValue()

/**
 * The promise stays open until the test calls `resolve` or `reject`, so the state in between can
 * be examined. Repeated presses get the same promise, settled or not.
 */
function pendingWork() {
  const { promise, resolve, reject } = Promise.withResolvers<void>()
  return { onPress: jest.fn(() => promise), resolve, reject }
}

test('a working button shows its spinner and takes no further presses', async () => {
  const work = pendingWork()
  await render(<Button tx="common.save" enableLoading onPress={work.onPress} />)
  const user = userEvent.setup()
  await user.press(screen.getByText('Save'))

  expect(screen.queryByText('Save')).toBeNull()
  // The visible label is gone, yet the button keeps "Save" as its accessible name. It is busy but
  // not disabled, so the press does arrive and is dropped by the handler.
  await user.press(screen.getByRole('button', { name: 'Save', busy: true }))
  expect(work.onPress).toHaveBeenCalledTimes(1)

  work.resolve()
  await user.press(await screen.findByText('Save'))
  expect(work.onPress).toHaveBeenCalledTimes(2)
})

test('a failure stays in the button, felt by the shopper when asked for', async () => {
  const work = pendingWork()
  await render(<Button text="Pay" enableLoading useHaptics onPress={work.onPress} />)
  await userEvent.press(screen.getByText('Pay'))
  work.reject(new Error('refused'))
  // The label is back, so a rejection ends the pending state just as a success does.
  expect(await screen.findByText('Pay')).toBeOnTheScreen()
  expect(notify).toHaveBeenCalledTimes(1)
  expect(notify).toHaveBeenCalledWith('error')
})

test('a disabled button looks inactive and cannot be pressed', async () => {
  const onPress = jest.fn()
  await render(
    <Button accessibilityTx="a11y.ui.goBack" accessibilityLabel="Away" disabled onPress={onPress} />,
  )
  // `accessibilityTx` wins over `accessibilityLabel`, so the name is not "Away".
  const button = screen.getByRole('button', { name: 'Go Back' })
  await userEvent.press(button)
  expect(onPress).not.toHaveBeenCalled()
  // The color comes from the default `disabledType`, which is laid over that of the button's own
  // type.
  expect(button).toHaveStyle({ backgroundColor: '#D8D8D8' })
})

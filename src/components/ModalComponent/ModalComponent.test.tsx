import { act, render, screen, userEvent } from '@testing-library/react-native'
import { createGestureController } from 'react-native-gesture-handler/jest-utils'
import { Text } from '../Text'
import { ModalComponent } from './ModalComponent'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

const pass = (milliseconds: number) => act(async () => jest.advanceTimersByTime(milliseconds))

test('a sheet leaves 100 ms after its owner hides it, and says so when it is down', async () => {
  const onFinished = jest.fn()
  // Like most owners, this one has nothing to show any more once it closes the sheet.
  const sheet = (visible: boolean) => (
    <ModalComponent visible={visible} onModalAnimationFinished={onFinished}>
      {visible && <Text text="Sizes" />}
    </ModalComponent>
  )
  const { rerender } = await render(sheet(true))
  expect(screen.getByText('Sizes')).toBeOnTheScreen()
  await pass(2000)
  expect(onFinished.mock.calls).toEqual([[true]])

  await rerender(sheet(false))
  await pass(99)
  expect(screen.getByText('Sizes')).toBeOnTheScreen()
  await pass(1)
  expect(screen.queryByText('Sizes')).toBeNull()
  await pass(2000)
  expect(onFinished.mock.calls).toEqual([[true], [false]])
})

test('a press beside the sheet and its close button ask the owner to close it', async () => {
  const onRequestClose = jest.fn()
  await render(<ModalComponent visible topBarTitleTx="notFound.title" onRequestClose={onRequestClose} />)
  const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime })
  await user.press(screen.getByLabelText('Close the modal!'))
  await user.press(screen.getByRole('button', { name: 'Close' }))
  expect(onRequestClose).toHaveBeenCalledTimes(2)
})

test.each([
  { way: 'down', over: { x: 2, y: 40 }, to: { x: 5, y: 80 }, closes: 1 },
  { way: 'down and up again', over: { x: 0, y: 80 }, to: { x: 0, y: 4 }, closes: 1 },
  { way: 'down a little and far up', over: { x: 1, y: 20 }, to: { x: 6, y: -200 }, closes: 1 },
  { way: 'to the side', over: { x: -3, y: 12 }, to: { x: -150, y: 40 }, closes: 0 },
  { way: 'up', over: { x: 0, y: -40 }, to: { x: 0, y: -80 }, closes: 0 },
])('a sheet dragged $way is asked to close $closes times', async ({ over, to, closes }) => {
  const onRequestClose = jest.fn()
  await render(<ModalComponent visible canDragToDismiss onRequestClose={onRequestClose} />)
  const finger = createGestureController('sheet')
  await act(async () => {
    finger.begin()
    finger.activate()
    for (const { x, y } of [over, to]) finger.update({ translationX: x, translationY: y })
    finger.end()
    jest.advanceTimersByTime(0)
  })
  expect(onRequestClose).toHaveBeenCalledTimes(closes)
})

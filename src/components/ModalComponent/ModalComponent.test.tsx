import { act, render, screen, userEvent } from '@testing-library/react-native'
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

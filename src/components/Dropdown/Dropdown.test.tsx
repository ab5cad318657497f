/*
 * Drives the dropdown through a form callback that records its calls. Since value stays as the
 * test passes it, choices are seen in those calls and not in the field.
 */
import { render, screen, userEvent } from '@testing-library/react-native'
import { Dropdown } from '.'

const setField = jest.fn()
const field = {
  title: 'Channel',
  placeholder: 'Choose',
  options: [
    { value: 'tiktok', label: 'TikTok' },
    { value: 'youtube', label: 'YouTube' },
  ],
  formFieldName: 'channel',
  onChangeField: setField,
}
// The mock is shared, so calls of one test would otherwise count in the next.
beforeEach(() => setField.mockClear())

test('a choice is written to the form and closes the list', async () => {
  await render(<Dropdown {...field} value="tiktok" required />)
  expect(screen.getByText('Channel*')).toBeOnTheScreen()
  await userEvent.press(screen.getByText('TikTok'))
  await userEvent.press(screen.getByText('YouTube'))
  // One call in all: a known start value causes no clearing call.
  expect(setField.mock.calls).toEqual([['channel', 'youtube']])
  // The field still shows TikTok, so YouTube could come only from the open list.
  expect(screen.queryByText('YouTube')).toBeNull()
})

test('a value that is no choice leaves the form, and only the first error of a touched field shows', async () => {
  const errors = ['Channel is required', 'Channel is unknown']
  await render(<Dropdown {...field} value="fax" errorsMessage={errors} />)
  // No option has the value fax, so the form gets an empty string.
  expect(setField.mock.calls).toEqual([['channel', '']])
  expect(screen.getByText('Choose')).toBeOnTheScreen()
  expect(screen.queryByText(errors[0]!)).toBeNull()

  await screen.rerender(<Dropdown {...field} value="fax" errorsMessage={errors} touched disabled />)
  expect(screen.getByText(errors[0]!)).toBeOnTheScreen()
  expect(screen.queryByText(errors[1]!)).toBeNull()
  // Disabled, the field must not open.
  await userEvent.press(screen.getByText('Choose'))
  expect(screen.queryByText('TikTok')).toBeNull()
})

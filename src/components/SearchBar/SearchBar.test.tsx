/*
 * Types into the search bar as a shopper would and checks what each way of ending the search
 * reports.
 */
import { render, screen, userEvent } from '@testing-library/react-native'
import { SearchBar } from './SearchBar'

test('submits, clears and cancels what was typed', async () => {
  const onChange = jest.fn()
  const onSubmit = jest.fn()
  const onCancel = jest.fn()
  await render(<SearchBar showCancel onChange={onChange} onSubmit={onSubmit} onCancel={onCancel} />)
  const user = userEvent.setup()
  const field = screen.getByLabelText('Search Bar')

  await user.type(field, 'dress', { submitEditing: true })
  expect(onSubmit).toHaveBeenCalledWith('dress')
  // The button's name also holds the typed text, so only its beginning is matched.
  await user.press(screen.getByRole('button', { name: /^Clear/ }))
  expect(onChange).toHaveBeenLastCalledWith('')
  expect(screen.queryByRole('button', { name: /^Clear/ })).toBeNull()

  await user.type(field, 'coat')
  // Forgets the calls made by typing, so that the last check sees only those made by cancelling,
  // which empties the field without calling `onChange`.
  onChange.mockClear()
  await user.press(screen.getByRole('button', { name: 'Cancel Search' }))
  expect(field).toHaveDisplayValue('')
  expect(onCancel).toHaveBeenCalledTimes(1)
  expect(onChange).not.toHaveBeenCalled()
})

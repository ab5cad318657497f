import { act, render, renderHook, screen, userEvent } from '@testing-library/react-native'
import { useState } from 'react'
import { PasswordInput } from '../PasswordInput'
import { FormTextInput, type FormTextInputProps } from './FormTextInput'
import { useTextInput } from './useTextInput'

function Form(props: FormTextInputProps) {
  const [value, setValue] = useState('')
  return <FormTextInput title="Field" value={value} onChangeField={(_, text) => setValue(text)} {...props} />
}

test.each([
  { formFieldName: 'postalCode', typed: '12-345-6789', kept: '12345-6789' },
  { formFieldName: 'postalCode', typed: '12345-', kept: '12345' },
  { formFieldName: 'phone', typed: '(555) 123-4567 ext 9', kept: '5551234567' },
  { formFieldName: 'phone', typed: '+1 555 123 4567', kept: '5551234567' },
  { formFieldName: 'city', typed: 'St. Paul-1', kept: 'St. Paul-1' },
])('$typed becomes $kept in a field for $formFieldName', async ({ formFieldName, typed, kept }) => {
  await render(<Form formFieldName={formFieldName} />)
  await userEvent.setup().paste(screen.getByLabelText('Field'), typed)
  expect(screen.getByLabelText('Field')).toHaveDisplayValue(kept)
})

test.each([
  { props: { touched: false }, shown: false },
  { props: { touched: true }, shown: true },
  { props: { disabledValidateOnTouch: true }, shown: true },
])('with $props an error is shown: $shown', async ({ props, shown }) => {
  await render(<Form errorsMessage={['Too short', 'No digit']} {...props} />)
  expect(screen.queryAllByText('Too short')).toHaveLength(shown ? 1 : 0)
  expect(screen.queryByText('No digit')).toBeNull()
})

test('a field keeps its title for who listens, whatever was typed', async () => {
  await render(<Form formFieldName="city" />)
  await userEvent.setup().paste(screen.getByLabelText('Field'), 'Dallas')
  expect(screen.getByDisplayValue('Dallas')).toHaveProp('accessibilityHint', 'Field')
})

test('return leads to the next field', async () => {
  const focus = jest.fn()
  await render(<Form nextInputFocus={{ current: { focus } }} />)
  await userEvent.setup().type(screen.getByLabelText('Field'), 'a', { submitEditing: true })
  expect(focus).toHaveBeenCalledTimes(1)
})

test('a password is masked again when its field is left', async () => {
  await render(<PasswordInput title="Password" value="secret" />)
  const user = userEvent.setup()
  await user.press(screen.getByRole('button', { name: 'Show Password' }))
  expect(screen.getByLabelText('Password').props.secureTextEntry).toBe(false)
  await user.type(screen.getByLabelText('Password'), 'x') // ends by leaving the field
  expect(screen.getByLabelText('Password').props.secureTextEntry).toBe(true)
})

test('a field on its own tells of an error once it was left, and takes a right text at once', async () => {
  const schema = (text: string) => (text.includes('@') ? undefined : 'No email address')
  const { result } = await renderHook(() => useTextInput('', schema))
  expect(result.current).toMatchObject({ touched: false, errorsMessage: 'No email address' })
  await act(async () => result.current.onBlur())
  expect(result.current.touched).toBe(true)
  await act(async () => result.current.onChangeText('ben@shop.test'))
  expect(result.current).toMatchObject({ value: 'ben@shop.test', touched: true, errorsMessage: undefined })
})

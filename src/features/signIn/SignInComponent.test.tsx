import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, render, screen, userEvent } from '@testing-library/react-native'
import * as SecureStore from 'expo-secure-store'
import { SignInComponent } from './SignInComponent'

const Stack = createNativeStackNavigator()

async function show() {
  let answer = (_email: string | null) => {}
  jest.spyOn(SecureStore, 'getItemAsync').mockReturnValue(
    new Promise((resolve) => {
      answer = resolve
    }),
  )
  await render(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="sign-in">
          {() => (
            <SignInComponent
              onLogin={jest.fn()}
              onCreateAccountPress={jest.fn()}
              onForgotPassword={jest.fn()}
            />
          )}
        </Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  )
  return () => act(async () => answer('ana@shop.test'))
}

test('the e-mail address of the last sign-in is filled in', async () => {
  const answer = await show()
  await answer()
  expect(screen.getByLabelText('Email')).toHaveDisplayValue('ana@shop.test')
})

test('it does not replace what the shopper has typed meanwhile', async () => {
  const answer = await show()
  await userEvent.type(screen.getByLabelText('Password'), 'Pass')
  await answer()
  expect(screen.getByLabelText('Email')).toHaveDisplayValue('')
  expect(screen.getByLabelText('Password')).toHaveDisplayValue('Pass')
})

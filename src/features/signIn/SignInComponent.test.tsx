import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { AppFrame } from '@test/render'
import { sandbox } from '@test/sandbox'
import { act, render, screen, userEvent, waitFor } from '@testing-library/react-native'
import * as SecureStore from 'expo-secure-store'
import { login } from '@/store/account/accountActionFunctions'
import { selectIsAccountLoading } from '@/store/selectors'
import { appStore } from '@/store/store'
import { SignInComponent } from './SignInComponent'
import { SignInForm } from './SignInForm'

afterEach(() => jest.restoreAllMocks())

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

test('a form does not tell what was wrong with an entry in another one', async () => {
  const operation = 'customerAccessTokenCreate'
  await sandbox.fault({ service: 'commerce', operation, hold: true, status: 500, times: 1 })
  await render(
    <AppFrame store={appStore}>
      <SignInForm onSuccess={jest.fn()} onCreateAccountPress={jest.fn()} onForgotPassword={jest.fn()} />
    </AppFrame>,
  )
  await userEvent.type(screen.getByLabelText('Email'), 'ana@shop.test')
  await userEvent.type(screen.getByLabelText('Password'), 'Passw0rd1')
  await userEvent.press(screen.getByRole('button', { name: 'Sign In' }))
  await waitFor(async () => expect(await sandbox.requests('commerce', operation)).toHaveLength(1))
  await act(() => expect(login(appStore.dispatch, 'ben@shop.test', 'wrong')).rejects.toThrow())
  expect(screen.queryByText('Incorrect email or password')).toBeNull()
  await screen.unmount()
  await sandbox.endFaults()
  await waitFor(() => expect(selectIsAccountLoading(appStore.getState())).toBe(false))
})

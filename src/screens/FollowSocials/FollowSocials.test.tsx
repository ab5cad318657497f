import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { ScreenName } from '@/navigation'
import { DatoClientProvider } from '@/services/dato'
import { setupStore } from '@/store/store'
import { FollowSocials } from './FollowSocials'

const Stack = createNativeStackNavigator()

test('without an address there is nothing to find', async () => {
  await render(
    <Provider store={setupStore()}>
      <DatoClientProvider>
        <NavigationContainer>
          <Stack.Navigator>
            <Stack.Screen name={ScreenName.FollowSocials} component={FollowSocials} />
          </Stack.Navigator>
        </NavigationContainer>
      </DatoClientProvider>
    </Provider>,
  )
  expect(await screen.findByText('Not Found')).toBeOnTheScreen()
})

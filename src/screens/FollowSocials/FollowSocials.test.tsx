import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { AppFrame } from '@test/render'
import { render, screen } from '@testing-library/react-native'
import { ScreenName } from '@/navigation'
import { FollowSocials } from './FollowSocials'

const Stack = createNativeStackNavigator()

test('without an address there is nothing to find', async () => {
  await render(
    <AppFrame>
      <Stack.Navigator>
        <Stack.Screen name={ScreenName.FollowSocials} component={FollowSocials} />
      </Stack.Navigator>
    </AppFrame>,
  )
  expect(await screen.findByText('Not Found')).toBeOnTheScreen()
})

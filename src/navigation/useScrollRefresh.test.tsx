/*
 * Mounts a real tab navigator with a list in a nested stack, then drives it by scroll events and
 * tab presses to see when a press scrolls up and when it refreshes. The steps share one mock and
 * build on each other: the offset left by the last scroll decides what the next press does.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { fireEvent, render, screen, userEvent } from '@testing-library/react-native'
import { FlatList, Text } from 'react-native'
import { useScrollRefresh } from './useScrollRefresh'

const Tabs = createBottomTabNavigator()
const Stack = createNativeStackNavigator()
const refresh = jest.fn()

function Feed() {
  const [list, onScroll] = useScrollRefresh<FlatList>(refresh)
  return (
    <FlatList
      ref={list}
      testID="feed"
      onScroll={onScroll}
      data={['News']}
      renderItem={() => <Text>News</Text>}
    />
  )
}
/**
 * The hook listens on the parent of the screen's navigation, so a stack has to stand between the
 * list and the tabs.
 */
const FeedTab = () => (
  <Stack.Navigator>
    <Stack.Screen name="Feed" component={Feed} />
  </Stack.Navigator>
)

test('the tab of a list leads to its top, and asks for what is new there', async () => {
  // The mock moves nothing and sends no scroll event, so the offset stays at 500 until the test
  // itself scrolls to 0.
  const scrollToOffset = jest.spyOn(FlatList.prototype, 'scrollToOffset').mockImplementation()
  await render(
    <NavigationContainer>
      <Tabs.Navigator screenOptions={{ lazy: false }}>
        <Tabs.Screen name="Feeds" component={FeedTab} options={{ tabBarButtonTestID: 'feeds' }} />
        <Tabs.Screen name="Other" options={{ tabBarButtonTestID: 'other' }}>
          {() => null}
        </Tabs.Screen>
      </Tabs.Navigator>
    </NavigationContainer>,
  )
  const scrollTo = (y: number) =>
    fireEvent.scroll(screen.getByTestId('feed'), { nativeEvent: { contentOffset: { y } } })
  const press = (tab: string) => userEvent.press(screen.getByTestId(tab))

  await scrollTo(500)
  await press('feeds')
  expect(scrollToOffset).toHaveBeenCalledWith({ offset: 0, animated: true })
  expect(refresh).not.toHaveBeenCalled()
  await scrollTo(0)
  await press('feeds')
  expect(refresh).toHaveBeenCalledTimes(1)

  await press('other')
  // The feed is not focused yet when this press is announced, so it only switches tabs and the
  // count stays at 1.
  await press('feeds')
  expect(refresh).toHaveBeenCalledTimes(1)
})

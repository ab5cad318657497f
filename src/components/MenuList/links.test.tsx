import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { useRoute } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { AppFrame } from '@test/render'
import { act, render, screen, userEvent, waitFor } from '@testing-library/react-native'
import { Linking } from 'react-native'
import { getModalParams } from '@/navigation/modals'
import { AppTabs, BottomTabsName, ModalName, ScreenName } from '@/navigation/names'
import { navigationRef } from '@/navigation/navigationRef'
import { InlineLink } from '../InlineLink'
import { Link } from '../Link'
import { Text } from '../Text'
import { MenuList } from './MenuList'
import { externalDest, type MenuItem, webviewDest } from './menuItems'

const onPress = jest.fn()
const callback = jest.fn()

const items: MenuItem[] = [
  { name: 'web', title: () => 'Privacy', destination: webviewDest('/policies/privacy') },
  { name: 'out', title: 'Careers', destination: externalDest('https://jobs.test/') },
  { name: 'modal', title: 'Phone', destination: ModalName.WebView },
  { name: 'both', title: 'Contact', destination: ScreenName.ContactUs, callback },
  { name: 'call', title: 'Sign Out', callback },
  { name: 'members', title: 'Returns', onlyAuthenticated: true },
]

const Start = () => (
  <>
    <InlineLink to="/pages/about-kvo" text="About" onPress={onPress} />
    <InlineLink to={ModalName.WebView} text="Open modal" />
    <Link title="Contact link" to="account/contact-us" onPress={onPress} />
    <MenuList items={items} onPress={onPress} />
  </>
)
const Target = () => <Text text={JSON.stringify(useRoute().params)} />
const Modal = () => <InlineLink to="/pages/terms" text="Terms" />

const Root = createNativeStackNavigator()
const Tab = createBottomTabNavigator()
const Stack = createNativeStackNavigator()

const AccountStack = () => (
  <Stack.Navigator>
    <Stack.Screen name="start" component={Start} />
    <Stack.Screen name={ScreenName.WebView} component={Target} />
    <Stack.Screen name={ScreenName.ContactUs} component={Target} />
  </Stack.Navigator>
)
const Tabs = () => (
  <Tab.Navigator>
    <Tab.Screen name={AppTabs.ACCOUNT_TAB} component={AccountStack} />
  </Tab.Navigator>
)

const user = userEvent.setup()
const press = (text: string) => user.press(screen.getByText(text))
const shownRoute = () => navigationRef.getCurrentRoute()

beforeEach(async () => {
  jest.clearAllMocks()
  await render(
    <AppFrame navigation={navigationRef}>
      <Root.Navigator>
        <Root.Screen name={BottomTabsName} component={Tabs} />
        <Root.Screen name={ModalName.WebView} component={Modal} />
      </Root.Navigator>
    </AppFrame>,
  )
})

test.each([
  { text: 'About', name: ScreenName.WebView, params: { title: 'About', uri: '/pages/about-kvo' }, told: 0 },
  {
    text: 'Privacy',
    name: ScreenName.WebView,
    params: { title: 'Privacy', uri: '/policies/privacy' },
    told: 1,
  },
  { text: 'Contact', name: ScreenName.ContactUs, params: { title: 'Contact' }, told: 1 },
  { text: 'Contact link', name: ScreenName.ContactUs, params: {}, told: 1 },
  { text: 'Phone', name: ModalName.WebView, params: {}, told: 0 },
])('"$text" leads to $name', async ({ text, name, params, told }) => {
  await press(text)
  await waitFor(() => expect(shownRoute()).toMatchObject({ name, params }))
  expect(onPress).toHaveBeenCalledTimes(told)
  expect(callback).not.toHaveBeenCalled()
})

test('a row without a destination runs its callback; one for members is not shown to a guest', async () => {
  await press('Sign Out')
  expect(callback).toHaveBeenCalledTimes(1)
  expect(onPress).not.toHaveBeenCalled()
  expect(screen.queryByText('Returns')).toBeNull()
})

test('an address outside the app opens in the system', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue()
  await press('Careers')
  expect(openURL).toHaveBeenCalledWith('https://jobs.test/')
})

test('a web page linked in a modal opens in a modal too', async () => {
  await press('Open modal')
  await act(async () => undefined)
  await press('Terms')
  const { name, params } = shownRoute() as { name: string; params: { modalId: string } }
  expect(name).toBe(ModalName.WebView)
  expect(getModalParams(params.modalId)).toEqual({ title: 'Terms', uri: '/pages/terms' })
})

import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { captureException } from '@sentry/react-native'
import { AppFrame } from '@test/render'
import { act, render, screen, userEvent, waitFor } from '@testing-library/react-native'
import { useEffect } from 'react'
import { Text } from 'react-native'
import { accountActions } from '@/store/account/accountSlice'
import { appStore } from '@/store/store'
import { mayPress } from './doubleTap'
import { makeModal } from './makeModal'
import { makeScreen } from './makeScreen'
import { showModal } from './modals'
import { AppTabs, BottomTabsName, ModalName, ScreenName } from './names'
import { getActiveTab, navigationRef } from './navigationRef'
import { showScreen, useAppNavigation } from './useAppNavigation'

const Root = createNativeStackNavigator()
const Tabs = createBottomTabNavigator()
const Stack = createNativeStackNavigator()

let navigation: ReturnType<typeof useAppNavigation>
const Page = makeScreen(() => {
  const ownNavigation = useAppNavigation()
  useEffect(() => {
    navigation = ownNavigation
  }, [ownNavigation])
  return <Text>Page</Text>
})
const MembersPage = makeScreen(() => <Text>For members</Text>, undefined, true)
const SignIn = makeModal(({ reject }) => <Text onPress={reject}>Sign in?</Text>)

const HomeTab = () => (
  <Stack.Navigator>
    <Stack.Screen name={ScreenName.Home} component={Page} />
    <Stack.Screen name={ScreenName.Landing} component={Page} />
  </Stack.Navigator>
)
const AccountTab = () => (
  <Stack.Navigator>
    <Stack.Screen name={ScreenName.AccountDetails} component={Page} />
    <Stack.Screen name={ScreenName.Orders} component={MembersPage} />
  </Stack.Navigator>
)
const ShopTab = () => (
  <Stack.Navigator>
    <Stack.Screen name={ScreenName.Shop} component={Page} />
    <Stack.Screen name={ScreenName.Rewards} component={MembersPage} />
  </Stack.Navigator>
)
const AllTabs = () => (
  <Tabs.Navigator screenOptions={{ lazy: false }}>
    <Tabs.Screen name={AppTabs.HOME_TAB} component={HomeTab} />
    <Tabs.Screen name={AppTabs.ACCOUNT_TAB} component={AccountTab} />
    <Tabs.Screen name={AppTabs.SHOP_TAB} component={ShopTab} />
  </Tabs.Navigator>
)

const openApp = () =>
  render(
    <AppFrame store={appStore} navigation={navigationRef}>
      <Root.Navigator>
        <Root.Screen name={BottomTabsName} component={AllTabs} />
        <Root.Screen name={ModalName.SignInOptions} component={SignIn} />
      </Root.Navigator>
    </AppFrame>,
  )

const openMembersPage = async () => {
  await openApp()
  await act(() => showScreen(ScreenName.Orders, {}, AppTabs.ACCOUNT_TAB))
}

test.each([
  ['its own button', () => userEvent.press(screen.getByText('Sign in?'))],
  ['the system', () => act(() => navigationRef.goBack())],
])('a guest who leaves the sign-in by %s is led from the members’ page to Home', async (_, leave) => {
  await openMembersPage()
  expect(screen.getAllByText('Sign in?')).toHaveLength(1)
  await leave()
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe(ScreenName.Home))
  expect(screen.queryByText('Sign in?')).toBeNull()
  expect(getActiveTab()).toBe(AppTabs.HOME_TAB)
  await act(() => navigationRef.navigate(BottomTabsName, { screen: AppTabs.ACCOUNT_TAB }))
  expect(navigationRef.getCurrentRoute()?.name).toBe(ScreenName.AccountDetails)
})

test('the members’ page that asked in vain does not wait in its tab', async () => {
  await openApp()
  await act(() => showScreen(ScreenName.Rewards, {}, AppTabs.SHOP_TAB))
  await userEvent.press(screen.getByText('Sign in?'))
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe(ScreenName.Home))
  await act(() => navigationRef.navigate(BottomTabsName, { screen: AppTabs.SHOP_TAB }))
  expect(navigationRef.getCurrentRoute()?.name).toBe(ScreenName.Shop)
})

test.each([
  ['another page', ScreenName.Rewards, AppTabs.SHOP_TAB],
  ['the same page', ScreenName.Orders, AppTabs.ACCOUNT_TAB],
])('a link to %s that comes in meanwhile leads there', async (_, name, tab) => {
  await openMembersPage()
  await act(() => showScreen(name, { id: 'linked' }, tab))
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe(ModalName.SignInOptions))
  const tabs = navigationRef.getRootState()?.routes[0]?.state
  const pages = tabs?.routes[tabs.index ?? 0]?.state?.routes
  expect(pages?.map(({ params }) => params)).toEqual([undefined, { id: 'linked' }])
  await userEvent.press(screen.getByText('Sign in?'))
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe(ScreenName.Home))
})

test('pressed again before it is there, a page or modal opens once', async () => {
  await openApp()
  const answers = await act(async () => {
    navigation.push(ScreenName.Landing, { landingId: 'a' })
    navigation.push(ScreenName.Landing, { landingId: 'a' })
    return [1, 2].map(() => showModal(ModalName.SignInOptions, { onPostLogin: () => undefined }))
  })
  await userEvent.press(screen.getByText('Sign in?'))
  for (const answer of answers) await expect(answer).rejects.toBeUndefined()
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe(ScreenName.Landing))
  await act(() => navigationRef.goBack())
  expect(navigationRef.getCurrentRoute()?.name).toBe(ScreenName.Home)
})

test('a page that is left late goes from below the one in view', async () => {
  await openApp()
  const open = async (landingId: string) => {
    await act(() => navigation.push(ScreenName.Landing, { landingId }))
    await waitFor(() => expect(navigationRef.getCurrentRoute()?.params).toEqual({ landingId }))
    return navigation
  }
  const first = await open('a')
  await open('b')
  await act(() => first.pop())
  expect(navigationRef.getCurrentRoute()?.params).toEqual({ landingId: 'b' })
  await act(() => navigationRef.goBack())
  expect(navigationRef.getCurrentRoute()?.name).toBe(ScreenName.Home)
})

test('the second tap of a double tap does not reach the page that the first one has opened', async () => {
  await openApp()
  const press = (x: number, time: number) => mayPress({ x, y: 0, time })
  expect([press(0, 0), press(0, 100)]).toEqual([true, true]) // nothing has opened
  await act(() => navigation.push(ScreenName.Landing, { landingId: 'a' }))
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe(ScreenName.Landing))
  expect([press(10, 400), press(200, 450)]).toEqual([false, true])
  await act(() => navigationRef.goBack())
  expect(press(200, 500)).toBe(true) // the page was open before
})

test('a customer is not asked', async () => {
  appStore.dispatch({ type: accountActions.fetchAccount.done, value: { customerId: '7002' } })
  await openMembersPage()
  expect(navigationRef.getCurrentRoute()?.name).toBe(ScreenName.Orders)
})

test.each([
  ['open', '', 'Received undefined path'],
  ['replace', '/no/such/page', 'Could not match provided path'],
  ['push', ScreenName.Orders, 'Tried to push route that is exclusive to a different tab'],
] as const)('%s "%s" is reported and changes nothing', async (operation, nameOrPath, message) => {
  await openApp()
  jest.mocked(captureException).mockClear()
  await act(() => navigation[operation](nameOrPath))
  expect(navigationRef.getCurrentRoute()?.name).toBe(ScreenName.Home)
  expect(jest.mocked(captureException).mock.calls.map(([error]) => (error as Error).message)).toEqual([
    `[${operation}]: ${message}`,
  ])
})

test('only modals are shown as modals', async () => {
  await expect(showModal(ScreenName.PDP as never, {} as never)).rejects.toThrow(
    '[showModal]: Could not open modal',
  )
})

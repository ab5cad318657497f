/*
 * Runs the cart and shop page hooks inside a real tab navigator and checks which visits reach the
 * sandbox's recommendation requests. Store changes and tab switches alternate, and `expectVisits`
 * clears the recorded requests after each check, so a visit too many also fails a check, at the
 * latest the next one. The steps of the test build on each other and cannot be reordered.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { createNavigationContainerRef } from '@react-navigation/native'
import { AppFrame } from '@test/render'
import { sandbox } from '@test/sandbox'
import { act, render, waitFor } from '@testing-library/react-native'
import { nostoDataSource } from '@/services/nosto'
import { cartActions } from '@/store/cart/cartSlice'
import { recentlyViewedActions } from '@/store/recentlyViewed/recentlyViewedSlice'
import { setupStore } from '@/store/store'
import { delay } from '@/utils/async'
import { useNostoCartPage, useNostoShopPage } from './pageVisitsOnAppear'

type Tabs = { cart: undefined; shop: undefined; elsewhere: undefined }
const Tab = createBottomTabNavigator<Tabs>()
const navigation = createNavigationContainerRef<Tabs>()

/**
 * `void` drops what the hook returns, so the page draws nothing.
 */
const Cart = () => void useNostoCartPage()
const Shop = () => void useNostoShopPage()
const Elsewhere = () => null

const store = setupStore()
/**
 * With `lazy: false` the pages are mounted from the start and follow the store before they are
 * ever opened. Starting on `elsewhere` keeps them from appearing too early.
 */
const App = () => (
  <AppFrame store={store} navigation={navigation}>
    <Tab.Navigator initialRouteName="elsewhere" screenOptions={{ lazy: false, animation: 'none' }}>
      <Tab.Screen name="elsewhere" component={Elsewhere} />
      <Tab.Screen name="cart" component={Cart} />
      <Tab.Screen name="shop" component={Shop} />
    </Tab.Navigator>
  </AppFrame>
)

/** The navigator draws once more shortly after each change. */
const go = (tab: keyof Tabs) =>
  act(async () => {
    navigation.navigate(tab)
    await delay(50)
  })
/**
 * Leaving again is needed so that the next opening counts as a new appearance.
 */
const open = async (tab: keyof Tabs) => {
  await go(tab)
  await go('elsewhere')
}
/**
 * Puts a result into the store directly, by the action's `done` type.
 */
const change = ({ done }: { done: string }, value: unknown) =>
  act(() => store.dispatch({ type: done, value }))

/** The pages that were visited since the last time. */
async function expectVisits(...operations: string[]) {
  // Waits for the number first, since requests arrive some time after the tab switch; the order is
  // compared afterwards.
  await waitFor(async () => expect(await sandbox.requests('recommendations')).toHaveLength(operations.length))
  const requests = await sandbox.requests('recommendations')
  expect(requests.map(({ operation }) => operation)).toEqual(operations)
  await sandbox.forgetRequests()
  return requests
}

test('pages are visited when they appear and something called for it', async () => {
  // The session is fetched beforehand and its requests forgotten, so that they cannot be counted
  // as visits.
  await nostoDataSource.fetchSession()
  await sandbox.forgetRequests()
  await render(<App />)
  await go('elsewhere')

  await open('cart')
  const [first] = await expectVisits('visitCartPage')
  expect(first?.body.variables).toMatchObject({ value: 0 })
  expect(first?.body.variables).not.toHaveProperty('cart')
  // Nothing has changed since the first visit, so this opening must add no request.
  await open('cart')

  const product = { id: 'gid://shopify/Product/104' }
  // A filled cart takes away the cart page's reason, so the new recently viewed list below calls
  // only for the shop page.
  await change(cartActions.get, { items: [{ title: 'Tote', quantity: 1, productId: product.id, product }] })
  await change(recentlyViewedActions.load, [product])
  await open('cart')
  await open('shop')
  await expectVisits('visitFrontPage')

  // Emptying the cart is itself a reason for the cart page. The shop page has none, as the
  // recently viewed products are unchanged.
  await change(cartActions.remove, { items: [] })
  await open('cart')
  await open('shop')
  await expectVisits('visitCartPage')

  // An empty list is a change as well, and with the cart empty both pages become due.
  await change(recentlyViewedActions.load, [])
  await open('shop')
  await open('cart')
  await expectVisits('visitFrontPage', 'visitCartPage')
})

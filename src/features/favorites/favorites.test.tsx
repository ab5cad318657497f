import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { holdNextAnswer } from '@test/lostAnswers'
import { AppFrame } from '@test/render'
import { sandbox } from '@test/sandbox'
import { act, renderHook, waitFor } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { Analytics, airship } from '@/analytics'
import { settleModal } from '@/navigation/modals'
import { ModalName } from '@/navigation/names'
import { navigationRef } from '@/navigation/navigationRef'
import { MiraklPageType, miraklAdsDataSource } from '@/services/ads'
import { shopifyDataSource } from '@/services/shopify'
import { accountActions } from '@/store/account/accountSlice'
import { changeCustomer } from '@/store/customerAction'
import { fetchFavoriteProducts } from '@/store/favorites'
import { appStore } from '@/store/store'
import { FavoriteSourceLocation, type ProductRecord } from '@/types'
import { createGid } from '@/utils/ids'
import { CustomerLeftError } from '@/utils/presence'
import { useProductFavorites, useSaveForLater } from '.'

const customerId = createGid('Customer', 7001)
const Stack = createNativeStackNavigator()

const SignIn = () => null

const wrapper = ({ children }: { children: ReactNode }) => (
  <AppFrame store={appStore} navigation={navigationRef}>
    <Stack.Navigator>
      <Stack.Screen name="test">{() => children}</Stack.Screen>
      <Stack.Screen name={ModalName.SignInOptions} component={SignIn} />
    </Stack.Navigator>
  </AppFrame>
)

/** The sign-in modal, as long as it is open. */
function signInModal() {
  const route = navigationRef.getCurrentRoute()
  return route?.name === ModalName.SignInOptions ? (route.params as { modalId: string }) : undefined
}

test('a guest signs in first; then the product is added', async () => {
  const track = jest.spyOn(airship, 'trackFavoritedProduct')
  const dress = await shopifyDataSource.fetchProduct('101')
  const { result } = await renderHook(() => useProductFavorites(FavoriteSourceLocation.PDP, dress), {
    wrapper,
  })

  await act(() => result.current.removeFromFavorites())
  expect(signInModal()).toBeUndefined()
  await act(() => result.current.addToFavorites())
  expect(result.current.hasInFavorites).toBe(false)
  await act(async () => settleModal(signInModal()!.modalId, { value: { customerId } }))
  await waitFor(() => expect(result.current.hasInFavorites).toBe(true))
  expect(track).toHaveBeenCalledWith(dress)
})

test('for who has left, nothing more is sent, and nobody is told of their favorite', async () => {
  const track = jest.spyOn(airship, 'trackFavoritedProduct')
  const enter = (id: number) =>
    appStore.dispatch({
      type: accountActions.fetchAccount.done,
      value: { customerId: createGid('Customer', id) },
    })
  enter(7004)
  const coat = await shopifyDataSource.fetchProduct('102')
  const { result } = await renderHook(() => useProductFavorites(FavoriteSourceLocation.PDP, coat), {
    wrapper,
  })
  const { addToFavorites, removeFromFavorites } = result.current
  const answer = holdNextAnswer('"command":"add"')
  await act(async () => {
    const adding = expect(addToFavorites()).rejects.toThrow(CustomerLeftError)
    await waitFor(async () => expect(await sandbox.requests('favorites', 'add product')).toHaveLength(1))
    changeCustomer()
    enter(7003)
    answer()
    await adding
    await removeFromFavorites()
  })
  expect(await sandbox.requests('favorites', 'remove product')).toEqual([])
  expect(track).not.toHaveBeenCalledWith(coat)
})

test('a sponsored product, known by its bare number, is found on the list', async () => {
  await fetchFavoriteProducts(appStore.dispatch, createGid('Customer', 7004))
  const [dayBag, sweater] = await miraklAdsDataSource.fetchSponsoredProducts('101', MiraklPageType.PRODUCT)
  const heart = (product?: ProductRecord) =>
    renderHook(() => useProductFavorites(FavoriteSourceLocation.PDP, product), { wrapper })
  expect((await heart(dayBag)).result.current.hasInFavorites).toBe(true)
  expect((await heart(sweater)).result.current.hasInFavorites).toBe(false)
})

test('an item leaves the cart only when it is on the new list', async () => {
  const dress = await shopifyDataSource.fetchProduct('101')
  const small = dress.variants?.[0]
  const removeLine = jest.fn()
  const track = jest.spyOn(Analytics, 'trackSaveForLater')
  appStore.dispatch({ type: accountActions.fetchAccount.done, value: { customerId } })
  const { result } = await renderHook(
    () => useSaveForLater(FavoriteSourceLocation.Cart, dress, small, removeLine),
    { wrapper },
  )

  const body = { status: 'success', data: [] }
  await sandbox.fault({ service: 'favorites', operation: 'get saveForLater', body, times: 1 })
  await act(() => expect(result.current.addToSaveForLater()).rejects.toThrow('The item is not on the list'))
  expect(removeLine).not.toHaveBeenCalled()

  await act(() => result.current.addToSaveForLater())
  expect(removeLine).toHaveBeenCalledTimes(1)
  expect(track).toHaveBeenCalledWith('cart', dress, small, 1)
  expect(result.current.hasInSaveForLater).toBe(true)
})

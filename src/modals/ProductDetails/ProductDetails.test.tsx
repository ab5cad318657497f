import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { AppFrame } from '@test/render'
import { sandbox } from '@test/sandbox'
import { act, render, screen, userEvent, waitFor } from '@testing-library/react-native'
import { ModalName } from '@/navigation'
import { showModal } from '@/navigation/modals'
import { navigationRef } from '@/navigation/navigationRef'
import { shopifyDataSource } from '@/services/shopify'
import { ProductDetailsModalCallback } from '@/types'
import { ProductDetails } from '.'

const Root = createNativeStackNavigator()
const Feed = () => null

async function openQuickView(productId: string) {
  const item = await shopifyDataSource.fetchProduct(productId)
  await render(
    <AppFrame navigation={navigationRef}>
      <Root.Navigator>
        <Root.Screen name="feed" component={Feed} />
        <Root.Screen name={ModalName.ProductDetails} component={ProductDetails} />
      </Root.Navigator>
    </AppFrame>,
  )
  const answer = jest.fn()
  await act(async () => {
    showModal(ModalName.ProductDetails, { item }).then(answer, () => answer('left'))
  })
  return answer
}

// While the option sheet is open, its buttons come last.
const press = (name: string) => userEvent.press(screen.getAllByRole('button', { name }).at(-1)!)

test('more details take the choice along', async () => {
  const answer = await openQuickView('107')
  await press('Size: S')
  await press('M')
  await press('More Details')
  await waitFor(() => expect(answer).toHaveBeenCalled())
  expect(answer).toHaveBeenCalledWith({
    callback: ProductDetailsModalCallback.PDP,
    preselection: [
      { name: 'Color', value: expect.any(String) },
      { name: "Men's Clothing Size", value: 'M' },
    ],
  })
})

test('a purchase from the size sheet closes it with the news', async () => {
  const answer = await openQuickView('101')
  await press('Add to Bag')
  expect(await sandbox.requests('commerce', 'cartCreate')).toEqual([])
  await press('Add to Bag')
  await waitFor(() => expect(answer).toHaveBeenCalled())
  expect(answer).toHaveBeenCalledWith({ callback: ProductDetailsModalCallback.AddToBag })
  expect(await sandbox.requests('commerce', 'cartCreate')).toHaveLength(1)
})

test('an add that the service fails is told for a while, and the view stays', async () => {
  const answer = await openQuickView('104')
  await sandbox.fault({ service: 'commerce', status: 500 })
  await press('Add to Bag')
  expect(await screen.findByText('Something went wrong!')).toBeOnTheScreen()
  await sandbox.endFaults()
  await waitFor(() => expect(screen.queryByText('Something went wrong!')).toBeNull())
  expect(answer).not.toHaveBeenCalled()
})

test.each([
  { way: 'its close button', leave: () => press('Close') },
  { way: 'the back button of the phone', leave: () => act(() => navigationRef.goBack()) },
])('left by $way it answers with nothing', async ({ leave }) => {
  const answer = await openQuickView('109')
  for (const tag of ['Final Sale', 'Preloved']) {
    expect(screen.queryAllByText(tag)).toHaveLength(tag === 'Preloved' ? 1 : 0)
  }
  await leave()
  await waitFor(() => expect(answer).toHaveBeenCalledWith('left'))
})

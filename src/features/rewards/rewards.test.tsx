/*
 * Renders the reward components against a store and checks the words that a user reads or hears.
 * All tests share that store, and what one dispatches stays for the next: the profile set up first
 * names the tier, a later test signs in and opts out, and the last one begins with a logout. Their
 * order therefore matters.
 */
import { AppFrame } from '@test/render'
import { act, render, screen } from '@testing-library/react-native'
import type { ReactElement } from 'react'
import { accountActions } from '@/store/account/accountSlice'
import { loyaltyActions } from '@/store/loyalty/loyaltySlice'
import { setupStore } from '@/store/store'
import { CompactRewardMsg, CurrentRewardMsg, RewardStatusCTA, RewardsPotential } from '.'

const store = setupStore()
const show = (element: ReactElement) => render(<AppFrame store={store}>{element}</AppFrame>)

/**
 * Costs 500 points and has no minimum; the cases below override single fields.
 */
const reward = {
  id: 'r',
  name: 'Ten off',
  rewardValue: '$10',
  numericRewardValue: 10,
  redeemPoints: 500,
  isBannerDismissed: false,
}
/**
 * Nests the minimum subtotal the way CurrentRewardMsg reads it.
 */
const from = (greaterThanOrEqualTo: number) => ({ bounds: { subtotal: { greaterThanOrEqualTo } } })
const kOffer = 'You have a $10 off reward available.'

beforeAll(() =>
  store.dispatch({ type: loyaltyActions.fetchProfile.done, value: { loyaltyTierName: 'Select' } }),
)

// The cases go through the outcomes of usage in turn: free with a minimum of 50, value and minimum
// both 10, the same with a date that wins over the points, a value of 10 below a minimum of 50,
// and free without a minimum. The first also has tier in its name and so takes the other sentence.
test.each([
  {
    given: { ...reward, ...from(50), name: 'Tier gift', redeemPoints: 0 },
    says: 'You are now a Select Member and earned a $10 off reward! Apply at checkout on your next purchase of $50 or more.',
  },
  { given: { ...reward, ...from(10) }, says: `${kOffer} Apply 500 points at checkout.` },
  { given: { ...reward, ...from(10) }, expires: 'Mar 5', says: `${kOffer} Redeem by Mar 5.` },
  { given: { ...reward, ...from(50) }, says: `${kOffer} Apply at checkout on your next purchase.` },
  { given: { ...reward, redeemPoints: 0 }, says: `${kOffer} Apply at checkout on your next purchase.` },
])('$says', async ({ given, expires, says }) => {
  await show(<CurrentRewardMsg reward={given} expirationDate={expires} />)
  expect(screen.getByText(says)).toBeOnTheScreen()
})

test('in short, a reward says only that it is there', async () => {
  await show(<CompactRewardMsg reward={reward} />)
  expect(screen.getByText('You have a $10 off reward available!')).toBeOnTheScreen()
})

test('guests, members and those who have left read of points in their own way', async () => {
  const cart = { points: 120, originalPoints: 150, cartDisplay: 'You earn double points.' }
  // The first item has no id and is told as a cart, the second has one and is told as a product,
  // and the third has 0 points and draws nothing.
  await show(
    <>
      <RewardsPotential potentialItem={cart} />
      <RewardsPotential potentialItem={{ ...cart, cartDisplay: undefined, id: 'a dress' }} />
      <RewardsPotential potentialItem={{ id: 'a gift', points: 0 }} />
    </>,
  )
  // The optional ending lets one pattern find the product's text for guests, who get a link, and
  // for members, who get an icon.
  const product = /^Earn 150 120 points with this app purchase. *(Learn\sMore)?$/
  expect(screen.getByText('Sign in to earn 120 points on this purchase with KVO Rewards!')).toBeOnTheScreen()
  expect(screen.getByText(product)).toHaveTextContent(/Learn\sMore$/)
  const spoken = /^Earn 120 points, was 150, with this app purchase\./
  expect(screen.getByLabelText(spoken)).toBeOnTheScreen()

  await act(() => store.dispatch({ type: accountActions.fetchAccount.done, value: { customerId: 'ana' } }))
  expect(screen.getByText(/^Earn 150 120 points .* You earn double points. *$/)).toBeOnTheScreen()
  expect(screen.getByText(product)).not.toHaveTextContent(/Learn\sMore/)
  // The guest's prompt leaves out the original 150, but the member's cart shows it, so the label
  // is now found twice.
  expect(screen.getAllByLabelText(spoken)).toHaveLength(2)

  await act(() => store.dispatch({ type: loyaltyActions.updateProfile.done, value: { hasOptedOut: true } }))
  expect(screen.queryByText(/points/)).toBeNull()
})

test('after a sign-in the status is on its way until the profile has come or failed', async () => {
  const { dispatch } = store
  await show(<RewardStatusCTA compact onPress={() => undefined} />)
  await act(() => {
    dispatch({ type: loyaltyActions.logout })
    dispatch({ type: accountActions.fetchAccount.done, value: { customerId: 'ben' } })
  })
  // The label is there only when the row has no text, and the ghost has none, so its absence shows
  // that loading goes on.
  expect(screen.queryByLabelText('Rewards')).toBeNull()
  await act(() => dispatch({ type: loyaltyActions.fetchProfile.fail, error: new Error('offline') }))
  // The failure ends the loading without any points, which brings the label.
  expect(screen.getByLabelText('Rewards')).toBeOnTheScreen()
  await act(() => dispatch({ type: loyaltyActions.fetchProfile.done, value: { availablePoints: 5 } }))
  expect(screen.getByText('You have 5 points')).toBeOnTheScreen()
})

import { AppFrame } from '@test/render'
import { sandbox } from '@test/sandbox'
import { act, renderHook, waitFor } from '@testing-library/react-native'
import { addDays } from 'date-fns/addDays'
import { format } from 'date-fns/format'
import { subYears } from 'date-fns/subYears'
import type { ReactNode } from 'react'
import { shopifyDataSource } from '@/services/shopify'
import { getCurrencyValue } from '@/utils/money'
import { cartActions } from '../cart/cartSlice'
import { setupStore } from '../store'
import {
  findDifference,
  getMonthDayYear,
  isPriceWithinLoyaltyCampaignRules,
  RewardReminderScreen,
  useCartLoyaltyPotential,
  useHighestRewardNotDismissed,
  usePointsExpiring,
  useSingleProductLoyaltyPotential,
  validateDate,
  validateMinLoyaltyAge,
} from '.'
import { loyaltyActions } from './loyaltySlice'

const store = setupStore()
const wrapper = ({ children }: { children: ReactNode }) => <AppFrame store={store}>{children}</AppFrame>
const setProfile = (profile: object) =>
  act(() => store.dispatch({ type: loyaltyActions.fetchProfile.done, value: profile }))

test.each([
  { price: 100, comparator: 'greater_than', isMet: false, missing: '0.00' },
  { price: 100.01, comparator: 'greater_than', isMet: true, missing: '0.00' },
  { price: 60, comparator: 'greater_than', isMet: false, missing: '40.00' },
  { price: 60, comparator: 'less_than', isMet: true, missing: '40.00' },
])('a rule "$comparator" 100 at $price', ({ price, comparator, isMet, missing }) => {
  const rules = [{ comparator, match: 100 }]
  expect(isPriceWithinLoyaltyCampaignRules(price, rules)).toBe(isMet)
  expect(findDifference(price, rules)).toBe(missing)
})

test('a campaign without rules is met, and nothing is missing', () => {
  expect([isPriceWithinLoyaltyCampaignRules(1), isPriceWithinLoyaltyCampaignRules(1, [])]).toEqual([
    true,
    true,
  ])
  expect(findDifference(1, [])).toBe('')
})

const text = (date: Date) => format(date, 'MM/dd/yyyy')
test.each([
  ['02/29/2000', true],
  ['02/29/1900', false],
  ['02/30/2001', false],
  ['13/01/2001', false],
  ['00/10/2001', false],
  ['01/00/2001', false],
  ['12/31/1899', false],
  ['02', false],
  [text(new Date()), false],
  [text(addDays(new Date(), -1)), true],
])('%s is a day that was: %s', (birthday, isValid) => {
  expect(validateDate(getMonthDayYear({ birthday, getYear: true }))).toBe(isValid)
})

test('a member has to be 18 since today', () => {
  const birthday = subYears(new Date(), 18)
  const isOldEnough = (date: Date) =>
    validateMinLoyaltyAge(getMonthDayYear({ birthday: text(date), getYear: true }))
  expect([isOldEnough(birthday), isOldEnough(addDays(birthday, 1))]).toEqual([true, false])
})

test.each([
  { days: 29, soon: true },
  { days: 31, soon: false },
  { days: -1, soon: true },
])('points that expire in $days days: $soon', async ({ days, soon }) => {
  const expirationDate = addDays(new Date(), days)
  const sooner = { points: 1, expirationDate: new Date() }
  await setProfile({ expirationSchedule: [{ points: 120, expirationDate }, sooner] })
  const { result } = await renderHook(usePointsExpiring, { wrapper })
  expect(result.current.slice(0, 3)).toEqual([soon, 120, format(expirationDate, 'MMM d')])
})

test('of equal rewards the first is recalled, of free ones none', async () => {
  const { result } = await renderHook(() => useHighestRewardNotDismissed(RewardReminderScreen.Home), {
    wrapper,
  })
  await setProfile({ currentRewards: [{ id: 'free', redeemPoints: 0 }] })
  expect(result.current.slice(0, 2)).toEqual([undefined, undefined])
  const rewards = ['a', 'b'].map((id) => ({ id, redeemPoints: 500 }))
  await setProfile({ currentRewards: [{ id: 'free', redeemPoints: 0 }, ...rewards] })
  expect(result.current[0]).toBe(rewards[0])
  await act(() => result.current[1]?.())
  expect(result.current[2]).toEqual({ a: true })
})

test.each([
  { subtotal: 87.5, shown: '12.50 more' },
  { subtotal: 100, shown: '0.00 more' },
  { subtotal: 100.01, shown: 'Done' },
])('the campaign says "$shown" at a subtotal of $subtotal', async ({ subtotal, shown }) => {
  const rules = [{ comparator: 'greater_than', match: 100 }]
  const campaign = { rules, cartProximity: '{} more', cartDisplay: 'Done', tooltip: 'Why' }
  const { result } = await renderHook(() => useCartLoyaltyPotential(getCurrencyValue(subtotal)), { wrapper })
  expect(result.current[0].cartDisplay).toBeUndefined()
  await act(() => {
    store.dispatch({ type: loyaltyActions.fetchCampaigns.done, value: [campaign] })
    store.dispatch({ type: cartActions.updateLoyaltyPotential.done, value: { points: 5, items: {} } })
  })
  expect(result.current[0]).toMatchObject({ points: 5, cartDisplay: shown, tooltipText: 'Why' })
  await act(() => store.dispatch({ type: loyaltyActions.fetchCampaigns.start }))
})

test('a product asks for its points once for each choice, and the last choice counts', async () => {
  const dress = await shopifyDataSource.fetchProduct('101')
  const asked = async () =>
    (await sandbox.requests('partner', 'GET /partner/loyalty/product-potential')).map(
      ({ query }) => query.product.split('|')[2],
    )
  await sandbox.forgetRequests()
  await sandbox.fault({
    service: 'partner',
    operation: 'GET /partner/loyalty/product-potential',
    delay: 400,
    times: 1,
  })
  const { result, rerender } = await renderHook(
    ({ quantity }: { quantity: number }) =>
      useSingleProductLoyaltyPotential({ ...dress }, dress.variants?.[0], quantity),
    { wrapper, initialProps: { quantity: 1 } },
  )
  await waitFor(async () => expect(await asked()).toEqual(['1']))
  await rerender({ quantity: 2 })
  await waitFor(() => expect(result.current[0]?.points).toBe(520))
  await rerender({ quantity: 2 })
  await new Promise((resolve) => setTimeout(resolve, 500))
  expect(result.current[0]?.points).toBe(520)
  expect(await asked()).toEqual(['1', '2'])

  await sandbox.fault({ service: 'partner', hold: true })
  await rerender({ quantity: 3 })
  expect(result.current[0]).toBeUndefined()
  await sandbox.endFaults()
  await waitFor(() => expect(result.current[0]?.points).toBe(780))

  await sandbox.fault({ service: 'partner', status: 500, times: 1 })
  await rerender({ quantity: 4 })
  await waitFor(async () => expect(await asked()).toHaveLength(4))
  expect(result.current[0]).toBeUndefined()
})

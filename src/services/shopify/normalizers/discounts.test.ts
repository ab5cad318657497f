/*
 * Checks the arithmetic of discounts with hand-made applications and allocations. The order's
 * discount is worked back from what remained or added up from the lines, and the price of a piece
 * is worked out from what the line was allocated.
 */
import Big from 'big.js'
import { getItemDiscountedPrice, getOrderDiscountAmount } from './discounts'

/**
 * The service writes amounts as text, while `money` below builds the app's own kind with a Big.
 */
const usd = (amount: number | string) => ({ amount: `${amount}`, currencyCode: 'USD' as const })
const money = (amount: number) => ({ value: new Big(amount), currencyCode: 'USD' })
const percent = (percentage: number) => ({ __typename: 'PricingPercentageValue' as const, percentage })
const fixed = (amount: number) => ({ __typename: 'MoneyV2' as const, ...usd(amount) })

/**
 * By default a code for the whole order; `more` comes last so that a case can change the code's
 * name, method or selection.
 */
const code = (value: ReturnType<typeof percent> | ReturnType<typeof fixed>, more = {}) => ({
  __typename: 'DiscountCodeApplication' as const,
  applicable: true,
  code: 'SAVE',
  allocationMethod: 'ACROSS' as const,
  targetSelection: 'ALL' as const,
  targetType: 'LINE_ITEM' as const,
  value,
  ...more,
})

// With 20 % off and 80 left, the discount is 80 × 20 / 80 = 20. The third case gives 84.99 × 15 /
// 85 = 14.998…, rounded to 15. After 100 % off nothing is left to work back from, so the result is
// undefined. A fixed amount is taken as it is.
test.each([
  { value: percent(20), left: 80, expected: 20 },
  { value: percent(10), left: 9.9, expected: 1.1 },
  { value: percent(15), left: 84.99, expected: 15 },
  { value: percent(100), left: 0, expected: undefined },
  { value: fixed(15), left: 85, expected: 15 },
])('a code for an order that cost $left after $value took off $expected', ({ value, left, expected }) => {
  expect(getOrderDiscountAmount(code(value), [], money(left))?.value.toNumber()).toBe(expected)
})

test("what the lines say of an order's code goes before its own value", () => {
  const applied = code(fixed(15))
  const other = code(fixed(3), { code: 'OTHER' })
  const line = (...allocations: [application: typeof applied, amount: number][]) => ({
    node: {
      discountAllocations: allocations.map(([discountApplication, amount]) => ({
        discountApplication,
        allocatedAmount: usd(amount),
      })),
    },
  })
  // The allocations of SAVE add up to 4.1 + 5.2 = 9.3, which wins over the code's own 15. The 3 of
  // the other code is not counted.
  const lines = [line([applied, 4.1], [other, 3]), line([applied, 5.2])] as any
  expect(getOrderDiscountAmount(applied, lines, money(0))?.value.toNumber()).toBe(9.3)
})

// The result follows from the allocated amount and not from `value`: 25 − 5 / 2 = 22.5, 25 − 10 /
// 2 = 20 and 25 − 50 / 2 = 0. The last case has a code for the whole order, which leaves the price
// of a piece alone.
test.each([
  { name: '10 % off', value: percent(10), allocated: 5, expected: 22.5 },
  { name: '5 off each piece', value: fixed(5), method: 'EACH', allocated: 10, expected: 20 },
  { name: '5 off the line', value: fixed(5), method: 'ACROSS', allocated: 5, expected: 22.5 },
  { name: 'more than it costs', value: fixed(40), method: 'EACH', allocated: 50, expected: 0 },
  {
    name: 'a code for the whole order',
    value: percent(10),
    selection: 'ALL',
    allocated: 5,
    expected: undefined,
  },
])(
  '2 pieces at 25 with $name: $expected each',
  ({ value, method = 'EACH', selection = 'ENTITLED', allocated, expected }) => {
    const discountApplication = code(value, { allocationMethod: method, targetSelection: selection })
    const allocations = [{ allocatedAmount: usd(allocated), discountApplication }]
    expect(getItemDiscountedPrice(allocations, money(25), 2)?.value.toNumber()).toBe(expected)
  },
)

/*
 * Supplies fixed customers and their orders as sparse entries that `makeCustomer` and `makeOrder`
 * complete. Point events, commissions and payments are generated, with amounts chosen so that they
 * add up to the points and balances written in the entries; change one side and the other must
 * follow. Orders and events are dated back from `now`, while the payments already made lie in
 * fixed months.
 */
import type { CustomerEntry } from './makeCustomer.ts'
import type { OrderEntry } from './makeOrder.ts'

const kHour = 3_600_000
const kDay = 24 * kHour
/**
 * Shared by her orders and her point events, so that orders 2001 to 2023 each have a purchase with
 * the same number.
 */
const kCleosOrders = 23

/** The customers that demonstrations and tests rely on. */
export function namedCustomers(now: Date): CustomerEntry[] {
  const named = (id: number, firstName: string, more: Partial<CustomerEntry> = {}) => ({
    id,
    firstName,
    email: `${firstName.toLowerCase()}@shop.test`,
    ...more,
  })
  return [
    named(7001, 'Ada'),
    named(7002, 'Ana', {
      points: 500,
      addresses: [
        {
          lastName: 'Reyes',
          address1: '12 Ocean Avenue',
          city: 'San Diego',
          province: 'CA',
          zip: '92101',
          phone: '+12015550123',
        },
      ],
    }),
    named(7003, 'Ben', { points: 1250, events: bensEvents(now) }),
    named(7004, 'Maya', { favorites: { products: [108, 190, 101, 110], brands: ['Bolt'] } }),
    named(7005, 'Cleo', {
      tier: 'zrl_gold',
      addresses: [{ lastName: 'Hart', preferred: true }],
      events: cleosEvents(now),
      done: ['created_an_account', 'mobile_app_login', 'complete_style_quiz', 'push_subscription'],
      style: [
        chosen('gender', 'womenswear'),
        chosen('colors', 'black', 'green'),
        chosen('brands', 'Acme', 'Bolt'),
      ],
      push: ['deals'],
    }),
    named(7006, 'Noor', { ambassador: { terms: false, balance: 12.5 } }),
    named(7007, 'Iris', {
      ambassador: { balance: 12.5, socialLinks: [{ channel: 'instagram', link: 'iris.styles' }] },
    }),
    named(7008, 'Theo', {
      ambassador: {
        storefront: true,
        balance: kTheosBalance,
        paypal: 'theo@shop.test',
        payments: theosPayments(now),
        commissions: theosCommissions(now),
      },
    }),
    named(7009, 'Oona', { optedOut: true, emails: null }),
  ]
}

const chosen = (promptId: string, ...options: string[]) => ({
  promptId,
  values: options.map((optionId) => ({ optionId, selected: true })),
})

export function namedOrders(now: Date): OrderEntry[] {
  // Fractions of an hour work too: `kHour / 6` is ten minutes ago, and order 983 was canceled a
  // quarter of an hour after it was placed.
  const ago = (time: number) => new Date(now.getTime() - time).toISOString()
  const ana = { customer: 7002 }
  // Variant numbers hold the product's number before the last two digits, so 10401 needs product
  // 104 in the world. Ages matter as well: returns close after 30 days unless `returnUntil` says
  // otherwise, as it does for 983 with null and for 985 with yesterday. Cleo's orders lie 16 days
  // apart, from 368 days ago to 16.
  return [
    {
      id: 55,
      customer: 7001,
      placedAt: ago(5 * kDay),
      lines: [{ variant: 10401, tracking: '5510401' }],
    },
    {
      id: 982,
      ...ana,
      placedAt: ago(70 * kDay),
      credit: 12.5,
      lines: [{ variant: 12201, tracking: '98212201' }],
    },
    {
      id: 983,
      ...ana,
      placedAt: ago(60 * kDay),
      canceledAt: ago(60 * kDay - kHour / 4),
      returnUntil: null,
      lines: [{ variant: 11601 }],
    },
    {
      id: 984,
      ...ana,
      placedAt: ago(50 * kDay),
      code: 'SAVE10',
      lines: [{ variant: 12101, tracking: '98412101' }],
    },
    {
      id: 985,
      ...ana,
      placedAt: ago(40 * kDay),
      code: 'SAVE20',
      credit: 12.5,
      returnUntil: ago(kDay),
      lines: [{ variant: 12201, tracking: '98512201' }],
    },
    {
      id: 986,
      ...ana,
      placedAt: ago(2 * kDay),
      card: { method: 'Visa', lastFour: '4242' },
      lines: [{ variant: 10101, tracking: '98610101' }, { variant: 11001, tracking: '' }, { variant: 10501 }],
    },
    {
      id: 987,
      ...ana,
      placedAt: ago(kHour / 6),
      lines: [{ variant: 10301 }, { variant: 10401 }, { variant: 11501 }, { variant: 11701 }],
    },
    ...Array.from({ length: kCleosOrders }, (_, index) => ({
      id: 2001 + index,
      customer: 7005,
      placedAt: ago((kCleosOrders - index) * 16 * kDay),
      lines: [{ variant: [10101, 11201, 11001, 10201, 11501][index % 5]!, tracking: `${2001 + index}` }],
    })),
  ]
}

type PointEvent = { points: number; name: string; activityId: string; orderId?: string; pending?: boolean }

/** Newest first, three days apart. */
function history(events: PointEvent[], now: Date) {
  // `pending` is taken out of the result and shows only in a missing `approvedTime`.
  return events.map(({ pending, ...event }, index) => {
    // The first event is one day old, the second four, the third seven.
    const createdTime = new Date(now.getTime() - (index * 3 + 1) * kDay).toISOString()
    return {
      ...event,
      createdTime,
      ...(!pending && { approvedTime: createdTime }),
      additionalData: {
        products: event.orderId
          ? [{ points: event.points, title: 'Silk Dress', name: 'Acme Silk Dress' }]
          : [],
      },
    }
  })
}

const purchase = (orderId: number, points: number, pending = false): PointEvent => ({
  points,
  name: 'Purchase',
  activityId: 'made_a_purchase',
  orderId: `${orderId}`,
  pending,
})
/**
 * One object can stand in a history many times, because `history` spreads each event into a new
 * one.
 */
const redeemed = { points: -500, name: '$10 reward', activityId: 'redeemed_reward' }
const joined = { points: 50, name: 'Create an Account', activityId: 'created_an_account' }
const appOpened = { points: 100, name: 'Download App', activityId: 'mobile_app_login' }
const quizDone = { points: 100, name: 'Complete Style Quiz', activityId: 'complete_style_quiz' }

/** 21 events; those that are approved add up to his 1,250 points. */
function bensEvents(now: Date) {
  // The newest gives 160 and the other 16 give 90 each, 1,600 in all. Less 500 for the reward,
  // plus 100 and 50 for the app and the account, that makes 1,250. The 150 of order 917 are
  // pending and don't count.
  const purchases = Array.from({ length: 17 }, (_, index) => purchase(916 - index, index === 0 ? 160 : 90))
  return history([purchase(917, 150, true), redeemed, ...purchases, appOpened, joined], now)
}

/** 45 events that add up to nothing: she has spent all. */
function cleosEvents(now: Date) {
  // 450 and 22 times 400 make 9,250; the quiz, the app and the account add 250. The 19 rewards
  // take away the same 9,500. A different `kCleosOrders` needs a different number of rewards.
  const purchases = Array.from({ length: kCleosOrders }, (_, index) =>
    purchase(2000 + kCleosOrders - index, index === 0 ? 450 : 400),
  )
  const rewards = Array.from({ length: 19 }, () => redeemed)
  // Puts one reward before each of the 19 newest purchases. For the four oldest the slice is
  // empty, so those follow one another directly.
  return history(
    [
      ...purchases.flatMap((event, index) => [...rewards.slice(index, index + 1), event]),
      quizDone,
      appOpened,
      joined,
    ],
    now,
  )
}

/** What has become payable since the last payment */
const kTheosBalance = 40

/** The next one is still to be paid; before it one on the 15th of each month. */
function theosPayments(now: Date) {
  // Amounts run from 25 to 84 and look irregular: 25, 32, 39, and after 81 comes 28. `Date.UTC`
  // accepts months below zero, so index 3 with month -1 is the December before. Working in UTC
  // keeps the 15th from slipping to another day.
  const paid = Array.from({ length: 40 }, (_, index) => ({
    amount: 25 + ((index * 7) % 60),
    date: new Date(Date.UTC(2024, 2 - index, 15)).toISOString().slice(0, 10),
    status: 'paid',
    type: 'PayPal',
  }))
  const next = {
    amount: kTheosBalance,
    date: now.toISOString().slice(0, 10),
    status: 'payable',
    type: 'PayPal',
  }
  return [next, ...paid]
}

/**
 * 30 commissions, newest first: five are still pending, five make up the balance, and each of the others was paid out
 * in two of the payments.
 */
function theosCommissions(now: Date) {
  // Leaves out the payment that is still due, as the balance covers it. The amounts are computed
  // from the index alone, so these are the same payments that the customer's entry lists.
  const [, ...paid] = theosPayments(now)
  // Six days apart, from one day old to 55. The pending ones rise from 4 to 10; the next five are
  // 8 each and make up the balance of 40.
  const recent = Array.from({ length: 10 }, (_, index) => ({
    time: now.getTime() - (index * 6 + 1) * kDay,
    commission: index < 5 ? 4 + index * 1.5 : kTheosBalance / 5,
    pending: index < 5,
  }))
  // Takes the payments in pairs, so 20 commissions use up all 40; the two lengths must change
  // together. The newest one is 25 + 32 = 57.
  const older = Array.from({ length: 20 }, (_, index) => {
    const [later, sooner] = paid.slice(index * 2)
    const commission = later!.amount + sooner!.amount
    // The order lies 40 days before the earlier of its two payments.
    return { time: Date.parse(sooner!.date) - 40 * kDay, commission, pending: false }
  })
  // Orders count down from 3030 to 3001. The eighth also has a returned item, whose commission of
  // 0 leaves the sum as it is.
  return [...recent, ...older].map(({ time, ...entry }, index) => ({
    ...entry,
    orderId: `${3030 - index}`,
    orderDate: new Date(time).toISOString(),
    orderTransactions: [
      { commission: entry.commission, title: 'Acme Silk Dress', returned: false },
      ...(index === 7 ? [{ commission: 0, title: 'Acme Wool Coat', returned: true }] : []),
    ],
  }))
}

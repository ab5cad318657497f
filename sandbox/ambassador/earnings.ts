import { queryNumber } from '../check.ts'
import type { Routes } from '../routes.ts'
import { forMember } from './caller.ts'

const kPaymentMinimum = 25
const kPayDay = 15
const kPageSize = 20

const historyOf = (list: 'commissions' | 'payments') =>
  forMember(
    ({ request, member }) => {
      const size = queryNumber(request, 'pagesize', kPageSize, 1)
      const start = (queryNumber(request, 'page', 1, 1) - 1) * size
      return { body: { total: member[list].length, results: member[list].slice(start, start + size) } }
    },
    ['page', 'pagesize?'],
  )

export const earningsRoutes: Routes = {
  'GET /commissions/:id': forMember(({ member: { commissions, payments } }) => {
    const { mtd } = periodStarts(new Date())
    const ofThisMonth = commissions.filter(({ orderDate }) => Date.parse(orderDate) >= mtd)
    const pending = commissions.filter((entry) => entry.pending)
    const paid = payments.filter(({ status }) => status === 'paid')
    return {
      body: {
        earnedMtd: sum(ofThisMonth, 'commission').toFixed(2),
        paidAllTime: sum(paid, 'amount').toFixed(2),
        pending: sum(pending, 'commission').toFixed(2),
      },
    }
  }),

  'GET /commissions/:id/balances': forMember(({ member }) => ({
    body: {
      availableBalance: member.balance,
      paymentMinimum: kPaymentMinimum,
      paymentDate: nextPayDay(new Date()),
    },
  })),

  'GET /commissions/:id/transactions': historyOf('commissions'),
  'GET /commissions/:id/transactions/payments': historyOf('payments'),

  // The points are those of the rewards program's history.
  'GET /brand-ambassadors/:id/commissions': forMember(({ customer }) => {
    const awards = customer.events.filter(({ activityId }) => activityId === 'brand_ambassador_award')
    const pointsSince = (start: number) => {
      const events = awards.filter(({ createdTime }) => !(Date.parse(createdTime) < start))
      const approved = events.filter(({ approvedTime }) => approvedTime)
      return { paid: sum(approved, 'points'), pending: sum(events, 'points') - sum(approved, 'points') }
    }
    const periods = Object.entries(periodStarts(new Date()))
    return { body: Object.fromEntries(periods.map(([name, start]) => [name, pointsSince(start)])) }
  }),
}

const sum = (entries: Record<string, unknown>[], field: string) =>
  entries.reduce((total, entry) => total + (Number(entry[field]) || 0), 0)

function periodStarts(now: Date) {
  const [year, month, day] = [now.getUTCFullYear(), now.getUTCMonth(), now.getUTCDate()]
  return {
    today: Date.UTC(year, month, day),
    wtd: Date.UTC(year, month, day - now.getUTCDay()),
    mtd: Date.UTC(year, month),
    ytd: Date.UTC(year),
    'all-time': 0,
  }
}

function nextPayDay(now: Date) {
  const month = now.getUTCMonth() + (now.getUTCDate() > kPayDay ? 1 : 0)
  return new Date(Date.UTC(now.getUTCFullYear(), month, kPayDay)).toISOString().slice(0, 10)
}

import { isValid } from 'date-fns/isValid'
import { parseISO } from 'date-fns/parseISO'
import {
  type CashCommissions,
  type CommissionBalances,
  type CommissionHistoryItem,
  type CustomLink,
  type EarningsPage,
  type InfluencerEnrollment,
  InfluencerSocialNames,
  isValueOf,
  type Money,
  type PaymentHistoryItem,
  type PeriodPoints,
  type RewardPoints,
  type SocialLink,
  type WithdrawalInfo,
  WithdrawalMethods,
} from '@/types'
import { EnvironmentTypeError, reportError } from '@/utils/errors'
import { makeCurrencyFromAmount } from '@/utils/money'
import { kCashBalancefirstPaymentDate, kNoWithdrawalMethod } from './constants'

type Body = Record<string, any>
type WithdrawalAccount = { accountType: string; accountDisplayName?: string; defaultAccount?: boolean }

function unreadable(field: string): never {
  throw new EnvironmentTypeError('ambassador', field, 'Missing or unreadable')
}

/** A sum that the service did not give must not be shown as any other. */
const money = (body: Body, field: string): Money =>
  makeCurrencyFromAmount(Number.parseFloat(body[field])) ?? unreadable(field)

const text = (value: unknown) => (typeof value === 'string' && value ? value : undefined)

/** One damaged entry is reported and left out. */
const readableEntries = <Item>(entries: Body[] | null | undefined, read: (entry: Body) => Item) =>
  (entries ?? []).flatMap((entry) => {
    try {
      return [read(entry)]
    } catch (error) {
      reportError(error)
      return []
    }
  })

const socialLink = ({ channel, link }: Body): SocialLink => ({
  channel: isValueOf(InfluencerSocialNames, channel) ? channel : unreadable('channel'),
  link: text(link) ?? '',
})

export function enrollment(body: Body): InfluencerEnrollment {
  if (typeof body !== 'object') unreadable('enrollment')
  return {
    cashTermsOfUse: body.cashTermsOfUse === true,
    socialLinks: readableEntries(body.socialLinks, socialLink),
    homepageLink: text(body.homepageLink),
    storefront: Boolean(body.storefront),
    siteTitle: text(body.siteTitle) ?? '',
    profileImage: text(body.profileImage),
    vanityUrl: text(body.vanityUrl),
  }
}

export const customLink = (body: Body): CustomLink => ({
  shortLink: text(body.shortLink) ?? unreadable('shortLink'),
})

export const commissions = (body: Body): CashCommissions => ({
  paid: money(body, 'paidAllTime'),
  pending: money(body, 'pending'),
  total: money(body, 'earnedMtd'),
})

const periodPoints = (period?: Body | null): PeriodPoints => ({
  paid: Number(period?.paid) || 0,
  pending: Number(period?.pending) || 0,
})

export const rewardPoints = (body: Body): RewardPoints => ({
  today: periodPoints(body.today),
  weekToDate: periodPoints(body.wtd),
  monthToDate: periodPoints(body.mtd),
  yearToDate: periodPoints(body.ytd),
  allTime: periodPoints(body['all-time']),
})

const firstPaymentDate = parseISO(kCashBalancefirstPaymentDate)

export function commissionBalances(body: Body, now = new Date()): CommissionBalances {
  const showDisclaimer = now <= firstPaymentDate
  const paymentDate = showDisclaimer ? firstPaymentDate : parseISO(text(body.paymentDate) ?? '')
  return {
    availableBalance: money(body, 'availableBalance'),
    paymentMinimum: money(body, 'paymentMinimum'),
    paymentDate: isValid(paymentDate) ? paymentDate : unreadable('paymentDate'),
    showDisclaimer,
  }
}

/** The account that is paid into: the last default one, or else the first. */
export function withdrawals(accounts: (WithdrawalAccount | null)[]): WithdrawalInfo {
  const known = accounts.filter((account) => isValueOf(WithdrawalMethods, account?.accountType))
  const chosen = known.findLast((account) => account?.defaultAccount) ?? known[0]
  if (!chosen) return kNoWithdrawalMethod
  return {
    hasWithdrawalMethod: true,
    displayName: text(chosen.accountDisplayName),
    withdrawalMethod: chosen.accountType as WithdrawalMethods,
  }
}

export const paymentItem = (entry: Body): PaymentHistoryItem => ({
  amount: money(entry, 'amount'),
  date: text(entry.date),
  status: entry.status,
  type: text(entry.type) ?? '',
})

export const commissionItem = (entry: Body): CommissionHistoryItem => ({
  orderId: String(entry.orderId ?? ''),
  orderDate: text(entry.orderDate),
  commission: money(entry, 'commission'),
  pending: entry.pending === true,
  orderTransactions: readableEntries(entry.orderTransactions, (line) => ({
    commission: money(line, 'commission'),
    title: text(line.title),
    returned: line.returned === true,
  })),
})

export function earningsPage<Item>(body: Body, item: (entry: Body) => Item): EarningsPage<Item> {
  if (typeof body !== 'object') unreadable('history')
  return { results: readableEntries(body.results, item), total: Number(body.total) || 0 }
}

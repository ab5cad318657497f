import { isValid } from 'date-fns/isValid'
import { parseISO } from 'date-fns/parseISO'
import {
  type CashCommissions,
  type CommissionBalances,
  type CommissionHistoryItem,
  CommissionPaymentStatus,
  type CustomLink,
  type EarningsPage,
  type InfluencerEnrollment,
  InfluencerSocialNames,
  isValueOf,
  type Money,
  type PaymentHistoryItem,
  type RewardPoints,
  type SocialLink,
  type WithdrawalInfo,
  WithdrawalMethods,
} from '@/types'
import { asId, asList, asNumber, asRecord, asText, readList, required, type Served } from '@/utils/answers'
import { makeCurrencyFromAmount } from '@/utils/money'
import { kCashBalancefirstPaymentDate, kNoWithdrawalMethod } from './constants'

/** A sum that the service did not give must not be shown as any other. */
const money = (served: Served, field: string): Money => required(makeCurrencyFromAmount(served[field]), field)

const socialLink = ({ channel, link }: Served): SocialLink => ({
  channel: required(isValueOf(InfluencerSocialNames, channel) ? channel : undefined, 'channel'),
  link: asText(link) ?? '',
})

export function enrollment(answer: unknown): InfluencerEnrollment {
  const served = required(asRecord(answer), 'enrollment')
  return {
    cashTermsOfUse: served.cashTermsOfUse === true,
    socialLinks: readList(served.socialLinks, socialLink),
    homepageLink: asText(served.homepageLink),
    storefront: Boolean(served.storefront),
    siteTitle: asText(served.siteTitle) ?? '',
    profileImage: asText(served.profileImage) || undefined,
    vanityUrl: asText(served.vanityUrl),
  }
}

export const customLink = (served: Served): CustomLink => ({
  shortLink: required(asText(served.shortLink) || undefined, 'shortLink'),
})

export const commissions = (served: Served): CashCommissions => ({
  paid: money(served, 'paidAllTime'),
  pending: money(served, 'pending'),
  total: money(served, 'earnedMtd'),
})

/** Of the periods that the service tells of, the one that is shown */
export function allTimePoints(served: Served): RewardPoints {
  const { paid, pending } = served['all-time'] ?? {}
  return { paid: required(asNumber(paid), 'paid'), pending: required(asNumber(pending), 'pending') }
}

const firstPaymentDate = parseISO(kCashBalancefirstPaymentDate)

export function commissionBalances(served: Served, now = new Date()): CommissionBalances {
  const showDisclaimer = now <= firstPaymentDate
  const paymentDate = showDisclaimer ? firstPaymentDate : parseISO(asText(served.paymentDate) ?? '')
  return {
    availableBalance: money(served, 'availableBalance'),
    paymentMinimum: money(served, 'paymentMinimum'),
    paymentDate: required(isValid(paymentDate) ? paymentDate : undefined, 'paymentDate'),
    showDisclaimer,
  }
}

const withdrawalAccount = ({ accountType, accountDisplayName, defaultAccount }: Served) => ({
  isDefault: defaultAccount === true,
  displayName: asText(accountDisplayName),
  withdrawalMethod: isValueOf(WithdrawalMethods, accountType) ? accountType : undefined,
})

/** The account that is paid into: the last default one, or else the first. */
export function withdrawals(accounts: unknown): WithdrawalInfo {
  const known = readList(required(asList(accounts), 'accounts'), withdrawalAccount).filter(
    ({ withdrawalMethod }) => withdrawalMethod,
  )
  const chosen = known.findLast(({ isDefault }) => isDefault) ?? known[0]
  if (!chosen?.withdrawalMethod) return kNoWithdrawalMethod
  const { displayName, withdrawalMethod } = chosen
  return { hasWithdrawalMethod: true, displayName, withdrawalMethod }
}

export const paymentItem = ({ status, ...served }: Served): PaymentHistoryItem => ({
  amount: money(served, 'amount'),
  date: asText(served.date),
  status: required(isValueOf(CommissionPaymentStatus, status) ? status : undefined, 'status'),
  type: asText(served.type) ?? '',
})

export const commissionItem = (served: Served): CommissionHistoryItem => ({
  orderId: asId(served.orderId) ?? '',
  orderDate: asText(served.orderDate),
  commission: money(served, 'commission'),
  pending: served.pending === true,
  orderTransactions: readList(served.orderTransactions, (line: Served) => ({
    commission: money(line, 'commission'),
    title: asText(line.title),
    returned: line.returned === true,
  })),
})

export function earningsPage<Item>(served: Served, item: (entry: Served) => Item): EarningsPage<Item> {
  const entries = required(asList(served.results), 'results')
  return { results: readList(entries, item), total: required(asNumber(served.total), 'total') }
}

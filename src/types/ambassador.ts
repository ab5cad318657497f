import type { Money } from './commerce'
import type { CommissionPaymentStatus, InfluencerSocialNames, WithdrawalMethods } from './enums'

/** `link` is what the member typed: a handle, with or without "@", or an address. */
export type SocialLink = { channel: InfluencerSocialNames; link: string }

export type InfluencerEnrollment = {
  /** The member has accepted the terms for cash commissions. */
  cashTermsOfUse: boolean
  socialLinks: SocialLink[]
  /** The member's tracking link to the shop's home page */
  homepageLink?: string
  /** Whether the member has one; the three fields below describe it. */
  storefront: boolean
  siteTitle: string
  profileImage?: string
  vanityUrl?: string
}

export type CustomLink = { shortLink: string }

export type CashCommissions = {
  /** Over all time */
  paid: Money
  pending: Money
  /** Earned in this month */
  total: Money
}

/** Over all time */
export type RewardPoints = { paid: number; pending: number }

export type CommissionBalances = {
  availableBalance: Money
  /** Less than this is not paid out. */
  paymentMinimum: Money
  paymentDate: Date
  /** The program's first payout is still to come. */
  showDisclaimer: boolean
}

export type WithdrawalInfo = {
  hasWithdrawalMethod: boolean
  displayName?: string
  /** Without an account: the method that is offered. */
  withdrawalMethod: WithdrawalMethods
}

export type CommissionOrderTransaction = { commission: Money; title?: string; returned: boolean }

export type CommissionHistoryItem = {
  orderId: string
  /** ISO 8601 */
  orderDate?: string
  commission: Money
  pending: boolean
  orderTransactions: CommissionOrderTransaction[]
}

export type PaymentHistoryItem = {
  amount: Money
  /** ISO 8601 */
  date?: string
  status: CommissionPaymentStatus
  /** The kind of account that is paid into */
  type: string
}

/** `total` counts the entries of all pages. */
export type EarningsPage<Item> = { results: Item[]; total: number }
export type CommissionHistoryPage = EarningsPage<CommissionHistoryItem>
export type PaymentHistoryPage = EarningsPage<PaymentHistoryItem>

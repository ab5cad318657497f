import Big from 'big.js'
import { Config } from '@/config'
import type { Money } from '@/types'

/** An amount as the commerce service writes it. */
export type ServiceMoney = { amount: string; currencyCode: string }

// Prices come again and again: in the lines of all orders, in variants of one product.
const decimals = new Map<string, Big>()
const kMostDecimals = 2000

function decimal(amount: string): Big {
  let value = decimals.get(amount)
  if (!value) {
    if (decimals.size === kMostDecimals) decimals.clear()
    value = new Big(amount)
    decimals.set(amount, value)
  }
  return value
}

export function makeCurrency(money: ServiceMoney): Money
export function makeCurrency(money?: ServiceMoney | null): Money | undefined
export function makeCurrency(money?: ServiceMoney | null) {
  return money ? { value: decimal(money.amount), currencyCode: money.currencyCode } : undefined
}

// `Number` also reads blanks, a plus sign and hexadecimal digits, at which `Big` throws.
const kDecimal = /^-?(\d+(\.\d*)?|\.\d+)(e[-+]?\d+)?$/i

const isAmount = (amount?: number | string | null): amount is number | string =>
  kDecimal.test(String(amount)) && Number.isFinite(Number(amount))

/** Nothing for an amount that is absent or not a number. */
export const makeCurrencyFromAmount = (
  amount?: number | string | null,
  currencyCode: string = Config.storeCurrencyCode,
): Money | undefined => (isAmount(amount) ? { value: new Big(amount), currencyCode } : undefined)

export const getCurrencyValue = (
  amount: number | Big,
  currencyCode: string = Config.storeCurrencyCode,
): Money => ({ value: new Big(amount), currencyCode })

/** Tells an amount of money from a percentage. */
export const isMoney = (value: unknown): value is ServiceMoney => {
  const { amount, currencyCode } = (value ?? {}) as Partial<ServiceMoney>
  return typeof amount === 'string' && typeof currencyCode === 'string'
}

/** The former price, when it is one: above the present price, in the same currency. */
export const validateOriginalPrice = (originalPrice?: Money, price?: Money): Money | undefined =>
  originalPrice &&
  price &&
  originalPrice.currencyCode === price.currencyCode &&
  originalPrice.value.gt(price.value)
    ? originalPrice
    : undefined

/** The part that was taken off, such as 0.34, rounded up to whole percents. */
export const makePriceDiscount = (price?: Money, originalPrice?: Money): number | undefined =>
  price && originalPrice
    ? originalPrice.value.minus(price.value).div(originalPrice.value).round(2, Big.roundUp).toNumber()
    : undefined

const symbol = (currencyCode: string) => (currencyCode === 'USD' ? '$' : `${currencyCode} `)

/** The text to draw, such as "$1,234.50" or "-$20.00". */
export function currency(amount?: Money | number | null, currencyCode?: string): string {
  const money = typeof amount === 'number' ? getCurrencyValue(amount, currencyCode) : amount
  if (!money) return ''
  const value = money.value.round(2)
  const digits = value
    .abs()
    .toFixed(2)
    .replace(/\B(?=(\d{3})+\.)/g, ',')
  return `${value.lt(0) ? '-' : ''}${symbol(money.currencyCode)}${digits}`
}

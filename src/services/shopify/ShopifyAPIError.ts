import { ErrorType, KvoError } from '@/types'
import { GraphQLRequestError } from '../graphql'

// All that a report may tell of a failure: requests and answers hold tokens and personal data, and the service's
// messages quote them.
const kReported = [
  'data',
  'customerUserErrors',
  'userErrors',
  'response',
  'status',
  'errors',
  'extensions',
  'code',
  'field',
]

function describe(data: unknown): string | undefined {
  if (typeof data === 'string') return data
  try {
    return JSON.stringify(data, kReported)
  } catch {
    return undefined // it refers to itself
  }
}

export class ShopifyAPIError extends KvoError {
  override name = 'ShopifyAPIError'
  /** User errors of the service, or whatever else the failure came with. */
  data?: unknown

  constructor(source: string, message?: string, data?: unknown, type?: ErrorType) {
    const shopify = describe(data)
    super(source, { message, type, extras: shopify === undefined ? {} : { shopify } })
    this.data = data
  }
}

/** No customer has this e-mail address and password, which is nothing to report. */
export class WrongCredentialsError extends ShopifyAPIError {
  constructor(data?: unknown) {
    super('login', 'Unable to login', data, ErrorType.IGNORED)
  }
}

/** The service no longer accepts the customer's token. */
export class SessionEndedError extends ShopifyAPIError {
  constructor(source: string) {
    super(source, 'The session has ended', undefined, ErrorType.IGNORED)
  }
}

/** The service has answered, and knows no such product. */
export class ProductNotFoundError extends ShopifyAPIError {
  constructor(source: string, data?: unknown) {
    super(source, 'No product was returned', data)
  }
}

/** The service has answered, and the customer has no such order. */
export class OrderNotFoundError extends ShopifyAPIError {
  constructor(message = 'Unable to fetch order details') {
    super('fetchOrder', message)
  }
}

export type UserError = { code?: string | null; field?: string[] | null; message: string }

export const isShopifyError = (value: unknown): value is ShopifyAPIError => value instanceof ShopifyAPIError

/**
 * The service sells, but not the goods that were asked for: they are sold out, which it says without a code, or have
 * left the shop. Every such refusal names a line of the request.
 */
export const isSoldOut = (error: unknown): boolean =>
  isShopifyError(error) &&
  Array.isArray(error.data) &&
  error.data.length > 0 &&
  (error.data as UserError[]).every(
    ({ code, field }) =>
      (!code && (!field || field.includes('lines'))) ||
      (code === 'INVALID' && field?.includes('merchandiseId')),
  )

export function hasCustomerUserErrors(data: unknown): data is { customerUserErrors: UserError[] } {
  const errors = (data as { customerUserErrors?: unknown } | undefined)?.customerUserErrors
  return Array.isArray(errors) && errors.length > 0
}

/** The service refused the request itself; `response.errors` says why. */
export const isGraphQLClientError = (value: unknown): value is GraphQLRequestError =>
  value instanceof GraphQLRequestError

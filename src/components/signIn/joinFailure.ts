import {
  hasCustomerUserErrors,
  isGraphQLClientError,
  isShopifyError,
  type UserError,
} from '@/services/shopify'
import { isErrorLike } from '@/utils/errors'
import type { FormErrors } from '../forms'
import { formKeys, type JoinFormValues } from './joinForm'

type JoinFailure = { fields?: FormErrors<JoinFormValues>; banner?: string }

const fieldOf = ({ field }: UserError) => Object.values(formKeys).find((key) => key === field?.[1])

/** What to tell the shopper when no account was made: beside a field where the service names one. */
export function explainJoinFailure(error: unknown): JoinFailure {
  if (isShopifyError(error) && hasCustomerUserErrors(error.data)) {
    const errors = error.data.customerUserErrors
    const fields = Object.fromEntries(
      errors.flatMap((one) => (fieldOf(one) ? [[fieldOf(one), one.message]] : [])),
    )
    const others = errors.filter((one) => !fieldOf(one)).map(({ message }) => message)
    return { fields, banner: others.join('\n') || undefined }
  }
  const [first] = isGraphQLClientError(error) ? (error.response?.errors ?? []) : []
  if (first) return { banner: first.message }
  return { banner: isErrorLike(error) ? error.message : 'Something went wrong...' }
}

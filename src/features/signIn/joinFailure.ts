import type { FormErrors } from '@/components/forms'
import { translate } from '@/i18n'
import { hasCustomerUserErrors, isGraphQLClientError, isShopifyError } from '@/services/shopify'
import { isErrorLike } from '@/utils/errors'
import { HttpError } from '@/utils/http'
import { formKeys, type JoinFormValues } from './joinForm'

type JoinFailure = { fields?: FormErrors<JoinFormValues>; banner?: string }

/** What to tell the shopper when no account was made: beside a field where the service names one. */
export function explainJoinFailure(error: unknown): JoinFailure {
  if (isShopifyError(error) && hasCustomerUserErrors(error.data)) {
    const fields: FormErrors<JoinFormValues> = {}
    const others: string[] = []
    for (const { field, message } of error.data.customerUserErrors) {
      const name = Object.values(formKeys).find((key) => key === field?.[1])
      if (name) fields[name] = message
      else others.push(message)
    }
    return { fields, banner: others.join('\n') || undefined }
  }
  if (isGraphQLClientError(error) || error instanceof HttpError) {
    const [first] = isGraphQLClientError(error) ? (error.response.errors ?? []) : []
    return { banner: first?.message ?? translate('errorScreen.title') }
  }
  return { banner: isErrorLike(error) ? error.message : translate('joinNowForm.unknownFailure') }
}

import { ErrorType } from '@/types'
import { HttpError, type HttpResponse, isRequestCanceled } from '@/utils/http'
import { PartnerAPIError } from './PartnerAPIError'

/** Refuses an answer with an error status, or without data where they are needed: a page of text is none. */
export function assertSuccessfulPartnerResponse(
  { status, statusText, data, config }: HttpResponse,
  isBodyRequired = true,
) {
  const hasErrorStatus = !status || status < 200 || status > 299
  const hasData = typeof data === 'object' && data !== null
  if (!hasErrorStatus && (hasData || !isBodyRequired)) return
  const { method = '', url = 'unknown' } = config
  throw new PartnerAPIError(`${method.toUpperCase()}  ${url.toUpperCase()}`, {
    message: hasErrorStatus ? 'Response has error status' : 'Missing expected response body',
    code: `${status}/${statusText}`,
  })
}

const statusOf = (failure: unknown) => (failure instanceof HttpError ? failure.response?.status : undefined)

/** The service has said no to what was sent, which has therefore not happened. */
export function isPartnerRefusal(failure: unknown) {
  const status = failure instanceof PartnerAPIError ? Number(failure.extras.statusCode) : 0
  return status >= 400 && status < 500
}

// What becomes of a failure differs from operation to operation: it gets the operation's name always
// (`wrapFailure`), unless the check above has named it (`nameFailure`), or not at all.

export async function wrapFailure<T>(name: string, work: () => Promise<T>): Promise<T> {
  try {
    return await work()
  } catch (cause) {
    throw new PartnerAPIError(name, { cause })
  }
}

export async function nameFailure<T>(name: string, work: () => Promise<T>): Promise<T> {
  try {
    return await work()
  } catch (cause) {
    if (cause instanceof PartnerAPIError) throw cause
    // What the caller has given up is nothing to report.
    const type = isRequestCanceled(cause) ? ErrorType.IGNORED : ErrorType.HANDLED
    throw new PartnerAPIError(name, { cause, code: statusOf(cause), type })
  }
}

/** Like `nameFailure`; a status that is only an answer in other words is kept out of crash reporting. */
export async function classifyFailure<T>(
  name: string,
  expectedStatuses: number[],
  work: () => Promise<T>,
): Promise<T> {
  try {
    return await work()
  } catch (cause) {
    if (cause instanceof PartnerAPIError) throw cause
    const status = statusOf(cause)
    const isExpected = status !== undefined && expectedStatuses.includes(status)
    const type = isExpected ? ErrorType.IGNORED : ErrorType.HANDLED
    throw new PartnerAPIError(name, { cause, code: status, type })
  }
}

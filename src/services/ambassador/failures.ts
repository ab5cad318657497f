import type { KvoErrorOptions } from '@/types'
import { isErrorLike, isFailure } from '@/utils/errors'
import { HttpError, type HttpResponse } from '@/utils/http'
import { InfluencerApiError } from './InfluencerApiError'

export function assertInfluencerSuccessResponse({ data }: HttpResponse) {
  if (!data) throw new Error('No data in response')
}

export const responseOf = (failure: unknown) => (failure instanceof HttpError ? failure.response : undefined)

/** Gives whatever goes wrong the name `source`, and what `details` reads from the service's answer. */
export async function wrapFailure<T>(
  source: string,
  work: () => Promise<T>,
  details?: (response: HttpResponse) => KvoErrorOptions,
): Promise<T> {
  try {
    return await work()
  } catch (cause) {
    if (!isFailure(cause)) throw cause
    const response = responseOf(cause)
    throw new InfluencerApiError(source, { cause, ...(response && details?.(response)) })
  }
}

const kRefused = 400

export const withStatusCode = ({ status }: HttpResponse) => ({ code: status })

export const withRefusalText = ({ status, data }: HttpResponse) => ({
  code: status,
  ...(status === kRefused && isErrorLike(data) && { message: data.message }),
})

/** The service has said no to what was sent; no other attempt would help. */
export const isRefusal = (failure: unknown) =>
  failure instanceof InfluencerApiError && failure.extras.statusCode === kRefused

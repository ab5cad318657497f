import { KvoError } from '@/types'
import { asRecord } from '@/utils/answers'
import type { HttpResponse } from '@/utils/http'

export class FavoritesAPIError extends KvoError {
  override name = 'FavoritesAPIError'
}

/** The service has accepted a change; only the new list could not be read. */
export class ListNotReadError extends FavoritesAPIError {}

/** The reading that follows an accepted change, whose failure must not pass for a refusal. */
export const afterChange = <T>(reading: Promise<T>): Promise<T> =>
  reading.catch((cause) => {
    throw new ListNotReadError('afterChange', { cause, type: KvoError.ensureKvoError(cause).type })
  })

/** The service also says in the body of a successful answer that a command has failed. */
export function assertSuccess(operation: string, { status, data }: Pick<HttpResponse, 'status' | 'data'>) {
  const fail = (message: string) => new FavoritesAPIError(operation, { message, code: status })
  const isErrorStatus = Boolean(status) && (status < 200 || status > 299)
  if (isErrorStatus || data?.status === 'failure') throw fail('Response has error status')
  if (Object.keys(asRecord(data) ?? {}).length === 0) throw fail('Missing expected response body')
}

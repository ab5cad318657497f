/*
 * Turns whatever a CMS request threw into a `KvoError` that says why. An error that carries both
 * the `response` and the `request` is taken apart for its message, code and details; any other is
 * passed on as the cause.
 */
import { type ErrorType, KvoError } from '@/types'

type ArrayLike<T> = { length: number; [index: number]: T }
type RequestError = {
  response: {
    status: number
    data?: ArrayLike<{ attributes?: { code?: string } }>
    errors?: ArrayLike<{ message: string }>
  }
  request: { query: unknown; variables: unknown }
}

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null

/**
 * Looks only for a whole, non-negative `length`. The entries may still be null or misshapen, hence
 * the optional chaining in `describe`.
 */
const isListOrMissing = (value: unknown) =>
  value === undefined || (isRecord(value) && Number.isInteger(value.length) && Number(value.length) >= 0)

/** Whether the CMS itself refused a request, so that its answer tells why. */
function isDatoGraphQlError(error: unknown): error is RequestError {
  if (!isRecord(error) || !isRecord(error.response) || !isRecord(error.request)) return false
  const { response, request } = error
  return (
    'status' in response &&
    isListOrMissing(response.data) &&
    isListOrMissing(response.errors) &&
    'query' in request &&
    'variables' in request
  )
}

/**
 * The code of the first `data` entry wins over the first error message, and a status of 0 counts
 * as none.
 */
function describe({ response, request }: RequestError) {
  const codes = Array.from(response.data ?? [], (entry) => entry?.attributes?.code)
  const messages = Array.from(response.errors ?? [], (entry) => entry?.message)
  return {
    detail: codes[0] ?? messages[0],
    code: response.status || undefined,
    extras: {
      // Ids of content and sizes of pictures: the CMS is asked nothing about the shopper.
      ...(isRecord(request.variables) && request.variables),
      ...(messages.length > 0 && { dato_errors: messages }),
      ...(codes.length > 0 && { dato_data: codes }),
    },
  }
}

export class DatoAPIError extends KvoError {
  override name = 'DatoAPIError'
  constructor(source: string, cause?: unknown, message?: string, type?: ErrorType) {
    if (isDatoGraphQlError(cause)) {
      const { detail, code, extras } = describe(cause)
      super(source, { cause: detail ? new Error(detail) : cause, code, extras, message, type })
    } else {
      // A wrapped `KvoError` hands its own type on; the `type` argument counts only for other
      // causes.
      super(source, { cause, message, type: cause instanceof KvoError ? cause.type : type })
    }
  }
}

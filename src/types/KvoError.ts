export enum ErrorType {
  IGNORED = 'Ignored',
  FATAL = 'Fatal',
  HANDLED = 'Handled',
}

export type KvoErrorOptions = {
  cause?: unknown
  /** A status code; becomes `extras.statusCode`. */
  code?: number | string
  extras?: Record<string, unknown>
  /** Takes the place of the cause's message. */
  message?: string
  type?: ErrorType
}

/** Services quote what they were sent, and messages go into crash reports. */
const withoutEmails = (text: string) => text.replace(/[\w.+-]+@[\w.-]+/g, '…')

const describe = (name: string, { message, cause }: KvoErrorOptions) => {
  const text = message ?? (cause ? KvoError.ensureError(cause).message : undefined)
  return text === undefined ? `[${name}]` : `[${name}]: ${withoutEmails(text)}`
}

/** The error of this app: says what failed and carries data for the report. */
export class KvoError extends Error {
  // A fixed text in every subclass: class names change when the code is minified.
  override name = 'KvoError'
  override cause?: KvoError
  extras: Record<string, unknown>
  type: ErrorType

  constructor(name: string, options: KvoErrorOptions = {}) {
    super(describe(name, options))
    if (options.message === undefined && options.cause instanceof KvoError) this.cause = options.cause
    this.extras = { ...options.extras, statusCode: options.code }
    this.type = options.type ?? ErrorType.HANDLED
  }

  static ensureError(value: unknown): Error {
    if (value instanceof Error) return value
    const fallback = 'Unable to stringify the thrown value'
    if (!value) return new Error(fallback)
    try {
      return new Error(JSON.stringify(value))
    } catch {
      return new Error(fallback)
    }
  }

  static ensureKvoError(value: unknown): KvoError {
    if (value instanceof KvoError) return value
    return new KvoError('Unknown Error', { cause: KvoError.ensureError(value) })
  }
}

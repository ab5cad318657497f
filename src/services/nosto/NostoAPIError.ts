import { KvoError } from '@/types'

type Options = { message?: string; data?: unknown; cause?: unknown }

export class NostoAPIError extends KvoError {
  override name = 'NostoAPIError'
  /** What the failure is about. It stays on the device: reports do not read it. */
  data?: unknown
  constructor(name: string, { data, ...options }: Options = {}) {
    super(name, options)
    this.data = data
  }
}

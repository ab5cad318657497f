/*
 * Holds the HTTP client and the persistent storage that the mixins build on, and sends their
 * requests. The data of an answer pass through `withoutNulls` before the caller sees them, while
 * judging the status is left to the caller.
 */
import { withoutNulls } from '@/utils/answers'
import { createHttpClient, type HttpClient, type HttpClientSettings, type HttpRequest } from '@/utils/http'
import { getCustomerResId } from '@/utils/ids'
import { createPersistentStorage, type PersistentStorage } from '@/utils/persistentStorage'

type Options = Omit<HttpRequest, 'method' | 'url'>

export class Base {
  client: HttpClient
  persistentStorage: PersistentStorage

  constructor(settings: HttpClientSettings) {
    // The spread comes first, so this header wins over one of the same name in the settings.
    const headers = { ...settings.headers, 'X-KVO-Source': 'app' }
    this.client = createHttpClient({ ...settings, headers })
    this.persistentStorage = createPersistentStorage({ storageKeyPrefix: settings.baseURL })
  }

  async request(method: string, url: string, options: Options = {}) {
    const response = await this.client.request({ method, url, ...options })
    // Only `data` is replaced: status and config stay, because the response check reads them.
    return { ...response, data: withoutNulls(response.data) }
  }

  loyaltyRequest(method: string, path: string, options?: Options) {
    // The path brings its own leading slash: `/users` becomes `/partner/users`.
    return this.request(method, `/partner${path}`, options)
  }
}

/**
 * TypeScript demands the `any[]` argument list of a constructor that a mixin extends.
 */
export type Constructor<T> = new (...args: any[]) => T

/** The number by which the service knows a customer. */
export const userIdOf = (customerId?: string) => getCustomerResId(customerId)[0]

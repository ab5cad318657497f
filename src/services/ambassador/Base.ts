import {
  createHttpClient,
  type HttpClient,
  type HttpClientSettings,
  type HttpRequest,
  pathSegment,
} from '@/utils/http'
import { getCustomerResId } from '@/utils/ids'

export type Constructor<T> = new (...args: any[]) => T

/** Every operation takes the customer's global id and their token of the partner service first. */
export class Base {
  client: HttpClient

  constructor(settings: HttpClientSettings) {
    this.client = createHttpClient(settings)
  }

  request(method: string, url: string, token: string, options?: Pick<HttpRequest, 'data' | 'params'>) {
    return this.client.request({ method, url, headers: { 'X-access-Token': token }, ...options })
  }
}

/** The number by which the service knows a customer. */
export const ambassadorIdOf = (customerId: string) => getCustomerResId(customerId)[0] ?? ''

/** `pathOf('accounts', customerId, 'terms')` gives "/accounts/7001/terms". */
export const pathOf = (resource: string, customerId: string, ...below: string[]) =>
  `/${[resource, ambassadorIdOf(customerId), ...below].map(pathSegment).join('/')}`

import {
  createHttpClient,
  type HttpClient,
  type HttpClientSettings,
  type HttpRequest,
  pathSegment,
} from '@/utils/http'
import { getCustomerResId } from '@/utils/ids'
import { whilePresent } from '@/utils/presence'
import { type Member, obtainAccessToken } from './accessToken'
import { responseOf } from './failures'

export type Constructor<T> = new (...args: any[]) => T

export class Base {
  client: HttpClient

  constructor(settings: HttpClientSettings) {
    this.client = createHttpClient(settings)
  }

  /** A token may end at any time, also before its hour is over: one that is refused is replaced once. */
  async request(method: string, url: string, member: Member, options?: Pick<HttpRequest, 'data' | 'params'>) {
    const goOn = whilePresent()
    const send = (token: string) =>
      goOn(() => this.client.request({ method, url, headers: { 'X-access-Token': token }, ...options }))
    const token = await obtainAccessToken(member)
    try {
      return await send(token)
    } catch (error) {
      if (responseOf(error)?.status !== 401) throw error
      return send(await goOn(() => obtainAccessToken(member, token)))
    }
  }
}

/** The number by which the service knows a customer. */
export const ambassadorIdOf = ({ customerId }: Member) => getCustomerResId(customerId)[0] ?? ''

/** `pathOf('accounts', member, 'terms')` gives "/accounts/7001/terms". */
export const pathOf = (resource: string, member: Member, ...below: string[]) =>
  `/${[resource, ambassadorIdOf(member), ...below].map(pathSegment).join('/')}`

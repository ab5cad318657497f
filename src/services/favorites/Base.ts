import type { FavoriteCommand, FavoriteType } from '@/types'
import { createHttpClient, type HttpClient, type HttpResponse } from '@/utils/http'
import { getCustomerResId } from '@/utils/ids'
import { assertSuccess } from './FavoritesAPIError'

export type Constructor<T> = new (...args: any[]) => T

export type FavoritesConfig = { baseURL: string; token: string }

type Command = {
  command: FavoriteCommand
  type: FavoriteType
  customerId?: string
  [field: string]: string | undefined
}

export class Base {
  client: HttpClient
  token: string
  private baseURL: string

  constructor({ baseURL, token }: FavoritesConfig) {
    this.client = createHttpClient({ baseURL })
    this.token = token
    this.baseURL = baseURL
  }

  /** All commands go to one address. */
  request(body: Command): Promise<HttpResponse> {
    return this.client.request({
      method: 'POST',
      url: this.baseURL,
      params: { code: this.token },
      data: { ...body, source: 'app' },
    })
  }

  /** Sends a command for a customer, known by the global id, and gives the data of a successful answer. */
  protected async run(
    operation: string,
    customerId: string,
    { command, type, ...fields }: Command,
  ): Promise<any> {
    const [customer] = getCustomerResId(customerId)
    const response = await this.request({ command, type, customerId: customer, ...fields })
    assertSuccess(operation, response)
    return response.data.data
  }
}

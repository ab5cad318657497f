import { Config } from '@/config'

/** Values that are absent are left out, null stands as the bare key, a list repeats its key. */
export type QueryParams = Record<string, unknown>

export type HttpRequest = {
  method: string
  /** A path below the client's base address, or a whole address. */
  url: string
  params?: QueryParams
  paramsSerializer?: (params: QueryParams) => string
  /** Sent as JSON. */
  data?: unknown
  headers?: Record<string, string>
  signal?: AbortSignal
}

export type HttpResponse<T = any> = {
  status: number
  statusText: string
  /** The decoded JSON body, or the text of any other; absent when there is none. */
  data: T
  headers: Headers
  config: HttpRequest
}

export type HttpClientSettings = {
  baseURL: string
  headers?: Record<string, string>
  /** Milliseconds; `Config.defaultTimeout` without it */
  timeout?: number
}

/** A request that brought no answer, or one with a status outside 200 to 299. */
export class HttpError extends Error {
  override name = 'HttpError'
  response?: HttpResponse
  constructor(message: string, response?: HttpResponse) {
    super(message)
    this.response = response
  }
}

/** The service took longer than its client waits. */
export class HttpTimeoutError extends HttpError {}

/** The caller gave the request up. */
export class RequestCanceledError extends Error {
  override name = 'RequestCanceledError'
  constructor() {
    super('canceled')
  }
}

export const isRequestCanceled = (error: unknown) => error instanceof RequestCanceledError

export function serializeParams(params: QueryParams): string {
  const pair = (key: string, value: unknown) =>
    value === null
      ? encodeURIComponent(key)
      : `${encodeURIComponent(key)}=${encodeURIComponent(String(value))}`
  return Object.entries(params)
    .flatMap(([key, value]) => (Array.isArray(value) ? value : [value]).map((item) => [key, item] as const))
    .filter(([, value]) => value !== undefined)
    .map(([key, value]) => pair(key, value))
    .join('&')
}

/** Puts a value into a path so that it stays one segment. */
export const pathSegment = (value: string | number) => encodeURIComponent(String(value))

function address(baseURL: string, { url, params = {}, paramsSerializer = serializeParams }: HttpRequest) {
  const whole = /^https?:\/\//.test(url) ? url : `${baseURL.replace(/\/$/, '')}/${url.replace(/^\//, '')}`
  const query = paramsSerializer(params)
  return query ? `${whole}${whole.includes('?') ? '&' : '?'}${query}` : whole
}

async function readBody(response: Response) {
  const text = await response.text()
  if (!text) return undefined
  try {
    return JSON.parse(text)
  } catch {
    return text
  }
}

export type HttpClient = { request<T = any>(request: HttpRequest): Promise<HttpResponse<T>> }

/** A client for one service: its address, headers and time-out go with every request. */
export const createHttpClient = ({
  baseURL,
  headers,
  timeout = Config.defaultTimeout,
}: HttpClientSettings): HttpClient => ({
  async request(config) {
    const { method, data, signal } = config
    const controller = new AbortController()
    const abort = () => controller.abort()
    if (signal?.aborted) throw new RequestCanceledError()
    signal?.addEventListener('abort', abort)
    let timedOut = false
    const timer = setTimeout(() => {
      timedOut = true
      abort()
    }, timeout)

    let response: HttpResponse
    try {
      const answer = await fetch(address(baseURL, config), {
        method: method.toUpperCase(),
        headers: {
          Accept: 'application/json',
          ...headers,
          ...(data !== undefined && { 'Content-Type': 'application/json' }),
          ...config.headers,
        },
        body: data === undefined ? undefined : JSON.stringify(data),
        signal: controller.signal,
      })
      response = {
        status: answer.status,
        statusText: answer.statusText,
        data: await readBody(answer),
        headers: answer.headers,
        config,
      }
    } catch {
      if (signal?.aborted) throw new RequestCanceledError()
      throw timedOut
        ? new HttpTimeoutError(`timeout of ${timeout}ms exceeded`)
        : new HttpError('Network Error')
    } finally {
      clearTimeout(timer)
      signal?.removeEventListener('abort', abort)
    }

    const { status } = response
    if (status < 200 || status > 299) {
      throw new HttpError(`Request failed with status code ${status}`, response)
    }
    return response
  },
})

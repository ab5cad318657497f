import { createHttpClient, type HttpClient, type HttpClientSettings, HttpError } from '@/utils/http'

/** A generated document: its text, and the types of its variables and its answer. */
export type GraphQLDocument<Data, Variables> = {
  toString(): string
  __apiType?: (variables: Variables) => Data
}

type Exchange = {
  response: { status: number; errors?: { message: string }[]; data?: unknown[] }
  request: { query: string; variables: object }
}

/** The service has refused a request, by its status or by errors in the answer. */
export class GraphQLRequestError extends Error {
  override name = 'GraphQLRequestError'
  response: Exchange['response']
  request: Exchange['request']
  constructor({ response, request }: Exchange) {
    super(response.errors?.[0]?.message ?? `Request failed with status code ${response.status}`)
    this.response = response
    this.request = request
  }
}

type Settings = Omit<HttpClientSettings, 'baseURL'> & {
  url: string
  /** Sends the requests in place of a client of their own. */
  network?: HttpClient
}

export type GraphQLClient = <Data, Variables extends object>(
  document: GraphQLDocument<Data, Variables>,
  variables: Variables,
  headers?: Record<string, string>,
) => Promise<Data>

export const operationName = (document: { toString(): string }) =>
  /\b(?:query|mutation)\s+(\w+)/.exec(document.toString())?.[1]

/** Sends documents as texts: what the app ships has no parser for them. */
export function createGraphQLClient({ url, network, ...settings }: Settings): GraphQLClient {
  const http = network ?? createHttpClient({ ...settings, baseURL: url })
  return async (document, variables, ownHeaders) => {
    const query = document.toString()
    const request = { query, variables }
    try {
      const { status, data: answer } = await http.request({
        method: 'POST',
        url,
        data: { operationName: operationName(document), query, variables },
        headers: ownHeaders,
      })
      if (!answer?.data || answer.errors?.length) {
        throw new GraphQLRequestError({ response: { status, errors: answer?.errors }, request })
      }
      return answer.data
    } catch (error) {
      if (!(error instanceof HttpError) || !error.response) throw error
      const { status, data } = error.response
      const errors = Array.isArray(data?.errors) ? data.errors : undefined
      // The CMS lists its reasons for refusing a request under `data`.
      const reasons = Array.isArray(data?.data) ? data.data : undefined
      throw new GraphQLRequestError({ response: { status, errors, data: reasons }, request })
    }
  }
}

import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { createHttpClient, HttpError, isRequestCanceled, serializeParams } from './http'

const server = createServer((request, response) => {
  if (request.url?.startsWith('/slow')) return
  response.statusCode = request.url?.startsWith('/missing') ? 404 : 200
  response.end(JSON.stringify({ url: request.url, source: request.headers['x-kvo-source'] }))
})
let client: ReturnType<typeof createHttpClient>

beforeAll(async () => {
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve))
  const { port } = server.address() as AddressInfo
  client = createHttpClient({
    baseURL: `http://127.0.0.1:${port}/api`,
    headers: { 'X-KVO-Source': 'app' },
    timeout: 200,
  })
})

afterAll(() => {
  server.closeAllConnections()
  server.close()
})

test.each([
  [{ term: 'black boots', page: 2, sort: undefined }, 'term=black%20boots&page=2'],
  [{ product: ['1', '2'], flag: null, on: true }, 'product=1&product=2&flag&on=true'],
])('encodes %j', (params, query) => {
  expect(serializeParams(params)).toBe(query)
})

test('sends path, query and headers, and reads JSON', async () => {
  const { data, status } = await client.request({ method: 'get', url: '/search', params: { term: 'a&b' } })
  expect(status).toBe(200)
  expect(data).toEqual({ url: '/api/search?term=a%26b', source: 'app' })
})

test('a refusal carries its answer, a time-out none, and a request given up is told apart', async () => {
  const refused = await client.request({ method: 'GET', url: 'http://127.0.0.1' }).catch((error) => error)
  expect(refused).toBeInstanceOf(HttpError)
  expect(refused.message).toBe('Network Error')

  const slow = await client.request({ method: 'GET', url: '/../slow' }).catch((error) => error)
  expect(slow).toMatchObject({ message: 'timeout of 200ms exceeded', response: undefined })

  const controller = new AbortController()
  const running = client.request({ method: 'GET', url: '/../slow', signal: controller.signal })
  controller.abort()
  expect(isRequestCanceled(await running.catch((error) => error))).toBe(true)
})

/*
 * Tests the sandbox server over real connections. One sandbox, with a small web root in a
 * temporary folder, serves nearly all tests and is reset before each; the last test starts a
 * second one that passes requests on. `control` sets faults and reads what was recorded, `fetch`
 * plays an ordinary caller, and `askHost` is for requests whose host or browser headers matter.
 */
import { mkdtemp, writeFile } from 'node:fs/promises'
import { createServer, request as rawRequest } from 'node:http'
import type { AddressInfo } from 'node:net'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { setTimeout as wait } from 'node:timers/promises'
import { sandboxControl } from '../test/control'
import { startSandbox } from './server'

let running: Awaited<ReturnType<typeof startSandbox>>
let origin: string
let control: ReturnType<typeof sandboxControl>

beforeAll(async () => {
  const webRoot = await mkdtemp(join(tmpdir(), 'web-'))
  await writeFile(join(webRoot, 'index.html'), '<title>Start page</title>')
  await writeFile(join(webRoot, 'app-0123456789abcdef0123456789abcdef.js'), 'let app = 1;'.repeat(500))
  // The test of `/config.js` expects exactly this `config` object.
  running = await startSandbox({ port: 0, webRoot, config: { NOSTO_TOKEN: 'other' } })
  origin = running.sandbox.origin
  control = sandboxControl(origin)
})
afterAll(() => running.close())
// Tests may leave changed data behind, because a reset gives the sandbox a new world, empties its
// records and tickets, and clears the journal.
beforeEach(() => control.reset())

const kPicture = '/images/products/101-red_40x.jpg'

/** Node resolves no names below localhost, so the host is told by hand. */
function askHost(
  host: string,
  path: string,
  headers: Record<string, string> = {},
  { port } = running.sandbox,
) {
  return new Promise<{ status?: number; text: string }>((resolve, reject) => {
    rawRequest({ port, host: '127.0.0.1', path, headers: { ...headers, host } }, async (response) => {
      let text = ''
      for await (const piece of response) text += piece
      resolve({ status: response.statusCode, text })
    })
      .on('error', reject)
      .end()
  })
}

describe('the built app', () => {
  // The web root holds no files for the last two paths, yet a browser that opens them must get the
  // start page. `sec-fetch-dest: document` also keeps a GET from going to a service that shares
  // the address.
  test.each(['/', '/product/101', '/favorites'])('%s opens its start page', async (path) => {
    const { text } = await askHost('localhost', path, { accept: 'text/html', 'sec-fetch-dest': 'document' })
    expect(text).toContain('Start page')
  })

  test('comes packed, and files with a hash in their name stay', async () => {
    const response = await fetch(`${origin}/app-0123456789abcdef0123456789abcdef.js`, {
      headers: { 'Accept-Encoding': 'gzip, br' },
    })
    expect(response.headers.get('content-encoding')).toBe('br')
    expect(response.headers.get('cache-control')).toContain('immutable')
    // `fetch` unpacks the body itself, so the text is readable although the header says `br`.
    expect(await response.text()).toContain('let app')
    const page = await fetch(origin)
    expect(page.headers.get('cache-control')).toBe('no-cache')
    const again = await fetch(origin, { headers: { 'If-None-Match': page.headers.get('etag')! } })
    expect(again.status).toBe(304)
  })

  // `%E0` alone is an incomplete UTF-8 sequence, so decoding it throws. The first two paths fail
  // at the server's path check; the third has it in the query, which that check does not see.
  test.each(['/%E0', '/images/%E0.jpg', '/__sandbox/requests?since=%E0'])('%s is refused', async (path) => {
    expect((await fetch(origin + path)).status).toBe(400)
  })

  // The encoded slashes keep `..` from being resolved by `fetch` before sending, so the server
  // really receives this path.
  test.each(['/missing.js', '/..%2f..%2fpackage.json', '/api/2019-01/graphql.json'])(
    '%s is not found',
    async (path) => {
      expect((await fetch(origin + path)).status).toBe(404)
    },
  )

  test('gets the keys that were given, and none of the sandbox beside them', async () => {
    const script = await (await fetch(`${origin}/config.js`)).text()
    expect(script).toBe('globalThis.corvaneConfig = {"NOSTO_TOKEN":"other"}\n')
  })

  // Another port of localhost counts as the same site but not the same origin, so `same-site` is
  // refused too.
  test.each([
    ['same-origin', 200],
    ['same-site', 403],
    ['cross-site', 403],
  ])('its keys, asked for by a %s page: %i', async (site, status) => {
    expect(await askHost('localhost', '/config.js', { 'sec-fetch-site': site })).toMatchObject({ status })
  })
})

describe('who may ask', () => {
  // The server answers OPTIONS before it reads the request or calls the service.
  test('pages of other ports may call the services', async () => {
    const response = await fetch(`${origin}/partner-api/search`, {
      method: 'OPTIONS',
      headers: {
        Origin: 'http://localhost:8081',
        'Access-Control-Request-Method': 'GET',
        'Access-Control-Request-Headers': 'x-kvo-source',
      },
    })
    expect(response.status).toBe(204)
    expect(response.headers.get('access-control-allow-origin')).toBe('http://localhost:8081')
    expect(response.headers.get('access-control-allow-headers')).toBe('x-kvo-source')
  })

  // Browsers send `null` as the origin of pages without one of their own, such as sandboxed
  // frames.
  test.each(['http://foreign.localhost:8080', 'https://example.com', 'null'])(
    'a page of %s may not control the sandbox',
    async (page) => {
      const response = await fetch(`${origin}/__sandbox/reset`, { method: 'POST', headers: { Origin: page } })
      expect(response.status).toBe(403)
      expect(response.headers.get('access-control-allow-origin')).toBeNull()
    },
  )

  test('names that lead here from outside are refused', async () => {
    // The first host is neither localhost nor below it and fails before the path matters. The
    // second counts as a site, where the control path has no special meaning and is just an
    // address that is not found.
    expect((await askHost('example.com', '/__sandbox/requests')).status).toBe(421)
    expect((await askHost('shop.localhost', '/__sandbox/requests')).status).toBe(404)
  })
})

describe('the list of requests', () => {
  test('holds what the services were asked, and can be narrowed down', async () => {
    await fetch(`${origin}${kPicture}?w=10&w=20&bare`)
    const [first] = await control.requests('images')
    // `operation` lacks `/images` because the server cuts off the base path of the service, while
    // `path` keeps it. A repeated parameter becomes a list, and one without `=` becomes null.
    expect(first).toMatchObject({
      operation: 'GET /products/101-red_40x.jpg',
      path: kPicture,
      query: { w: ['10', '20'], bare: null },
      status: 200,
      body: null,
    })
    await fetch(`${origin}/images/none.jpg`)
    const operation = 'GET /products/101-red_40x.jpg'
    // One of the two values of `w` is enough to match.
    expect(await control.requests('images', `${operation}?w=20`)).toHaveLength(1)
    expect(await control.requests('images', `${operation}?w=30`)).toHaveLength(0)
    // `replace` removes only the first slash, so this asks for `GET products/101-red_40x.jpg`.
    expect(await control.requests('images', operation.replace('/', ''))).toHaveLength(1)
    const later = await fetch(`${origin}/__sandbox/requests?since=${first!.at}`)
    // The entry made at `since` is itself left out, so only the failed request for `none.jpg`
    // remains.
    expect(await later.json()).toMatchObject([{ status: 404 }])
    await control.forgetRequests()
    expect(await control.requests('images')).toEqual([])
  })
})

describe('faults', () => {
  // Gives status and text; a successful picture is reduced to a word, as its bytes do not matter
  // here.
  const ask = async (query = '') => {
    const response = await fetch(`${origin}${kPicture}${query}`)
    return [response.status, response.status === 200 ? 'picture' : await response.text()]
  }

  test('answer word for word, the newest first, as often as asked', async () => {
    // Both faults fit the first request. The later one is taken and used up by `times: 1`, so the
    // second request meets the older one.
    await control.fault({ service: 'images', status: 503, body: { reason: 'all' } })
    await control.fault({ service: 'images', status: 418, body: 'one', times: 1 })
    expect(await ask()).toEqual([418, 'one'])
    expect(await ask()).toEqual([503, '{"reason":"all"}'])
    await control.endFaults()
    expect(await ask()).toEqual([200, 'picture'])
  })

  test('can be meant for one among equal requests', async () => {
    await control.fault({
      service: 'images',
      operation: 'GET /products/101-red_40x.jpg?w=1|2,3',
      status: 500,
    })
    // A fault that only delays leaves the answer to the service, hence 200 below and not the 500
    // that a fault without status or body would give.
    await control.fault({ service: 'images', operation: 'GET /products/101-red_40x.jpg?w=9', delay: 0 })
    // `%7C` and `%2C` decode to the bar and the comma in the fault's operation.
    expect((await ask('?w=1%7C2%2C3'))[0]).toBe(500)
    expect((await ask('?w=9'))[0]).toBe(200)
  })

  test('delay an answer or end the connection without one', async () => {
    await control.fault({ service: 'images', delay: 150, times: 1 })
    const start = Date.now()
    expect(await ask()).toEqual([200, 'picture'])
    // The margin of 5 ms allows for timers and clock rounding differently.
    expect(Date.now() - start).toBeGreaterThanOrEqual(145)

    await control.fault({ service: 'images', drop: true })
    await expect(ask()).rejects.toThrow()
    // The request is in the journal before its fault takes effect. Its status is filled in when
    // the response finishes, which a dropped one never does, so it stays 0.
    expect((await control.lastRequest('images'))?.status).toBe(0)
  })

  test('hold an answer until they are ended', async () => {
    await control.fault({ service: 'images', hold: true })
    const answer = ask()
    // `wait` wins the race after 100 ms if no answer has come by then.
    expect(await Promise.race([answer, wait(100, 'held')])).toBe('held')
    await control.endFaults()
    expect(await answer).toEqual([200, 'picture'])
  })

  test.each([{ hold: true }, { delay: 300 }])('a reset drops a request that waits for %j', async (fault) => {
    await control.fault({ service: 'images', ...fault })
    // The expectation is attached now, so that the rejection finds a handler, but awaited only
    // after the reset that causes it.
    const isDropped = expect(ask()).rejects.toThrow()
    // A reset that came before the request arrived would have nothing to drop, and the request
    // would then be answered as usual.
    while ((await control.requests('images')).length === 0) await wait(10)
    // After its wait the server compares the world with the one it started from and destroys the
    // response if a reset has replaced it.
    await control.reset()
    await isDropped
  })

  test.each([
    [{ service: 'shop' }, 'Unknown service shop'],
    [{ service: 'images', code: 500 }, 'Unknown field in body: code'],
  ])('%j is refused', async (fault, message) => {
    await expect(control.fault(fault as { service: string })).rejects.toThrow(message)
  })
})

test('calls of outside SDKs are kept, also those that fail', async () => {
  const call = (name: string) =>
    fetch(`${origin}/__sandbox/records`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ sdk: 'push', call: name, args: ['7002'] }),
    })
  // The operation joins `sdk` and `call` with a dot, so `push.setUser` is left alone.
  await control.fault({ service: 'sdk', operation: 'push.resetUser' })
  expect(await (await call('setUser')).json()).toEqual({
    sdk: 'push',
    call: 'setUser',
    args: ['7002'],
    at: expect.any(Number),
  })
  expect((await call('resetUser')).status).toBe(500)
  expect((await control.records('push')).map((record) => record.call)).toEqual(['setUser', 'resetUser'])
  expect(await control.records('links')).toEqual([])
})

test('a reset brings the data set back', async () => {
  // This is a function because a reset replaces `sandbox.world`; a product held from before would
  // still show the old title.
  const title = () => running.sandbox.world.products.get(101)!.title
  const body = JSON.stringify({ products: [{ id: 101, title: 'Other' }] })
  await fetch(`${origin}/__sandbox/data`, { method: 'POST', body }) // as plain text
  expect(title()).toBe('Other')
  await control.reset()
  expect(title()).toBe('Silk Dress')
})

test('what the sandbox does not know is passed on to a development server', async () => {
  // Echoes what arrives, so that the test can see the path kept and the host rewritten to the
  // target's.
  const development = createServer((request, response) => {
    response.end(`${request.method} ${request.url} as ${request.headers.host}`)
  })
  development.on('upgrade', (_, socket) => {
    // `hot` is sent right behind the handshake, so it may reach the proxy as the head of the
    // upgrade and not as later data.
    socket.end('HTTP/1.1 101 Switching Protocols\r\nConnection: Upgrade\r\nUpgrade: websocket\r\n\r\nhot')
  })
  await new Promise<void>((done) => development.listen(0, '127.0.0.1', done))
  const { port } = development.address() as AddressInfo
  const proxy = await startSandbox({ port: 0, passOn: `http://127.0.0.1:${port}` })
  try {
    const response = await fetch(`${proxy.sandbox.origin}/index.bundle?dev=true`)
    expect(await response.text()).toBe(`GET /index.bundle?dev=true as 127.0.0.1:${port}`)
    expect((await fetch(`${proxy.sandbox.origin}/config.js`)).status).toBe(200)
    const listen = (more?: object) =>
      new Promise((resolve, reject) => {
        const headers = { Connection: 'Upgrade', Upgrade: 'websocket', ...more }
        rawRequest({ port: proxy.sandbox.port, host: '127.0.0.1', path: '/hot', headers })
          .on('upgrade', (_, socket, head) => {
            // The text can come with the upgrade or after it; whichever is first settles the
            // promise.
            if (head.length) resolve(`${head}`)
            socket.on('data', (data) => resolve(`${data}`))
          })
          .on('error', reject)
          .end()
      })
    expect(await listen()).toBe('hot')

    // Pages of other sites may read neither the source nor its changes.
    const headers = { Origin: 'https://example.com' }
    expect((await fetch(`${proxy.sandbox.origin}/index.bundle`, { headers })).status).toBe(403)
    // The server destroys the socket without an answer, which the client sees as an error.
    await expect(listen(headers)).rejects.toThrow()
    const load = (dest: string) =>
      askHost(
        'localhost',
        '/index.bundle',
        { 'sec-fetch-site': 'cross-site', 'sec-fetch-dest': dest },
        proxy.sandbox,
      )
    // These requests carry no `Origin`, so the two `sec-fetch` headers decide: cross-site is
    // refused unless the address is opened as a document.
    expect(await load('script')).toMatchObject({ status: 403 })
    expect(await load('document')).toMatchObject({ status: 200 })
  } finally {
    // Closing in `finally` keeps a failed expectation from leaving two servers open.
    await proxy.close()
    development.close()
  }
})

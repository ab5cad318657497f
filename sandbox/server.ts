import { once } from 'node:events'
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http'
import type { AddressInfo } from 'node:net'
import { Refusal, refuse } from './check.ts'
import { sandboxConfig } from './config.ts'
import { answerControl, type Control, isMereDelay } from './control.ts'
import {
  crossOriginHeaders,
  isLocalHost,
  isLocalPage,
  parseBody,
  parseQuery,
  readText,
  send,
} from './http.ts'
import { Journal, type RequestFault } from './journal.ts'
import { passOn, passOnSocket } from './passOn.ts'
import { services } from './services/index.ts'
import { kTicketParameter, redeemTicket } from './tickets.ts'
import type { Answer, Sandbox, SandboxRequest, Service } from './types.ts'
import { webFiles } from './webFiles.ts'
import { createWorld } from './world/index.ts'

export type SandboxOptions = {
  /** 0 takes any free one. */
  port: number
  /** The folder of the built app. */
  webRoot?: string
  /** The address of a development server that answers whatever the sandbox does not know. */
  passOn?: string
  /** Takes the place of the sandbox's table of keys, whole: a real key must not meet an address of the sandbox. */
  config?: Record<string, string>
}

const kControlPath = '/__sandbox'

export async function startSandbox(options: SandboxOptions) {
  // Callers keep connections open: one that we close just then would fail their next request.
  const server = createServer({ keepAliveTimeout: 600_000 })
  server.listen(options.port, '127.0.0.1')
  await once(server, 'listening')
  const control = makeControl((server.address() as AddressInfo).port)
  const files = options.webRoot === undefined ? undefined : webFiles(options.webRoot)

  server.on('request', async (request, response) => {
    try {
      const answer = await answerRequest(request, response)
      if (answer) await send(response, answer)
    } catch (error) {
      if (!(error instanceof Refusal)) console.error(error)
      const { status = 500, message } = error as Refusal
      if (response.headersSent) response.destroy()
      else await send(response, { status, headers: crossOriginHeaders(request), body: { message } })
    }
  })
  if (options.passOn) {
    const target = options.passOn
    server.on('upgrade', (request, socket, head) => {
      if (isFromHere(request)) passOnSocket(target, request, socket, head)
      else socket.destroy()
    })
  }

  /** Nothing when the response is already taken care of. */
  async function answerRequest(incoming: IncomingMessage, response: ServerResponse) {
    const { pathname, search } = new URL(incoming.url ?? '/', 'http://localhost')
    if (!isWellEncoded(pathname)) refuse(`Badly encoded path: ${pathname}`)
    const host = hostOf(incoming)
    const isSite = host.endsWith('.localhost')
    if (!isSite && !isLocalHost(host)) refuse(`${host} is not a host of the sandbox`, 421)

    if (!isSite && isBelow(pathname, kControlPath)) {
      if (!isFromHere(incoming)) refuse('Pages of this site may not control the sandbox', 403)
      return answerCrossOrigin(incoming, async () =>
        answerControl(
          await readRequest(incoming, host, pathname.slice(kControlPath.length), search),
          control,
        ),
      )
    }

    const service = services.find((candidate) =>
      isSite
        ? candidate.name === 'pages'
        : candidate.name !== 'pages' && isBelow(pathname, candidate.basePath),
    )
    if (service && (isSite || !isAppPage(incoming, service))) {
      return answerCrossOrigin(incoming, async () => {
        const path = isSite ? pathname : pathname.slice(service.basePath.length)
        const request = await readRequest(incoming, host, path.replace(/^(?!\/)/, '/'), search)
        if (isSite) applyTicket(request, control.sandbox)
        return answerService(service, request, pathname, response)
      })
    }
    if (isSite) refuse(`The sandbox has no site ${host}`, 404)

    if (pathname === '/config.js') {
      if (isFromOtherSite(incoming)) refuse('Pages of this site may not read the keys', 403)
      const config = options.config ?? sandboxConfig(control.sandbox.port)
      return {
        headers: {
          'Content-Type': 'text/javascript; charset=utf-8',
          // For a browser that does not say who asks
          'Cross-Origin-Resource-Policy': 'same-origin',
        },
        body: Buffer.from(`globalThis.corvaneConfig = ${JSON.stringify(config)}\n`),
      }
    }
    if (options.passOn) {
      const mayRead = isFromHere(incoming) && (isOpened(incoming) || !isFromOtherSite(incoming))
      if (!mayRead) refuse('Pages of this site may not read the source', 403)
      passOn(options.passOn, incoming, response)
      return undefined
    }
    const isReading = incoming.method === 'GET' || incoming.method === 'HEAD'
    const file = isReading && (await files?.({ path: pathname, headers: plainHeaders(incoming) }))
    return file || refuse(`Nothing is at ${pathname}`, 404)
  }

  async function answerService(
    service: Service,
    request: SandboxRequest,
    path: string,
    response: ServerResponse,
  ) {
    const entry = control.journal.add(service, request, path)
    response.on('finish', () => {
      entry.status = response.statusCode
    })
    const { world } = control.sandbox
    const fault = control.journal.takeFault(service.name, entry.names, request.query)
    if (fault) await control.journal.waitOut(fault)
    // What was asked before a reset must not be carried out on the next test's data.
    if (control.sandbox.world !== world || fault?.drop) {
      response.destroy()
      return undefined
    }
    if (!fault || isMereDelay(fault)) return service.answer(request, control.sandbox)
    return answerFault(fault, service, request)
  }

  return {
    sandbox: control.sandbox,
    close: async () => {
      server.close()
      server.closeAllConnections()
      await once(server, 'close')
    },
  }
}

function makeControl(port: number): Control {
  const origin = `http://localhost:${port}`
  const site = (name: string) => `http://${name}.localhost:${port}`
  const listeners = new Set<(list: string, entry: any) => void>()
  const journal = new Journal()
  const sandbox: Sandbox = {
    port,
    origin,
    site,
    world: createWorld({ site, origin }),
    records: [],
    tickets: new Map(),
    onData: (listener) => {
      listeners.add(listener)
      return () => listeners.delete(listener)
    },
  }
  return {
    sandbox,
    journal,
    reset: () => {
      sandbox.world = createWorld(sandbox)
      sandbox.records = []
      sandbox.tickets.clear()
      journal.clear()
    },
    tell: (list, entry) => {
      for (const listener of listeners) listener(list, entry)
    },
  }
}

function isWellEncoded(path: string) {
  try {
    return decodeURIComponent(path) !== ''
  } catch {
    return false
  }
}

const hostOf = ({ headers }: IncomingMessage) => (headers.host ?? '').replace(/:\d+$/, '')

/** Asked by a page of this machine, or by no page at all. */
const isFromHere = (request: IncomingMessage) =>
  isLocalHost(hostOf(request)) &&
  (request.headers.origin === undefined || isLocalPage(request.headers.origin))

const isBelow = (path: string, base: string) => path === base || path.startsWith(`${base}/`)

/** Any page may load a script, and then read what it has set. "none" is an address that was typed in. */
const isFromOtherSite = ({ headers }: IncomingMessage) =>
  !['same-origin', 'none'].includes(headers['sec-fetch-site'] ?? 'none')

/** By a link or the address bar: the page that led here sees nothing of it. */
const isOpened = ({ headers }: IncomingMessage) => headers['sec-fetch-dest'] === 'document'

/** Some screens of the app have the address of a service: a browser that opens it wants the screen. */
const isAppPage = (request: IncomingMessage, service: Service) =>
  service.name !== 'images' && request.method === 'GET' && isOpened(request)

/** Lets pages of other ports on this machine ask, and answers their browser's question whether they may. */
async function answerCrossOrigin(request: IncomingMessage, answer: () => Promise<Answer | undefined>) {
  const headers = crossOriginHeaders(request)
  if (request.method === 'OPTIONS') return { status: 204, headers }
  const given = await answer()
  return given && { ...given, headers: { ...headers, ...given.headers } }
}

async function readRequest(
  request: IncomingMessage,
  host: string,
  path: string,
  search: string,
): Promise<SandboxRequest> {
  return {
    method: request.method ?? 'GET',
    host,
    path,
    query: parseQuery(search.slice(1)),
    headers: plainHeaders(request),
    body: parseBody(await readText(request), request.headers['content-type']),
  }
}

function plainHeaders({ headers }: IncomingMessage): Record<string, string> {
  return Object.fromEntries(Object.entries(headers).map(([name, value]) => [name, `${value}`]))
}

/** Puts in what was left for this request, see `issueTicket`. */
function applyTicket(request: SandboxRequest, sandbox: Sandbox) {
  const left = redeemTicket(sandbox, request.query[kTicketParameter])
  delete request.query[kTicketParameter]
  if (!left) return
  request.method = left.method
  for (const [name, value] of Object.entries(left.headers)) request.headers[name.toLowerCase()] = value
  request.body =
    typeof left.body === 'string'
      ? parseBody(left.body, request.headers['content-type'])
      : (left.body ?? null)
}

function answerFault(fault: RequestFault, service: Service, request: SandboxRequest): Answer {
  if (fault.errors || fault.userErrors)
    return service.faultAnswer?.(fault, request) ?? refuse(`${service.name} has no such errors`, 500)
  const { body } = fault
  const status = fault.status ?? (body === undefined ? 500 : 200)
  if (typeof body !== 'string') return { status, body }
  const type = service.name === 'pages' ? 'text/html; charset=utf-8' : 'application/json'
  return { status, headers: { 'Content-Type': type }, body: Buffer.from(body) }
}

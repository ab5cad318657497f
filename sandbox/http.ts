/*
 * Translates between Node's HTTP messages and the plain values that the sandbox works with.
 * Incoming queries and bodies are parsed by their form, and outgoing answers get a content type
 * that follows from the kind of their body. It also decides which web pages may read an answer
 * across origins.
 */
import type { IncomingMessage, ServerResponse } from 'node:http'
import { Readable } from 'node:stream'
import { pipeline } from 'node:stream/promises'
import { refuse } from './check.ts'
import type { Answer } from './types.ts'

export type Query = Record<string, string | string[] | null>

/** A repeated name has a list, a bare name null. */
export function parseQuery(text: string): Query {
  const query: Query = {}
  for (const pair of text.split('&').filter(Boolean)) {
    // Only the first equals sign divides, so `a=b=c` gives `b=c`. `a=` has an empty text, `a`
    // alone has null.
    const end = pair.indexOf('=')
    const name = decode(end < 0 ? pair : pair.slice(0, end))
    const value = end < 0 ? null : decode(pair.slice(end + 1))
    // A plain lookup would find inherited members for names such as `toString`.
    const earlier = Object.hasOwn(query, name) ? query[name] : undefined
    // `a=1&a=2&a=3` grows from `1` to a flat list of three. A bare name replaces what came before
    // it, and a value after a bare name stands alone.
    query[name] = earlier == null || value === null ? value : [earlier, value].flat()
  }
  return query
}

function decode(text: string) {
  try {
    // Plus signs go first; afterwards, a real plus decoded from `%2B` would become a blank as
    // well.
    return decodeURIComponent(text.replaceAll('+', ' '))
  } catch {
    return refuse(`Badly encoded query: ${text}`)
  }
}

export async function readText(request: IncomingMessage): Promise<string> {
  const pieces: Buffer[] = []
  for await (const piece of request) pieces.push(piece)
  // Joined before decoding, because a character of several bytes may be split between two pieces.
  return Buffer.concat(pieces).toString('utf8')
}

/** Whoever sends JSON by hand may forget to say so. */
export function parseBody(text: string, contentType = ''): unknown {
  if (text === '') return null
  if (contentType.includes('application/x-www-form-urlencoded')) return parseQuery(text)
  try {
    return JSON.parse(text)
  } catch {
    // Text that does not parse is handed on as it is, unless its type claims to be JSON.
    return contentType.includes('json') ? refuse('The body is not JSON') : text
  }
}

/** Answers that a browser of another port on this machine may read carry these. */
export function crossOriginHeaders(request: IncomingMessage): Record<string, string> {
  const { origin } = request.headers
  if (!origin || !isLocalPage(origin)) return {}
  return {
    'Access-Control-Allow-Origin': origin,
    'Access-Control-Allow-Methods': request.headers['access-control-request-method'] ?? '*',
    'Access-Control-Allow-Headers': request.headers['access-control-request-headers'] ?? '*',
    'Access-Control-Max-Age': '600',
    Vary: 'Origin',
  }
}

export function isLocalPage(origin: string) {
  return URL.canParse(origin) && isLocalHost(new URL(origin).hostname)
}

export const isLocalHost = (host: string) => host === 'localhost' || host === '127.0.0.1'

export async function send(response: ServerResponse, answer: Answer) {
  const { status = 200, headers = {}, body } = answer
  const [type, content] = encode(body)
  // The answer's own headers come last and so win over the type and the caching set here.
  response.writeHead(status, {
    ...(type && { 'Content-Type': type }),
    'Cache-Control': 'no-store',
    ...headers,
  })
  if (!(content instanceof Readable)) {
    response.end(content)
    return
  }
  // Sends status and headers at once, even if the stream has nothing to say for a while.
  response.flushHeaders()
  // A reader who goes away ends the stream: that is no failure.
  await pipeline(content, response).catch(() => {})
}

function encode(body: unknown): [type: string | undefined, content?: string | Uint8Array | Readable] {
  if (body === undefined) return [undefined]
  if (typeof body === 'string') return ['text/html; charset=utf-8', body]
  // Bytes and streams must be caught before the last line, which would write them out as JSON
  // objects.
  if (body instanceof Uint8Array || body instanceof Readable) return ['application/octet-stream', body]
  return ['application/json', JSON.stringify(body)]
}

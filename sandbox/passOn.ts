/*
 * Relays HTTP requests and web socket upgrades to a target server. Both ways take their outgoing
 * headers from `options`, which sets `host` and, where one was sent, `origin` to those of the
 * target. A plain answer is piped back; an upgrade is answered by hand, after which the two
 * sockets are joined.
 */
import { request as ask, type IncomingMessage, type ServerResponse } from 'node:http'
import type { Duplex } from 'node:stream'

/** Hands requests on to a development server, which must believe that it was asked directly. */
export function passOn(target: string, request: IncomingMessage, response: ServerResponse) {
  const outgoing = ask(new URL(request.url ?? '/', target), options(target, request), (answer) => {
    // For a browser that does not say who asks
    const headers = { ...answer.headers, 'cross-origin-resource-policy': 'same-origin' }
    response.writeHead(answer.statusCode ?? 502, headers)
    answer.pipe(response)
  })
  outgoing.on('error', (error) => {
    // Once the answer has begun, a second `writeHead` would throw.
    if (!response.headersSent) response.writeHead(502, { 'Content-Type': 'text/plain' })
    response.end(`${target} does not answer: ${error.message}`)
  })
  request.pipe(outgoing)
}

/** The same for web sockets. */
export function passOnSocket(target: string, request: IncomingMessage, socket: Duplex, head: Buffer) {
  const outgoing = ask(new URL(request.url ?? '/', target), options(target, request))
  outgoing.on('upgrade', (answer, remote, remoteHead) => {
    // `rawHeaders` alternates names and values, so each even index is joined with the entry after
    // it: `['Upgrade', 'websocket']` becomes `Upgrade: websocket`.
    const headers = answer.rawHeaders
      .flatMap((name, index) => (index % 2 ? [] : [`${name}: ${answer.rawHeaders[index + 1]}`]))
      .join('\r\n')
    socket.write(`HTTP/1.1 101 Switching Protocols\r\n${headers}\r\n\r\n`)
    // Bytes that arrived along with a handshake are in the two heads and no longer in the streams,
    // so they go out before the piping starts.
    socket.write(remoteHead)
    remote.write(head)
    remote.pipe(socket).pipe(remote)
    remote.on('error', () => socket.destroy())
    socket.on('error', () => remote.destroy())
  })
  // An ordinary response means that the target declined to upgrade.
  outgoing.on('response', () => socket.destroy())
  outgoing.on('error', () => socket.destroy())
  outgoing.end()
}

function options(target: string, request: IncomingMessage) {
  const { origin } = request.headers
  return {
    method: request.method,
    headers: {
      ...request.headers,
      host: new URL(target).host,
      ...(origin && { origin: new URL(target).origin }),
    },
  }
}

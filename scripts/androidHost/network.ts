import { Buffer } from 'node:buffer'
import { request } from 'node:http'

type Headers = [name: string, value: string][]
export type Answer = { status: number; statusText: string; url: string; headers: Headers; body: Buffer }

/** Sends a request as the phone does. Nothing leaves this machine. */
export const send = (method: string, url: string, headers: Headers, body?: string | Uint8Array | null) =>
  new Promise<Answer>((resolve, reject) => {
    if (!url.startsWith('http://localhost:')) throw new Error(`Out of reach: ${url}`)
    const outgoing = request(url, { method, headers: Object.fromEntries(headers) }, async (response) => {
      const pieces: Buffer[] = []
      for await (const piece of response) pieces.push(piece)
      resolve({
        status: response.statusCode ?? 0,
        statusText: response.statusMessage ?? '',
        url,
        headers: Object.entries(response.headers).map(([name, value]) => [name, String(value)]),
        body: Buffer.concat(pieces),
      })
    })
    outgoing.on('error', reject)
    outgoing.end(body)
  })

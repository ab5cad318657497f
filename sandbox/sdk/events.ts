import { PassThrough, type Readable } from 'node:stream'
import type { Sandbox } from '../types.ts'
import { consentStatus, flagValues } from './state.ts'

/** What a running app hears when an entry comes into one of these lists. */
const kEvents: Record<string, (sandbox: Sandbox, entry: any) => [name: string, value: unknown]> = {
  flags: ({ world }) => ['flags', flagValues(world)],
  consents: ({ world }) => ['consents', consentStatus(world)],
  links: (_, { parameters }) => ['link', { '+clicked_branch_link': true, ...parameters }],
  pushes: (_, { deepLink }) => ['push', { deepLink }],
}

/** An event stream that lasts until its reader goes away. */
export function eventStream(sandbox: Sandbox): Readable {
  const stream = new PassThrough()
  const stop = sandbox.onData((list, entry) => {
    const event = kEvents[list]?.(sandbox, entry)
    if (event) stream.write(`event: ${event[0]}\ndata: ${JSON.stringify(event[1])}\n\n`)
  })
  stream.on('close', stop)
  return stream
}

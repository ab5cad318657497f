import { setTimeout as wait } from 'node:timers/promises'
import { type Kind, refuse, requireBody } from './check.ts'
import { parseQuery, type Query } from './http.ts'
import type { Fault, SandboxRequest, Service, ServiceName } from './types.ts'

export type Entry = {
  service: ServiceName
  operation: string
  method: string
  path: string
  query: Query
  headers: Record<string, string>
  body: unknown
  status: number
  at: number
}

export type RequestFault = Fault & {
  service: ServiceName
  operation?: string
  status?: number
  delay?: number
  /** The answer waits until the faults are ended: unlike a delay, this is as late on a busy machine. */
  hold?: boolean
  drop?: boolean
  body?: unknown
  times?: number
}

/** A demonstration may run for days. */
const kMostEntries = 20_000

const kServices =
  'commerce partner recommendations cms favorites ambassador chat ads fit images sdk pages'.split(' ')

const faultShape: Kind = {
  service: 'text',
  'operation?': 'text',
  'status?': 'number',
  'delay?': 'number',
  'hold?': 'boolean',
  'drop?': 'boolean',
  'body?': 'any',
  'userErrors?': [{ 'code?': 'text', message: 'text', 'field?': ['text'] }],
  'errors?': ['any'],
  'times?': 'number',
}

/** What the services were asked, and what shall go wrong. */
export class Journal {
  entries: (Entry & { names: string[] })[] = []
  private faults: RequestFault[] = []
  private held: (() => void)[] = []
  private lastAt = 0

  /** Milliseconds that grow with every call. */
  now(): number {
    this.lastAt = Math.max(Date.now(), this.lastAt + 1)
    return this.lastAt
  }

  add(service: Service, request: SandboxRequest, path: string): Entry & { names: string[] } {
    const operation = service.operation(request)
    const { method, query, headers, body } = request
    const place = service.name === 'pages' ? `${request.host}${request.path}` : request.path
    const entry = {
      service: service.name,
      operation,
      method,
      path,
      query,
      headers,
      body,
      status: 0,
      at: this.now(),
      names: [operation, `${method} ${place}`, `${method} ${decodeURI(place)}`],
    }
    this.entries.push(entry)
    if (this.entries.length > kMostEntries) this.entries.splice(0, kMostEntries / 2)
    return entry
  }

  find(service?: string, operation?: string, since = 0): Entry[] {
    return this.entries
      .filter(
        (entry) =>
          entry.at > since &&
          (service === undefined || entry.service === service) &&
          (operation === undefined || isMeant(operation, entry.names, entry.query)),
      )
      .map(({ names, ...entry }) => entry)
  }

  addFault(fault: RequestFault) {
    requireBody(fault, faultShape)
    if (!kServices.includes(fault.service)) refuse(`Unknown service ${fault.service}`)
    this.faults.push({ ...fault })
  }

  /** The newest fault that fits, used up by one. */
  takeFault(service: ServiceName, names: string[], query: Query = {}): RequestFault | undefined {
    const fault = this.faults.findLast(
      (candidate) =>
        candidate.service === service &&
        (candidate.operation === undefined || isMeant(candidate.operation, names, query)),
    )
    if (fault?.times !== undefined) {
      fault.times -= 1
      if (fault.times <= 0) this.faults.splice(this.faults.indexOf(fault), 1)
    }
    return fault
  }

  async waitOut({ delay, hold }: RequestFault) {
    if (hold) await new Promise<void>((release) => this.held.push(release))
    if (delay) await wait(delay)
  }

  endFaults() {
    this.faults = []
    for (const release of this.held.splice(0)) release()
  }

  clear() {
    this.entries = []
    this.endFaults()
  }
}

/** `GET android/widget` and `GET /android/widget` are the same. */
const withoutOuterSlashes = (name: string) => name.replace(/^(\S+) \//, '$1 ').replace(/\/$/, '')

/** `GET /search?term=dress` means a search whose query holds that value, whatever else it holds. */
function isMeant(operation: string, names: string[], query: Query): boolean {
  const [name = '', ...rest] = operation.split('?')
  return (
    names.map(withoutOuterSlashes).includes(withoutOuterSlashes(name)) &&
    Object.entries(parseQuery(rest.join('?'))).every(([key, value]) =>
      [value].flat().every((wanted) => [query[key]].flat().includes(wanted)),
    )
  )
}

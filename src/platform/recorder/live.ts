/** What the outside services know and tell. The local server that also serves the page plays them. */
type Changing = {
  flags: Record<string, boolean>
  /** 1 when the shopper has agreed to that category. */
  consents: Record<string, number>
}

type State = Changing & { store: { needsUpdate: boolean; url: string } }

type Events = Changing & {
  /** The parameters of a link that was just opened. */
  link: Record<string, unknown>
  /** A message that was just pressed. */
  push: { deepLink?: string }
}

const kNothingKnown: State = { flags: {}, consents: {}, store: { needsUpdate: false, url: '' } }

const isLocal = () => globalThis.location?.hostname === 'localhost'

const changes: Partial<Changing> = {}
let stream: EventSource | undefined

/** One connection serves all: a browser opens only a few to each server. */
function connection() {
  if (stream) return stream
  const opened = new EventSource('/sdk/events')
  for (const name of ['flags', 'consents'] as const) {
    opened.addEventListener(name, (event: MessageEvent<string>) => {
      changes[name] = JSON.parse(event.data)
    })
  }
  stream = opened
  return opened
}

/** Calls the listener with each event of that name, until the function that it gives back is called. */
export function onEvent<Name extends keyof Events>(name: Name, listener: (value: Events[Name]) => void) {
  if (!isLocal()) return () => undefined
  const receive = (event: MessageEvent<string>) => listener(JSON.parse(event.data))
  connection().addEventListener(name, receive)
  return () => connection().removeEventListener(name, receive)
}

async function fetchState(): Promise<State> {
  const response = await fetch('/sdk/state')
  if (!response.ok) throw new Error(`Reading the state failed with status ${response.status}`)
  return response.json()
}

let atStart: Promise<State> | undefined

/** Asked for once; from then on the events keep it up to date. */
export async function readState(): Promise<State> {
  if (!isLocal()) return kNothingKnown
  connection()
  atStart ??= fetchState()
  try {
    return { ...(await atStart), ...changes }
  } catch (error) {
    atStart = undefined
    throw error
  }
}

/** The control interface of a running sandbox, as tests use it. */
export type RecordedRequest = {
  service: string
  operation: string
  method: string
  path: string
  query: Record<string, any>
  headers: Record<string, string>
  body: any
  status: number
  at: number
}

export type RecordedCall = { sdk: string; call: string; args: any[]; at: number }

export type TestFault = {
  service: string
  operation?: string
  status?: number
  delay?: number
  /** Until `endFaults`. For tests in which something must happen before the answer. */
  hold?: boolean
  drop?: boolean
  body?: unknown
  userErrors?: { code?: string; message: string; field?: string[] }[]
  errors?: { message: string }[]
  times?: number
}

export function sandboxControl(origin: string) {
  async function send<T = undefined>(method: string, path: string, body?: unknown): Promise<T> {
    const response = await fetch(`${origin}/__sandbox/${path}`, {
      method,
      headers: { 'Content-Type': 'application/json' },
      body: body === undefined ? undefined : JSON.stringify(body),
    })
    if (!response.ok) throw new Error(`${method} ${path}: ${response.status} ${await response.text()}`)
    return (response.status === 204 ? undefined : await response.json()) as T
  }
  const requests = (service: string, operation?: string) =>
    send<RecordedRequest[]>(
      'GET',
      `requests?${new URLSearchParams({ service, ...(operation && { operation }) })}`,
    )

  return {
    reset: () => send('POST', 'reset'),
    requests,
    lastRequest: async (service: string, operation?: string) => (await requests(service, operation)).at(-1),
    forgetRequests: () => send('DELETE', 'requests'),
    fault: (fault: TestFault) => send('POST', 'faults', fault),
    endFaults: () => send('DELETE', 'faults'),
    records: (sdk?: string) => send<RecordedCall[]>('GET', `records${sdk ? `?sdk=${sdk}` : ''}`),
    data: (entries: Record<string, unknown[]>) => send<Record<string, any[]>>('POST', 'data', entries),
  }
}

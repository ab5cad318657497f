/*
 * Lets a test steer a running sandbox over HTTP and look at what happened in it. Each request is
 * matched by method and path and then works on the sandbox and the journal it is handed. A fault
 * that was added through one route can later be taken by an SDK call that is reported through
 * another.
 */
import { queryText, refuse, requireBody, requireQuery } from './check.ts'
import type { Journal, RequestFault } from './journal.ts'
import type { Answer, Sandbox, SandboxRequest, SdkCall } from './types.ts'
import { mergeData } from './world/index.ts'

export type Control = {
  sandbox: Sandbox
  journal: Journal
  reset(): void
  tell(list: string, entry: unknown): void
}

/** The interface for tests and demonstrations, below `/__sandbox`. */
export async function answerControl(request: SandboxRequest, control: Control): Promise<Answer> {
  const { sandbox, journal } = control
  const { body } = request
  switch (`${request.method} ${request.path}`) {
    case 'POST /reset':
      control.reset()
      return { status: 204 }
    case 'GET /requests': {
      requireQuery(request, ['service?', 'operation?', 'since?'])
      const since = Number(queryText(request, 'since') ?? 0)
      return { body: journal.find(queryText(request, 'service'), queryText(request, 'operation'), since) }
    }
    case 'DELETE /requests':
      journal.entries = []
      return { status: 204 }
    case 'POST /faults':
      journal.addFault(body)
      return { status: 204 }
    case 'DELETE /faults':
      journal.endFaults()
      return { status: 204 }
    case 'GET /records': {
      requireQuery(request, ['sdk?'])
      const sdk = queryText(request, 'sdk')
      return { body: sandbox.records.filter((record) => sdk === undefined || record.sdk === sdk) }
    }
    case 'POST /records': {
      requireBody(body, { sdk: 'text', call: 'text', args: 'list' })
      // The time comes last, so it replaces any `at` that the caller sent.
      const record: SdkCall = { ...body, at: journal.now() }
      // Recorded before the fault is looked up, so that a call which fails or is held up is listed
      // too.
      sandbox.records.push(record)
      const fault = journal.takeFault('sdk', [`${record.sdk}.${record.call}`])
      if (fault) await journal.waitOut(fault)
      // After a mere delay the caller gets the normal answer.
      return fault && !isMereDelay(fault) ? answerFailedCall(fault) : { body: record }
    }
    case 'POST /data': {
      requireBody(body, 'record')
      const merged = mergeData(sandbox.world, body)
      for (const [list, entries] of Object.entries(merged))
        for (const entry of entries) control.tell(list, entry)
      return { body: merged }
    }
    default:
      return refuse(`The sandbox has no ${request.method} ${request.path}`, 404)
  }
}

/** The call is on record; its caller hears that it failed. */
function answerFailedCall({ status = 500, body = { message: 'The call failed' } }: RequestFault): Answer {
  return { status, body }
}

/**
 * What remains in `effects` decides. A fault with `delay: 500` alone is a mere delay; with
 * `status: 503` beside it, one effect is left and the call fails. Without `delay` or `hold` the
 * result is false, so a fault that names just its service and operation also fails the call, with
 * status 500.
 */
export function isMereDelay({ service, operation, times, delay, hold, ...effects }: RequestFault) {
  return (delay !== undefined || hold !== undefined) && Object.keys(effects).length === 0
}

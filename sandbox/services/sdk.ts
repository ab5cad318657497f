/*
 * Answers three requests below /sdk: the present state, a stream of events, and the exchange of a
 * frame's headers and body for an address with a ticket. Method and path together, such as "GET
 * /state", name the operation and choose the case in the answer.
 */
import { refuse, requireBody, requireQuery } from '../check.ts'
import { eventStream } from '../sdk/events.ts'
import { sdkState } from '../sdk/state.ts'
import { issueTicket } from '../tickets.ts'
import type { Service } from '../types.ts'

/** What the outside SDKs would know and tell, and the way for headers into a frame. */
export const sdk: Service = {
  name: 'sdk',
  basePath: '/sdk',
  operation: ({ method, path }) => `${method} ${path}`,
  answer(request, sandbox) {
    requireQuery(request, [])
    const { body } = request
    switch (sdk.operation(request)) {
      case 'GET /state':
        return { body: sdkState(sandbox.world) }
      case 'GET /events':
        return { headers: { 'Content-Type': 'text/event-stream' }, body: eventStream(sandbox) }
      case 'POST /frame':
        requireBody(body, { url: 'text', 'method?': 'text', 'headers?': 'record', 'body?': 'any' })
        // issueTicket passes this text to new URL, which throws on a relative address such as
        // /checkouts/1.
        if (!URL.canParse(body.url)) refuse('body.url must be an address')
        return {
          body: {
            url: issueTicket(sandbox, body.url, {
              method: body.method ?? 'GET',
              headers: body.headers ?? {},
              body: body.body ?? null,
            }),
          },
        }
      default:
        return refuse(`The SDKs have no ${sdk.operation(request)}`, 404)
    }
  },
}

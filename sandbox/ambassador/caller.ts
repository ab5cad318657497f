import { refuse, requireQuery } from '../check.ts'
import { tokenOwner } from '../partner/tokens.ts'
import type { Handler } from '../routes.ts'
import type { Ambassador, Answer, Customer, Sandbox, SandboxRequest } from '../types.ts'

export type Call = {
  request: SandboxRequest
  sandbox: Sandbox
  segments: Record<string, string>
  customer: Customer
}
export type MemberCall = Call & { member: Ambassador }

/** A route that answers only the customer whom its path names. `query` lists the parameters that it takes. */
export const forCustomer =
  (answer: (call: Call) => Answer, query: string[] = []): Handler =>
  (request, sandbox, segments) => {
    const customer = tokenOwner(sandbox, request.headers['x-access-token'])
    if (!customer || `${customer.id}` !== segments.id) refuse('Missing or wrong header X-access-Token', 401)
    requireQuery(request, query)
    return answer({ request, sandbox, segments, customer })
  }

/** The same, for those who have joined. */
export const forMember = (answer: (call: MemberCall) => Answer, query?: string[]) =>
  forCustomer((call) => {
    const member = call.customer.ambassador ?? refuse(`Customer ${call.customer.id} is not enrolled`, 404)
    return answer({ ...call, member })
  }, query)

import { randomUUID } from 'node:crypto'
import type { PageRequest, Sandbox } from './types.ts'

/** The query parameter that holds a ticket. A page's script takes it out of the address. */
export const kTicketParameter = 'sandboxTicket'

/**
 * A frame cannot be opened with headers or a body. So they are left here first, and the address that comes
 * back is answered, once, as if they had come with it.
 */
export function issueTicket(sandbox: Sandbox, url: string, request: PageRequest): string {
  const ticket = randomUUID()
  sandbox.tickets.set(ticket, request)
  const address = new URL(url)
  address.searchParams.set(kTicketParameter, ticket)
  return address.href
}

export function redeemTicket(sandbox: Sandbox, ticket: unknown): PageRequest | undefined {
  if (typeof ticket !== 'string') return undefined
  const request = sandbox.tickets.get(ticket)
  sandbox.tickets.delete(ticket)
  return request
}

import { refuse } from '../check.ts'
import type { Customer, Sandbox } from '../types.ts'

export const customerOf = ({ world }: Sandbox, userId: string): Customer =>
  world.customers.get(/^\d+$/.test(userId) ? Number(userId) : 0) ??
  refuse(`There is no customer ${userId}`, 404)

/** Only those who joined the rewards program, even if they left it later. */
export function memberOf(sandbox: Sandbox, userId: string): Customer {
  const customer = customerOf(sandbox, userId)
  return customer.member ? customer : refuse(`Customer ${userId} has not joined the program`, 404)
}

export const customerByEmail = ({ world }: Sandbox, email: string) =>
  [...world.customers.values()].find((customer) => customer.email.toLowerCase() === email.toLowerCase())

/** The token of the commerce service must be a valid one of this customer. */
export function requireToken({ world }: Sandbox, customer: Customer, token: string) {
  const session = world.customerTokens.get(token)
  if (session?.customer !== customer.id || Date.parse(session.expiresAt) < Date.now())
    refuse('The access token is not a valid one of this customer', 401)
}

/*
 * Answers the customer requests of the storefront API: signing in, creating and changing accounts,
 * and keeping an address book. Requests on an existing account carry a token, which
 * customerByToken turns into the stored Customer object. The handlers change that object in place,
 * so the next query sees the change without a write back. Refusals such as a bad token or a taken
 * e-mail come back as data in the error lists, not as thrown errors.
 */
import { randomBytes } from 'node:crypto'
import type { Address, Customer, Sandbox, World } from '../types.ts'
import { nextNumber } from '../world/index.ts'
import { makeCustomer } from '../world/makeCustomer.ts'
import { customerOrders, orderShape } from './orderShape.ts'
import { mailingAddress, stateCode } from './places.ts'
import { connection, gid, numberOf, type RootFields, type Shape } from './schema.ts'

type CustomerError = { code: string | null; field: string[] | null; message: string }

/**
 * In milliseconds: 30 days of 86,400,000 each, to be added to Date.now().
 */
const kTokenLife = 30 * 86_400_000
const kShortestPassword = 5

const error = (code: string | null, message: string, field: string[] | null = null): CustomerError => ({
  code,
  field,
  message,
})
const invalidToken = error('TOKEN_INVALID', 'The customer access token is invalid.', ['customerAccessToken'])

/** Both error lists are always there, also when they are empty. */
const payload = (result: Shape, errors: CustomerError[] = []) => ({
  ...result,
  customerUserErrors: errors,
  userErrors: errors,
})

/**
 * An unknown token, an expired one and one whose customer is gone all give undefined, so callers
 * need just one refusal. The comparison is strict: a token has ended at the very millisecond of
 * expiresAt.
 */
export function customerByToken(world: World, token: string): Customer | undefined {
  const session = world.customerTokens.get(token)
  return session && Date.parse(session.expiresAt) > Date.now()
    ? world.customers.get(session.customer)
    : undefined
}

/**
 * The session keeps the customer's number, not the object, and its key is 32 hex digits made from
 * 16 random bytes. Tokens given earlier stay valid, so one customer can hold several at once.
 */
function giveToken(world: World, customer: number) {
  const accessToken = randomBytes(16).toString('hex')
  const expiresAt = new Date(Date.now() + kTokenLife).toISOString()
  world.customerTokens.set(accessToken, { customer, expiresAt })
  return { accessToken, expiresAt }
}

const byEmail = (world: World, email: string) =>
  [...world.customers.values()].find(
    (customer) => customer.email.toLowerCase() === email.trim().toLowerCase(),
  )

export function customerShape(sandbox: Sandbox, customer: Customer): Shape {
  const { firstName, lastName, email, phone, addresses } = customer
  // Both dates are this same moment for every customer, so updatedAt does not move when
  // updateCustomer runs.
  const since = '2024-01-01T00:00:00Z'
  // With no preferred address the default is null; the first one in the book does not step in, as
  // it does for the shipping address of an order.
  const preferred = addresses.find((address) => address.preferred)
  return {
    id: gid('Customer', customer.id),
    acceptsMarketing: customer.acceptsMarketing ?? false,
    createdAt: since,
    updatedAt: since,
    displayName: `${firstName} ${lastName}`.trim() || email,
    email,
    firstName: firstName || null,
    lastName: lastName || null,
    phone: phone ?? null,
    tags: [],
    addresses: connection(addresses, mailingAddress),
    defaultAddress: preferred ? mailingAddress(preferred) : null,
    orders: connection(customerOrders(sandbox.world, customer.id), (order) => orderShape(sandbox, order)),
  }
}

/** What is wrong with a customer's new e-mail or password. */
function checkCustomer(world: World, input: any, place: string, own?: Customer): CustomerError[] {
  const errors: CustomerError[] = []
  const { email, password } = input
  // The pattern wants text on both sides of an @ and no white space, so "a@b" passes and an empty
  // string fails. The next branch accepts two results of the search: nobody, or the customer who
  // is being changed and may keep the address. On creation there is no such customer, so any
  // holder means it is taken.
  if (email != null && !/^\S+@\S+$/.test(email)) {
    errors.push(error('INVALID', 'Email is invalid', [place, 'email']))
  } else if (email != null && ![undefined, own].includes(byEmail(world, email))) {
    errors.push(error('TAKEN', 'Email has already been taken', [place, 'email']))
  }
  // A password that is null or left out passes, so an update can leave it alone. An empty one has
  // length 0 and is refused, as is one of 4 characters; 5 are enough. This check runs beside the
  // e-mail check, so one request can get both errors.
  if (password != null && password.length < kShortestPassword) {
    const message = `Password is too short (minimum is ${kShortestPassword} characters)`
    errors.push(error('TOO_SHORT', message, [place, 'password']))
  }
  return errors
}

/**
 * Drops null and undefined but keeps an empty string, 0 and false. In an update, a field sent as
 * null therefore stays as it was, while an empty string overwrites it.
 */
const given = (input: Record<string, unknown>) =>
  Object.fromEntries(Object.entries(input).filter(([, value]) => value != null))

function createCustomer({ input }: { input: any }, sandbox: Sandbox) {
  const { world } = sandbox
  // The check comes before a number is drawn and before the customer is stored, so a refused
  // request adds nobody.
  const errors = checkCustomer(world, input, 'input')
  if (errors.length > 0) return payload({ customer: null }, errors)
  const emails = { campaigns: true, dailyFinds: false, surveys: false, liveStreams: false }
  // The order of the keys decides who wins. A first name from the input replaces the empty one
  // above it, while member, done and emails come after the input and cannot be set by it.
  const customer = makeCustomer(
    {
      id: nextNumber(world, 'customers'),
      firstName: '',
      ...given(input),
      member: false, // until the rewards program takes the customer in
      done: [],
      emails: input.acceptsMarketing ? emails : null,
    },
    new Date(),
  )
  world.customers.set(customer.id, customer)
  return payload({ customer: customerShape(sandbox, customer) })
}

function updateCustomer({ customerAccessToken, customer: input }: any, sandbox: Sandbox) {
  const { world } = sandbox
  const customer = customerByToken(world, customerAccessToken)
  const nothing = { customer: null, customerAccessToken: null }
  if (!customer) return payload(nothing, [invalidToken])
  const errors = checkCustomer(world, input, 'customer', customer)
  if (errors.length > 0) return payload(nothing, errors)

  // The world holds this same object, so nothing has to be stored again. The checks must be over
  // by now, since there is no way back from a partial change.
  Object.assign(customer, given(input))
  let token = null
  // A new password ends every session of the customer, the one that sent this request included. A
  // Map allows deleting entries while it is being walked.
  if (input.password) {
    for (const [text, session] of world.customerTokens) {
      if (session.customer === customer.id) world.customerTokens.delete(text)
    }
    // Must follow the loop, which would otherwise delete the new token too. Without a new password
    // the answer has null here and the old token goes on working.
    token = giveToken(world, customer.id)
  }
  return payload({ customer: customerShape(sandbox, customer), customerAccessToken: token })
}

/** A change of the address book; `id` names an address that must be in it. */
const addressChange =
  (result: Shape, apply: (customer: Customer, args: any, address: Address | undefined) => Shape) =>
  (args: any, sandbox: Sandbox) => {
    const customer = customerByToken(sandbox.world, args.customerAccessToken)
    if (!customer) return payload(result, [invalidToken])
    const id = args.id ?? args.addressId
    // The search covers this customer's own book, so the number of somebody else's address ends in
    // NOT_FOUND.
    const address = customer.addresses.find((candidate) => candidate.id === numberOf('MailingAddress', id))
    // Creating an address sends no id and passes with an undefined address. For an id that was
    // sent, this check is what lets the update write address! further down.
    if (id && !address) return payload(result, [error('NOT_FOUND', 'Address does not exist', ['id'])])
    return payload(apply(customer, args, address))
  }

/**
 * Returns just the fields that were sent, so that Object.assign leaves the others of a stored
 * address alone. For example, country "United States" with province "texas" becomes country "US"
 * with province "TX".
 */
function addressFields(input: any): Partial<Address> {
  const { country: named, province, ...rest } = given(input) as Record<string, string>
  const country = named === 'United States' ? 'US' : named
  return {
    ...rest,
    ...(province !== undefined && { province: stateCode(province, country) }),
    ...(country !== undefined && { country }),
  }
}

function addAddress(customer: Customer, input: any): Address {
  // Numbers go up from the highest in the book, starting at a hundred times the customer's number:
  // customer 7002 gets 700201 first, then 700202. The empty strings stand before the spread, so
  // they fill in just what the input lacks.
  const address: Address = {
    id: Math.max(customer.id * 100, ...customer.addresses.map(({ id }) => id)) + 1,
    firstName: '',
    lastName: '',
    address1: '',
    city: '',
    province: '',
    zip: '',
    preferred: false,
    ...addressFields(input),
  }
  customer.addresses.push(address)
  return address
}

export const customerQueries: RootFields = {
  customer: ({ customerAccessToken }, sandbox) => {
    const customer = customerByToken(sandbox.world, customerAccessToken)
    return customer ? customerShape(sandbox, customer) : null
  },
}

export const customerMutations: RootFields = {
  // A wrong password and an unknown e-mail get the same answer. For an unknown e-mail the left
  // side is undefined, which no password string equals, so customer! holds in the first branch.
  customerAccessTokenCreate: ({ input: { email, password } }, { world }) => {
    const customer = byEmail(world, email)
    return customer?.password === password
      ? payload({ customerAccessToken: giveToken(world, customer!.id) })
      : payload({ customerAccessToken: null }, [error('UNIDENTIFIED_CUSTOMER', 'Unidentified customer')])
  },
  // The renewed token is an additional one; the old token keeps its own expiry.
  customerAccessTokenRenew: ({ customerAccessToken }, { world }) => {
    const customer = customerByToken(world, customerAccessToken)
    const userErrors = customer ? [] : [invalidToken]
    return { customerAccessToken: customer ? giveToken(world, customer.id) : null, userErrors }
  },
  customerAccessTokenDelete: ({ customerAccessToken }, { world }) => {
    // Expiry is not looked at here, so deleting an expired token that is still stored succeeds.
    const isDeleted = world.customerTokens.delete(customerAccessToken)
    return {
      deletedAccessToken: isDeleted ? customerAccessToken : null,
      deletedCustomerAccessTokenId: isDeleted ? customerAccessToken : null,
      userErrors: isDeleted ? [] : [invalidToken],
    }
  },
  customerCreate: createCustomer,
  customerUpdate: updateCustomer,
  customerRecover: ({ email }, { world }) =>
    payload(
      {},
      byEmail(world, email) ? [] : [error('UNIDENTIFIED_CUSTOMER', 'Could not find customer', ['email'])],
    ),
  customerAddressCreate: addressChange({ customerAddress: null }, (customer, { address }) => ({
    customerAddress: mailingAddress(addAddress(customer, address)),
  })),
  customerAddressUpdate: addressChange(
    { customerAddress: null },
    (_customer, { address: input }, address) => ({
      customerAddress: mailingAddress(Object.assign(address!, addressFields(input))),
    }),
  ),
  customerAddressDelete: addressChange({ deletedCustomerAddressId: null }, (customer, { id }, address) => {
    // If the preferred address goes, no other takes its place, and the default is null until one
    // is chosen.
    customer.addresses = customer.addresses.filter((candidate) => candidate !== address)
    return { deletedCustomerAddressId: id }
  }),
  customerDefaultAddressUpdate: addressChange({ customer: null }, (customer, _args, address) => {
    // Clears the mark on all the others in the same pass, which leaves one preferred address at
    // most; readers take the first they find.
    for (const candidate of customer.addresses) candidate.preferred = candidate === address
    return { customer: { id: gid('Customer', customer.id) } }
  }),
}

/*
 * Answers the shop's GraphQL queries and mutations for products, carts, customers and orders. Root
 * fields from several modules are joined with the lookups defined here into one schema, which is
 * built on first use and shared, while the sandbox travels along as context. Lookups turn a global
 * id into a number, find the record in the world and shape it for the schema. Faults become either
 * GraphQL errors or a mutation payload with user errors.
 */
import { GraphQLError, type OperationDefinitionNode, parse } from 'graphql'
import { requireHeader } from '../check.ts'
import { cartMutations, cartQueries } from '../commerce/carts.ts'
import { customerMutations, customerQueries } from '../commerce/customers.ts'
import { orderShape } from '../commerce/orderShape.ts'
import { mailingAddress } from '../commerce/places.ts'
import { productShape, variantShape } from '../commerce/products.ts'
import { buildCommerceSchema, kPageLimit, numberOf, type RootFields } from '../commerce/schema.ts'
import { sandboxConfig } from '../config.ts'
import { answerGraphql, graphqlFault, graphqlOperation } from '../graphql.ts'
import type { Fault, Sandbox, Service } from '../types.ts'
import { findByHandle, findVariant } from '../world/products.ts'

/** Whatever has a global id, and null for an id that names nothing. */
function findNode(id: string, sandbox: Sandbox) {
  const { world } = sandbox
  // numberOf gives no number for an id of another kind, and 0 then makes the lookup miss. No
  // record may therefore be numbered 0.
  const product = world.products.get(numberOf('Product', id) ?? 0)
  if (product) return productShape(sandbox, product)
  const found = findVariant(world, numberOf('ProductVariant', id) ?? 0)
  if (found) return variantShape(sandbox, found.product, found.variant)
  const order = world.orders.get(numberOf('Order', id) ?? 0)
  if (order) return orderShape(sandbox, order)
  const addressId = numberOf('MailingAddress', id)
  // Addresses have no index of their own, so those of all customers are searched, but only when
  // the id is that of an address.
  const addresses = addressId ? [...world.customers.values()].flatMap((customer) => customer.addresses) : []
  const address = addresses.find((candidate) => candidate.id === addressId)
  return address ? mailingAddress(address) : null
}

const queries: RootFields = {
  ...cartQueries,
  ...customerQueries,
  node: ({ id }, sandbox) => findNode(id, sandbox),
  nodes: ({ ids }, sandbox) => {
    if (ids.length > kPageLimit) throw new GraphQLError(`At most ${kPageLimit} ids may be asked for`)
    // An id that names nothing leaves a null in its place, so answers line up with the ids asked
    // for.
    return ids.map((id: string) => findNode(id, sandbox))
  },
  product: ({ id, handle }, sandbox) => {
    const { world } = sandbox
    // A given id wins over the handle, which is used only when the id is missing or empty.
    const product = id ? world.products.get(numberOf('Product', id) ?? 0) : findByHandle(world, handle ?? '')
    return product ? productShape(sandbox, product) : null
  },
}

let built: ReturnType<typeof buildCommerceSchema> | undefined
/** Made on first use: it takes a moment, and not every test asks for it. */
function commerceSchema() {
  built ??= buildCommerceSchema({
    Query: queries,
    Mutation: { ...cartMutations, ...customerMutations },
  })
  return built
}

/**
 * Fragments are skipped, not expanded, so only fields written directly in the selection are
 * returned.
 */
const fieldsOf = (node: { selectionSet?: OperationDefinitionNode['selectionSet'] } | undefined) =>
  node?.selectionSet?.selections.flatMap((selection) => (selection.kind === 'Field' ? [selection] : [])) ?? []

/** The answer of a mutation that came to nothing: the errors in its lists, all else null. */
function userErrorAnswer({ userErrors = [] }: Fault, query: string) {
  const operation = parse(query).definitions.find(
    (definition): definition is OperationDefinitionNode => definition.kind === 'OperationDefinition',
  )
  const payloads = fieldsOf(operation).map((root) => {
    const parts = fieldsOf(root).map((part) => {
      // The suffix is compared in lower case, so both userErrors and customerUserErrors count as
      // error lists.
      if (!part.name.value.toLowerCase().endsWith('usererrors')) return [part.name.value, null]
      // Errors carry just the fields that were asked for, with null for one the fault does not
      // give. For `cartCreate { cart { id } userErrors { message } }` the payload is a null cart
      // and a list of objects holding only message.
      const names = fieldsOf(part).map(({ name }) => name.value as 'code' | 'field' | 'message')
      const list = userErrors.map((error) =>
        Object.fromEntries(names.map((name) => [name, error[name] ?? null])),
      )
      return [part.name.value, list]
    })
    return [root.name.value, Object.fromEntries(parts)]
  })
  return { body: { data: Object.fromEntries(payloads) } }
}

export const commerce: Service = {
  name: 'commerce',
  basePath: '/api/2022-10/graphql.json',
  operation: graphqlOperation,
  answer(request, sandbox) {
    const { SHOPIFY_ACCESS_TOKEN = '' } = sandboxConfig(sandbox.port)
    requireHeader(request, 'X-Shopify-Storefront-Access-Token', SHOPIFY_ACCESS_TOKEN, 403)
    return answerGraphql(request, { schema: commerceSchema(), context: sandbox })
  },
  // A fault with `errors` fails the request as a whole; any other is told inside the mutation's
  // payload, whose shape is read from the query.
  faultAnswer: (fault, request) =>
    fault.errors ? graphqlFault(fault) : userErrorAnswer(fault, request.body?.query ?? ''),
}

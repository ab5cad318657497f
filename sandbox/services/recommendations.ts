/*
 * Answers GraphQL requests for product carousels and keeps a history for each visitor. Mutations
 * find the visitor by kind of id and id, creating one if need be, and update the viewed products
 * and the cart in the world. `updateSession` hands the visitor down as the parent value, from
 * which the page fields fill their slots. Product numbers are checked before they are used, and a
 * bad one ends as a GraphQL error.
 */
import { randomUUID } from 'node:crypto'
import { GraphQLError } from 'graphql'
import { requireHeader } from '../check.ts'
import { sandboxConfig } from '../config.ts'
import { answerGraphql, graphqlFault, graphqlOperation, loadSchema, type Resolvers } from '../graphql.ts'
import { recommendedProduct } from '../recommendations/products.ts'
import { fillSlots, type Page } from '../recommendations/slots.ts'
import type { Product, Sandbox, Service, Visitor, World } from '../types.ts'

type Lookup = { by: string; id: string }
type Event = { type: string; target: string }
type Item = { productId?: string } | null
/** What the fields of an answer have in common: who is asking. */
type Visit = { visitor: Visitor }

/** An id that nobody knows begins a new history: a reset must not break a running app. */
function findVisitor({ recommendationSessions: visitors }: World, { by, id }: Lookup): Visitor {
  // The kind of id is part of the key, so a guest and a customer with the same id keep separate
  // histories.
  const key = `${by} ${id}`
  const visitor = visitors.get(key) ?? { viewed: [], cart: [] }
  visitors.set(key, visitor)
  return visitor
}

function productNumber(text?: string | null) {
  if (!/^\d+$/.test(text ?? '')) throw new GraphQLError(`"${text}" is not the number of a product`)
  return Number(text)
}

function record(visitor: Visitor, event?: Event, cart?: { items?: Item[] }) {
  // A cart replaces the former one as a whole. Without items it empties the list; without a cart
  // the list stays.
  if (cart) visitor.cart = (cart.items ?? []).map((item) => productNumber(item?.productId))
  if (event?.type !== 'VIEWED_PRODUCT') return
  const viewed = productNumber(event.target)
  // Latest first and without repeats: viewing 101 after `[104, 101]` gives `[101, 104]`.
  visitor.viewed = [viewed, ...visitor.viewed.filter((id) => id !== viewed)]
}

/**
 * Makes the resolver for one kind of page. A well-formed number that no product has counts as no
 * product, while a malformed one is an error.
 */
const page =
  (name: Page) =>
  (
    { visitor }: Visit,
    { product, params }: { product?: string; params?: { slotIds?: string[] } },
    { world }: Sandbox,
  ) =>
    fillSlots(
      { world, visitor, product: product ? world.products.get(productNumber(product)) : undefined },
      name,
      params?.slotIds,
    )

type Result = { id: string; title: string; products: Product[] }

const resolvers: Resolvers<Sandbox> = {
  Mutation: {
    newSession: (_, __, { world }) => {
      const id = randomUUID()
      findVisitor(world, { by: 'BY_CID', id })
      return id
    },
    updateCustomer: (_, { by, id, customer }, { world }) => {
      const reference = customer.customerReference
      if (!world.customers.has(Number(reference))) return false
      const guest = findVisitor(world, { by, id })
      const known = findVisitor(world, { by: 'BY_REF', id: reference })
      // The guest's views come first and a `Set` keeps the first of equal numbers: `[104, 101]`
      // and `[101, 110]` become `[104, 101, 110]`. The guest's own history stays as it was.
      known.viewed = [...new Set([...guest.viewed, ...known.viewed])]
      return true
    },
    updateSession: (_, { by, id, params }, { world }) => {
      const visitor = findVisitor(world, { by, id })
      // Must run before the return: the page fields are resolved afterwards and read the visitor
      // that was just updated.
      record(visitor, params.event, params.cart)
      return { id, customer: params.customer, visitor }
    },
    placeOrder: (_, { by, id, params }, { world }) => {
      // All items are checked before the cart is emptied, so an order with a bad number leaves it
      // untouched.
      for (const item of params.order.purchasedItems) productNumber(item?.productId)
      findVisitor(world, { by, id }).cart = []
      return { id: params.order.number }
    },
  },
  Session: { pages: (visit: Visit) => visit },
  Pages: {
    forFrontPage: page('front'),
    forOtherPage: page('other'),
    forCartPage: page('cart'),
    forProductPage: page('product'),
    forCategoryPage: page('category'),
    forSearchPage: page('search'),
  },
  RecommenderResult: {
    resultId: ({ id }: Result) => id,
    resultTitle: ({ title }: Result) => title,
    totalPrimaryCount: ({ products }: Result) => products.length,
    primary: ({ products }: Result, _, sandbox) =>
      products.map((product) => recommendedProduct(sandbox, product)),
  },
}

const schema = loadSchema('recommendations.graphql', resolvers)

/** Carousels of products for the visitor at hand. */
export const recommendations: Service = {
  name: 'recommendations',
  basePath: '/recommendations/v1/graphql',
  operation: graphqlOperation,
  answer(request, sandbox) {
    const token = sandboxConfig(sandbox.port).NOSTO_TOKEN
    // The token is the password of a Basic login without a user name, hence the colon in front.
    requireHeader(request, 'Authorization', `Basic ${Buffer.from(`:${token}`).toString('base64')}`)
    return answerGraphql(request, { schema, context: sandbox, ignoresExtraVariables: true })
  },
  faultAnswer: graphqlFault,
}

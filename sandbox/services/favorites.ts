/*
 * Serves saved products, brands and save-for-later items through a single POST entry. The command
 * and type of the body join into a key such as `add brand`, which picks both the shape that the
 * body must have and the change to make. The code, the key, the shape, the source and the location
 * are checked in turn before the customer is looked up, so a refused request changes nothing. The
 * lists live on the customer in the world, and `get` renders them afresh from there.
 */
import { queryText, refuse, requireBody, type Shape } from '../check.ts'
import { sandboxConfig } from '../config.ts'
import type { Customer, SandboxRequest, Service, World } from '../types.ts'
import { mainCategory, productHandle, recallProduct } from '../world/products.ts'

type Entry<Id> = { id: Id; at: string }

const get: Shape = { command: 'text', type: 'text', customerId: 'text', source: 'text' }
const place: Shape = { 'location?': 'text' }
const product: Shape = {
  ...{ id: 'text', title: 'text', 'brand?': 'text', 'handle?': 'text', 'productType?': 'text' },
}
const variant: Shape = { productId: 'text', variantId: 'text' }

/**
 * Doubles as the list of known commands: a key that is absent here is refused before its body is
 * looked at.
 */
const bodies: Record<string, Shape> = {
  'get product': get,
  'get brand': get,
  'get saveForLater': get,
  'add product': { ...get, ...place, ...product },
  'add brand': { ...get, ...place, id: 'text' },
  'add saveForLater': { ...get, ...place, ...variant },
  'remove product': { ...get, id: 'text' },
  'remove brand': { ...get, id: 'text' },
  'remove saveForLater': { ...get, ...variant },
}
const locations = ['pdp', 'plp', 'storefront', 'brandDirectory', 'discoverFeed', 'cart']

const operationOf = ({ body }: SandboxRequest) => `${body?.command} ${body?.type}`

/** Adding what is there changes nothing. */
function add<Id>(list: Entry<Id>[], id: Id) {
  // An id that is already listed keeps its place and its first timestamp.
  if (!list.some((entry) => entry.id === id)) list.push({ id, at: new Date().toISOString() })
}

/**
 * Digits only. Without the test an empty text would pass as 0, since `Number('')` is 0.
 */
const number = (text: string) => (/^\d+$/.test(text) ? Number(text) : refuse(`${text} is not a number`))

const lists = {
  product: ({ favorites }: Customer, world: World) =>
    favorites.products.map(({ id, at }) => {
      // A product that cannot be recalled still gets its row, with empty texts beside the id and
      // the timestamp.
      const known = recallProduct(world, id)
      return {
        productId: `${id}`,
        title: known?.title ?? '',
        handle: known ? productHandle(known) : '',
        brand: known?.brand ?? '',
        productType: (known && mainCategory(known)?.path) ?? '',
        timestamp: at,
      }
    }),
  brand: ({ favorites }: Customer) =>
    favorites.brands.map(({ id, at }) => ({
      brandId: id.toLowerCase(),
      originalName: id,
      timestamp: at,
    })),
  saveForLater: ({ id: customer, favorites }: Customer) =>
    favorites.saved.map(({ id, at }) => {
      // The last two digits of a variant's id count within the product: 10203 gives product 102
      // and the pair `102-10203`.
      const productId = Math.floor(id / 100)
      return {
        customerId: `${customer}`,
        productIdVariantId: `${productId}-${id}`,
        productId: `${productId}`,
        variantId: `${id}`,
        timestamp: at,
      }
    }),
}

const changes: Record<string, (customer: Customer, body: any) => void> = {
  'add product': ({ favorites }, { id }) => add(favorites.products, number(id)),
  'add brand': ({ favorites }, { id }) => add(favorites.brands, id),
  'add saveForLater': ({ favorites }, { variantId }) => add(favorites.saved, number(variantId)),
  'remove product': ({ favorites }, { id }) => {
    favorites.products = favorites.products.filter((entry) => entry.id !== number(id))
  },
  'remove brand': ({ favorites }, { id }) => {
    // Case is ignored because `get` gives out both a lower-case `brandId` and the `originalName`;
    // either one removes the entry.
    favorites.brands = favorites.brands.filter((entry) => entry.id.toLowerCase() !== id.toLowerCase())
  },
  'remove saveForLater': ({ favorites }, { variantId }) => {
    favorites.saved = favorites.saved.filter((entry) => entry.id !== number(variantId))
  },
}

export const favorites: Service = {
  name: 'favorites',
  basePath: '/favorites',
  operation: operationOf,
  answer(request, { port, world }) {
    const { body, method } = request
    if (queryText(request, 'code') !== sandboxConfig(port).FAVORITES_TOKEN) refuse('Wrong code', 401)
    const operation = operationOf(request)
    const shape = bodies[operation]
    if (method !== 'POST' || !shape) refuse(`Unknown command ${operation}`)
    requireBody(body, shape)
    if (body.source !== 'app') refuse('source must be "app"')
    if (body.location !== undefined && !locations.includes(body.location))
      refuse(`Unknown location ${body.location}`)

    const customer = world.customers.get(number(body.customerId))
    if (!customer) return { body: { status: 'failure', data: null } }
    // `get` has no entry in `changes`, so the optional call skips it.
    changes[operation]?.(customer, body)
    // The cast holds because `bodies` has let through only the types that `lists` has.
    const data = body.command === 'get' ? lists[body.type as keyof typeof lists](customer, world) : null
    return { body: { status: 'success', data } }
  },
}

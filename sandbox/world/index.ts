/*
 * Builds the whole starting data set in memory, as maps from id to record. Named entries and the
 * generated catalog pass through the make functions, which fill in defaults. Products come first
 * because the linen ad is picked from them, and orders last because they read customers and
 * variants from the world. The catalog is kept in this module and copied for each world, while
 * customers, orders and sellers are made anew by each call.
 */
import type { Product, Sandbox, World } from '../types.ts'
import { allBrands } from './brands.ts'
import { generateCatalog } from './catalog.ts'
import { cmsRecords } from './cmsRecords.ts'
import { makeCustomer } from './makeCustomer.ts'
import { makeOrder } from './makeOrder.ts'
import { makeProduct } from './makeProduct.ts'
import { namedCustomers, namedOrders } from './namedCustomers.ts'
import { formerProduct, namedProducts } from './namedProducts.ts'
import { dallas, makeSeller } from './sellers.ts'

export * from './categories.ts'
export { makeCustomer } from './makeCustomer.ts'
export { makeOrder } from './makeOrder.ts'
export { mergeData, nextNumber } from './mergeData.ts'
export * from './products.ts'

/** The data set as at the start. Its dates are relative to this moment. */
export function createWorld({ site, origin }: Pick<Sandbox, 'site' | 'origin'>, now = new Date()): World {
  const products = copyCatalog(now)
  const world: World = {
    products: byId(products),
    formerProducts: byId([makeProduct(formerProduct, now)]),
    customers: byId(namedCustomers(now).map((entry) => makeCustomer(entry, now))),
    orders: new Map(),
    cms: byId(cmsRecords(site, origin, now)),
    campaigns: byId([
      {
        id: 'double-points',
        minimum: 100,
        cartProximity: `Spend $${kMissingAmount} more for double points.`,
        cartDisplay: 'You earn double points.',
        display: 'Double points on orders above $100',
        tooltip: 'Orders above $100 earn double points.',
      },
    ]),
    recommendations: new Map(),
    ads: byId([
      { id: 'linen', products: linenProducts(products).slice(0, 8) },
      { id: '101', products: [110, 112, 105] },
    ]),
    answers: new Map(),
    redirects: byId([{ id: 'gowns', to: '/collections/women-dresses' }]),
    sellers: byId(allBrands.map(makeSeller)),
    stores: byId([
      { id: 1, name: 'Acme Downtown', address1: '100 Elm Street', ...dallas, zip: '75201' },
      { id: 2, name: 'Acme Northside', address1: '2400 Forest Lane', ...dallas, zip: '75234' },
    ]),
    flags: new Map(),
    consents: byId([{ id: 'C0004', granted: true }]),
    appStore: byId([{ id: 'android', needsUpdate: false, url: `${site('store')}/` }]),
    carts: new Map(),
    customerTokens: new Map(),
    partnerTokens: new Map(),
    guestEmails: new Map(),
    paypalCodes: new Set(),
    shortLinks: new Map(),
    recommendationSessions: new Map(),
    revision: 0,
    nextNumbers: { products: 4001, customers: 8001, orders: 10001, stores: 3 },
  }
  // Has to follow the literal above: `makeOrder` looks up the customer's email and the price of
  // each variant in `world`. With those maps still empty, lines without a price would cost 0.
  world.orders = byId(namedOrders(now).map((entry) => makeOrder(entry, world, now)))
  return world
}

/** What the app puts the amount in for. */
const kMissingAmount = '{}'

/**
 * `madeAt` is the moment that the dates in `products` are relative to.
 */
let catalog: { products: Product[]; madeAt: number } | undefined

/** Made once; then each data set gets products and variants of its own, as old as they were. */
function copyCatalog(now: Date): Product[] {
  catalog ??= {
    products: [...namedProducts, ...generateCatalog(now)].map((entry) => makeProduct(entry, now)),
    madeAt: now.getTime(),
  }
  // Zero for the first data set. For one made five minutes later it is 300,000 ms, so a product
  // that was 365 days old is again exactly 365 days old.
  const later = now.getTime() - catalog.madeAt
  // Products and variants are new objects, so a changed stock or price stays within one world.
  // Arrays such as `tags` and the `options` of a variant are still shared with the kept catalog:
  // replace them, don't change them in place.
  return catalog.products.map((product) => ({
    ...product,
    variants: product.variants.map((variant) => ({ ...variant })),
    createdAt: new Date(Date.parse(product.createdAt) + later).toISOString(),
  }))
}

/**
 * Keeps the order of the items. When an id occurs twice, the later item wins.
 */
const byId = <Id, Item extends { id: Id }>(items: Item[]) =>
  new Map(items.map((item) => [item.id, item] as const))

const linenProducts = (products: Product[]) =>
  products.filter((product) => product.title.includes('Linen')).map((product) => product.id)

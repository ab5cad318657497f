/*
 * Applies a batch of changes to a world, list by list. `mergeData` has every entry checked first,
 * then looks up in `lists` how each list merges or removes. Customers and orders are merged as
 * entries and completed again by their make functions; existing products are changed field by
 * field, since their collections and variants depend on other fields. The simple lists just merge
 * fields over the old record or over defaults.
 */
import { refuse } from '../check.ts'
import type { Product, World } from '../types.ts'
import { brandCollections } from './brands.ts'
import { kindsOf } from './categories.ts'
import { type CustomerEntry, customerEntry, makeCustomer } from './makeCustomer.ts'
import { makeOrder, type OrderEntry } from './makeOrder.ts'
import {
  allCollections,
  changeVariants,
  makeProduct,
  makeVariants,
  type ProductEntry,
} from './makeProduct.ts'
import { makeSeller } from './sellers.ts'

type Entry = { id?: any; removed?: boolean; [field: string]: any }
type List = {
  /**
   * Names of the accepted fields, parted by spaces; `id` and `removed` are accepted besides. A
   * single `*` accepts all.
   */
  fields: string
  /** Lays an entry over what stands, or makes a new one. Gives it back as it stands now. */
  merge(world: World, entry: Entry, now: Date): unknown
  remove(world: World, id: any): void
}

const lists: Record<string, List> = {
  products: {
    fields: 'title brand vendor categories price was options stock variants tags createdAt',
    merge: mergeProduct,
    // A removed product moves to `formerProducts`, where `recallProduct` still finds it.
    remove: (world, id) => {
      const product = world.products.get(id)
      if (product) world.formerProducts.set(id, product)
      world.products.delete(id)
    },
  },
  customers: {
    fields:
      'firstName lastName email password phone acceptsMarketing addresses member optedOut points tier rewards expirations done events emails push style favorites ambassador',
    merge: mergeCustomer,
    remove: (world, id) => world.customers.delete(id),
  },
  orders: {
    fields: 'customer placedAt lines code credit shipping tax card canceledAt returnUntil',
    merge: (world, entry, now) => {
      // Null has a meaning for `returnUntil`, so it is kept. Were it deleted, `makeOrder` would
      // fill in 30 days after the order was placed.
      const merged = mergeFields(world.orders.get(entry.id) ?? {}, entry, ['returnUntil'])
      const order = makeOrder(merged as OrderEntry, world, now)
      world.orders.set(order.id, order)
      return order
    },
    remove: (world, id) => world.orders.delete(id),
  },
  cms: {
    fields: '*',
    merge: (world, entry) => {
      // Nulls are stored as values here, in nested records too, because every field of the entry
      // is named as one to keep.
      const record = mergeFields(world.cms.get(entry.id) ?? {}, entry, Object.keys(entry))
      world.cms.set(entry.id, record as { id: string })
      return record
    },
    remove: (world, id) => world.cms.delete(id),
  },
  campaigns: simple('campaigns', 'minimum cartProximity cartDisplay display tooltip', {
    minimum: 0,
    cartProximity: '',
    cartDisplay: '',
    display: '',
    tooltip: '',
  }),
  recommendations: simple('recommendations', 'title products position', {}),
  ads: simple('ads', 'products', { products: [] }),
  answers: simple('answers', 'answer followUp products searchTerm', {
    answer: '',
    followUp: '',
    products: [],
    searchTerm: '',
  }),
  redirects: simple('redirects', 'to', {}),
  sellers: simple('sellers', 'email city provinceCode', {}, makeSeller),
  stores: simple('stores', 'name address1 city provinceCode zip', {
    name: 'Store',
    address1: '1 Main Street',
    city: 'Dallas',
    provinceCode: 'TX',
    zip: '75201',
  }),
  flags: simple('flags', 'value', { value: true }),
  consents: simple('consents', 'granted', { granted: true }),
  appStore: simple('appStore', 'needsUpdate url', { needsUpdate: false }),
  // Events for running apps: there is nothing to keep.
  links: { fields: 'parameters', merge: (_, entry) => entry, remove: () => {} },
  pushes: { fields: 'deepLink', merge: (_, entry) => entry, remove: () => {} },
}

/** Merges entries into the data set by their ids, and gives back all of them as they stand now. */
export function mergeData(world: World, data: Record<string, Entry[]>): Record<string, any[]> {
  // All lists are checked before any is changed, so a bad entry in the last list does not leave
  // the earlier ones half merged.
  for (const [name, entries] of Object.entries(data)) checkEntries(name, entries)
  const now = new Date()
  world.revision += 1
  // Lists are merged in the order in which the data names them, and entries in theirs. An order
  // line finds the price of a new product only if `products` stands before `orders`.
  return Object.fromEntries(
    Object.entries(data).map(([name, entries]) => [
      name,
      entries.map(({ removed, ...entry }) => {
        // Reported as removed even when nothing had that id.
        if (removed) {
          lists[name]!.remove(world, entry.id)
          return { id: entry.id, removed }
        }
        const named = isNumbered(name) ? { ...entry, id: entry.id ?? nextNumber(world, name) } : entry
        // The answer is a copy, so what the caller does with it cannot reach the world.
        return structuredClone(lists[name]!.merge(world, named, now))
      }),
    ]),
  )
}

/** A number that nothing in the list has had since the last reset. */
export function nextNumber(world: World, list: NumberedList): number {
  let number = world.nextNumbers[list]
  // Entries may bring numbers of their own, so taken ones are skipped: with 4001 and 4002 in use,
  // the counter at 4001 gives 4003 and moves on to 4004.
  while (world[list].has(number)) number += 1
  world.nextNumbers[list] = number + 1
  return number
}

type NumberedList = keyof World['nextNumbers']
const isNumbered = (list: string): list is NumberedList =>
  ['products', 'customers', 'orders', 'stores'].includes(list)
/** Nobody asks for these again. */
const isEvent = (list: string) => list === 'links' || list === 'pushes'

function checkEntries(name: string, entries: unknown) {
  const list = lists[name] ?? refuse(`Unknown list ${name}`)
  if (!Array.isArray(entries)) refuse(`${name} must be a list`)
  const known = ['id', 'removed', ...list.fields.split(' ')]
  for (const entry of entries as Entry[]) {
    if (entry === null || typeof entry !== 'object') refuse(`${name} must hold records`)
    const unknown = Object.keys(entry).find((field) => list.fields !== '*' && !known.includes(field))
    if (unknown) refuse(`Unknown field ${unknown} in ${name}`)
    const numbered = isNumbered(name)
    // Numbered lists can assign an id and events need none, but a removal has to say what it
    // removes.
    const mayLackId = !entry.removed && (numbered || isEvent(name))
    if (entry.id === undefined ? !mayLackId : numbered && typeof entry.id !== 'number')
      refuse(`An entry of ${name} needs an id${numbered ? ' that is a number' : ''}`)
  }
}

/** Records are merged, everything else is replaced. Null takes a field away, but for those where it says something. */
function mergeFields(old: object, changes: object, keepNull: string[] = []): Record<string, any> {
  // Works on a copy, so the old record stays as it was. Laying `{ a: { x: null } }` over `{ a: {
  // x: 1, y: 2 } }` gives `{ a: { y: 2 } }`, or `{ a: { x: null, y: 2 } }` when `a` is in
  // `keepNull`. Undefined changes nothing.
  const merged: Record<string, any> = { ...old }
  for (const [name, value] of Object.entries(changes)) {
    if (value === null && !keepNull.includes(name)) delete merged[name]
    else if (isRecord(value) && isRecord(merged[name]))
      merged[name] = mergeFields(merged[name], value, keepNull.includes(name) ? Object.keys(value) : [])
    else if (value !== undefined) merged[name] = value
  }
  return merged
}

/**
 * Arrays don't count as records, so lists such as `tags` or the lines of an order are replaced
 * whole, not merged by position.
 */
const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

type SimpleList =
  | 'campaigns'
  | 'recommendations'
  | 'ads'
  | 'answers'
  | 'redirects'
  | 'sellers'
  | 'stores'
  | 'flags'
  | 'consents'
  | 'appStore'

/**
 * A record that is new starts from `make(id)`, which for most lists just hands out `defaults`.
 * That one object serves all new records of a list; `mergeFields` copies it before changing
 * fields.
 */
function simple(
  name: SimpleList,
  fields: string,
  defaults: object,
  make: (id: any) => object = () => defaults,
): List {
  const records = (world: World) => world[name] as Map<unknown, unknown>
  return {
    fields,
    merge: (world, entry) => {
      // Defaults matter only for a new record. Null on an existing field removes it and does not
      // bring the default back.
      const record = mergeFields((records(world).get(entry.id) as object) ?? make(entry.id), entry)
      records(world).set(entry.id, record)
      return record
    },
    remove: (world, id) => records(world).delete(id),
  }
}

function mergeCustomer(world: World, entry: Entry, now: Date): CustomerEntry {
  const old = world.customers.get(entry.id)
  // The old customer goes back to entry form first, so that favorites are plain ids on both sides.
  // Null is kept for `emails` and `ambassador`, where it is a value that a customer can have.
  const merged = mergeFields(old ? customerEntry(old) : {}, entry, ['emails', 'ambassador'])
  const customer = makeCustomer(merged as CustomerEntry, now)
  // `makeCustomer` has stamped all favorites with the present time. Lists that the entry leaves
  // out get their old items back, with the times at which those were added.
  for (const list of ['products', 'brands', 'saved'] as const) {
    if (old && !entry.favorites?.[list]) Object.assign(customer.favorites, { [list]: old.favorites[list] })
  }
  world.customers.set(customer.id, customer)
  return customerEntry(customer)
}

function mergeProduct(world: World, entry: Entry, now: Date): Product {
  const old = world.products.get(entry.id)
  const product = old ? changeProduct(old, entry, now) : makeProduct(withoutNull(entry), now)
  world.products.set(product.id, product)
  // A product that returns under its old number is no longer a former one.
  world.formerProducts.delete(product.id)
  // A product may name a vendor that the world doesn't know yet; it gets a seller with generated
  // details.
  if (!world.sellers.has(product.vendor)) world.sellers.set(product.vendor, makeSeller(product.vendor))
  return product
}

/**
 * The defaults in `makeProduct` stand in for undefined, and some not for null, so fields with null
 * are dropped first.
 */
const withoutNull = (entry: Entry) => mergeFields({}, entry) as ProductEntry

function changeProduct(old: Product, entry: Entry, now: Date): Product {
  // Undefined keeps both fields out of the merge: variants are worked out below, and stock belongs
  // to the variants, not to the product.
  const product = mergeFields(old, { ...entry, variants: undefined, stock: undefined }) as Product
  // Stands in for fields that null has just taken away: a price of null becomes 50, a title of
  // null `Product 104`.
  const defaults = makeProduct({ id: old.id }, now)
  for (const field of ['title', 'brand', 'price', 'options', 'tags', 'createdAt'] as const) {
    if (product[field] === undefined) Object.assign(product, { [field]: defaults[field] })
  }
  // A vendor that was the same as the brand follows it to the new brand; a different one stays.
  if (entry.vendor === undefined && old.vendor === old.brand) product.vendor = product.brand
  product.vendor ??= product.brand

  // The collections of the old brand are taken out, luxury or not, before those of the present
  // brand are added. Otherwise a product that changes brands would stay in both.
  const storefronts = [true, false].flatMap((luxury) => brandCollections(old.brand, luxury))
  const own = entry.categories ?? old.categories.filter((handle) => !storefronts.includes(handle))
  product.categories = allCollections(
    [...own, ...kindsOf(own, product.drawing)],
    product.brand,
    product.tags.includes('luxe'),
  )

  // New options mean new combinations, so all variants are made afresh and numbered from the
  // start; their former stock and prices are gone.
  if (entry.options !== undefined) {
    product.variants = makeVariants(old.id, product.options, {
      price: product.price,
      was: product.was,
      stock: entry.stock ?? 10,
    })
  } else {
    // Copies, so that the changes below don't touch the old product. Price, `was` and stock reach
    // all variants only if the entry names them.
    product.variants = old.variants.map((variant) => ({
      ...variant,
      ...(entry.price !== undefined && { price: product.price }),
      ...(entry.was !== undefined && { was: product.was }),
      ...(entry.stock !== undefined && { stock: entry.stock ?? 10 }),
    }))
  }
  // Comes last, so that a change to one variant wins over the values for the whole product.
  if (entry.variants) changeVariants(product, entry.variants)
  return product
}

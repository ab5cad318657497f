import { catalogColors } from '../world/goods.ts'
import { departments } from '../world/index.ts'
import type { Entry } from './entry.ts'
import type { Piece } from './filter.ts'

type Order = (one: string, other: string) => number

const menuHandles = departments.flatMap(({ handle, categories }) => [
  handle,
  ...Object.keys(categories).map((name) => `${handle}-${name}`),
])
const isInMenu = new Set(menuHandles)
const letterSizes = 'XS S M L XL Twin Queen King'.split(' ')

const byName: Order = new Intl.Collator('en', { numeric: true }).compare
const byPlace = (places: string[]): Order => {
  const place = (value: string) => (places.includes(value) ? places.indexOf(value) : places.length)
  return (one, other) => place(one) - place(other) || byName(one, other)
}

/** The filters that an answer offers, with the order of their values. */
const kOffered: { handle: string; label: string; order: Order }[] = [
  { handle: 'Category/Handle', label: 'Category', order: byPlace(menuHandles) },
  { handle: 'Brand', label: 'Brand', order: byName },
  { handle: 'BrandType', label: 'Luxe', order: byName },
  { handle: 'Price', label: 'Price Range', order: byName },
  { handle: 'color', label: 'Color', order: byPlace(catalogColors) },
  { handle: 'ProductCondition', label: 'Condition', order: byName },
  { handle: 'ShoeSize', label: 'Shoe Size', order: byName },
  { handle: 'Size', label: 'Size', order: byPlace(letterSizes) },
]

const kPriceBuckets = [0, 25, 50, 100, 150, 200, 300, 500]
const bucketOf = (price: number) => `${kPriceBuckets.findLast((start) => price >= start) ?? 0}`

/** Handles of storefronts and brands only filter, as there is no such place in the menu. */
function offeredValues({ values, numbers }: Entry, handle: string): string[] {
  if (handle === 'Price') return [bucketOf(numbers.Price!)]
  const list = values[handle]!
  return handle === 'Category/Handle' ? list.filter((value) => isInMenu.has(value)) : list
}

/** The values of each offered filter in their order. An entry knows its own by their places here. */
export type Choices = string[][]

export const collectChoices = (entries: Entry[]): Choices =>
  kOffered.map(({ handle, order }, facet) => {
    const values = [...new Set(entries.flatMap((entry) => offeredValues(entry, handle)))].sort(order)
    const places = new Map(values.map((value, place) => [value, place]))
    for (const entry of entries) {
      entry.choices[facet] = offeredValues(entry, handle).map((value) => places.get(value)!)
    }
    return values
  })

function describe(handle: string, value: string, count: number) {
  if (handle !== 'Price') return { value, count }
  const from = Number(value)
  const to = kPriceBuckets[kPriceBuckets.indexOf(from) + 1]
  return { value: to === undefined ? `${from}+` : `${from}-${to}`, count, from }
}

/** The one facet whose pieces keep an entry out; nothing when there are several. */
function onlyObstacle(pieces: Piece[], entry: Entry): string | undefined {
  const facets = new Set(pieces.filter((piece) => !piece.holds(entry)).map((piece) => piece.facet))
  return facets.size === 1 ? [...facets][0] : undefined
}

/**
 * The entries that pass all pieces, and what there is to choose from. The values of a facet are counted without its own
 * pieces, or its list would shrink to the choice just made.
 */
export function applyFilter(entries: Entry[], pieces: Piece[], choices: Choices) {
  const counts = choices.map((values) => new Uint32Array(values.length))
  const count = (entry: Entry, facet: number) => {
    for (const place of entry.choices[facet]!) counts[facet]![place]! += 1
  }
  const passed = entries.filter((entry) => {
    if (pieces.every((piece) => piece.holds(entry))) {
      for (const facet of counts.keys()) count(entry, facet)
      return true
    }
    const obstacle = onlyObstacle(pieces, entry)
    const facet = kOffered.findIndex(({ handle }) => handle === obstacle)
    if (facet >= 0) count(entry, facet)
    return false
  })

  const facets = kOffered.map(({ handle, label }, facet) => ({
    handle,
    label,
    values: choices[facet]!.flatMap((value, place) => {
      const number = counts[facet]![place]!
      return number > 0 ? [describe(handle, value, number)] : []
    }),
  }))
  return { passed, facets: facets.filter(({ values }) => values.length > 0) }
}

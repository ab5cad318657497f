import type { Sandbox, World } from '../types.ts'
import { type Entry, makeEntry } from './entry.ts'
import { type Choices, collectChoices } from './facets.ts'

type Catalog = { revision: number; entries: Entry[]; choices: Choices }

const catalogs = new WeakMap<World, Catalog>()

/** All products, trending ones first and then by number. Made anew after a change of the data. */
export function catalogOf({ world }: Pick<Sandbox, 'world'>): Catalog {
  let catalog = catalogs.get(world)
  if (catalog?.revision !== world.revision) {
    const entries = [...world.products.values()].map(makeEntry)
    entries.sort(
      (one, other) => Number(other.trending) - Number(one.trending) || one.product.id - other.product.id,
    )
    catalog = { revision: world.revision, entries, choices: collectChoices(entries) }
    catalogs.set(world, catalog)
  }
  return catalog
}

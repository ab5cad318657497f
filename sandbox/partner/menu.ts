/*
 * Builds the navigation tree that goes with a listing. The full tree of departments, their
 * categories and the kinds below them is laid out once at load, and each call copies from it just
 * the branches whose handles occur among the found entries.
 */
import { categoriesBelow } from '../world/categories.ts'
import { departments } from '../world/index.ts'
import type { Entry } from './entry.ts'
import type { Piece } from './filter.ts'

type Branch = { handle: string; title: string; children: Branch[] }

const kFacet = 'Category/Handle'

const branches: Branch[] = departments.map(({ handle, title, categories }) => ({
  handle,
  title,
  children: Object.entries(categories).map(([name, label]) => ({
    handle: `${handle}-${name}`,
    title: label,
    children: categoriesBelow(`${handle}-${name}`).map((kind) => ({ ...kind, children: [] })),
  })),
}))

/** The branches in which something is found. Of the filter only the first category counts: the listing's own. */
export function menuFor(found: Entry[], pieces: Piece[]): Branch {
  const category = pieces.find(({ facet }) => facet === kFacet)
  const handles = new Set<string>()
  for (const entry of found) {
    if (!category || category.holds(entry)) for (const handle of entry.values[kFacet]!) handles.add(handle)
  }
  // A branch without a hit goes together with everything below it, so a kind shows only if its
  // category and department have hits too. Spreading into new objects leaves the shared tree
  // intact for the next call.
  const prune = (list: Branch[]): Branch[] =>
    list
      .filter(({ handle }) => handles.has(handle))
      .map((branch) => ({ ...branch, children: prune(branch.children) }))
  return { handle: '', title: 'All', children: prune(branches) }
}

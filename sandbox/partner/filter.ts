/*
 * Parses the filter text of a request into pieces, each a facet name with a test for entries. The
 * text is first cut into pieces and then each is read by the kind of its facet: a set of values, a
 * range or a date. What can't be read is refused rather than skipped.
 */
import { refuse } from '../check.ts'
import type { Entry } from './entry.ts'

/** One piece of a filter. All pieces must hold, also two of one facet. */
export type Piece = { facet: string; holds(entry: Entry): boolean }

const kValueFacets = [
  'Category/Handle',
  'Brand',
  'BrandType',
  'color',
  'ProductCondition',
  'ShoeSize',
  'Size',
  'Fzy_Style',
  'Fzy_Material',
  'ActivePromo',
  'SiteDisplay',
  'TopSeller',
]
/**
 * These look into `numbers` of an entry, the facets above into `values`.
 */
const kRangeFacets = ['Price', 'Discount', 'OneDayPageViewVelocity']

/** An upper end from here on means that there is none. */
const kNoLimit = 1_000_000

function readPiece(text: string): Piece {
  const bar = text.indexOf('|')
  const [facet, value] = [text.slice(0, bar), text.slice(bar + 1)]
  if (kValueFacets.includes(facet)) {
    // Values are joined by `~`, and one match is enough. A doubled apostrophe stands for a single
    // one.
    const chosen = new Set(value.split('~').map((entry) => entry.replaceAll("''", "'")))
    return { facet, holds: ({ values }) => values[facet]!.some((entry) => chosen.has(entry)) }
  }
  if (kRangeFacets.includes(facet)) {
    // A text that is no range leaves both ends undefined and is refused. Both ends are included:
    // `25-50` keeps prices of 25 and 50.
    const [, from, to] = /^(\d+(?:\.\d+)?)-(\d+(?:\.\d+)?)$/.exec(value)?.map(Number) ?? []
    if (from === undefined || to === undefined) refuse(`${facet} needs a range from-to, not ${value}`)
    const end = to >= kNoLimit ? Number.POSITIVE_INFINITY : to
    return { facet, holds: ({ numbers }) => numbers[facet]! >= from && numbers[facet]! <= end }
  }
  if (facet === 'CreateDate') {
    const since = Date.parse(value)
    if (Number.isNaN(since)) refuse(`CreateDate needs an ISO 8601 date, not ${value}`)
    return { facet, holds: ({ numbers }) => numbers.CreateDate! >= since }
  }
  return refuse(`Unknown facet ${facet}`)
}

/** Reads `Brand|Acme~Bolt,Price|25-1000000`. */
export function readFilter(filter?: string): Piece[] {
  if (filter === undefined) return []
  const pieces: string[] = []
  // `Brand|Acme, Inc,Price|0-25` falls into three parts; the second has no bar and goes back to
  // the first, which leaves two pieces.
  for (const text of filter.split(',')) {
    if (text.includes('|')) pieces.push(text)
    else if (pieces.length > 0)
      pieces.push(`${pieces.pop()},${text}`) // a value with a comma in it
    else refuse(`The filter ${filter} names no facet`)
  }
  return pieces.map(readPiece)
}

import {
  isValueOf,
  type RangeRefinement,
  type RefinementQuery,
  SearchFacet,
  type ValueRefinement,
} from '@/types'
import { isEqual } from '@/utils/isEqual'
import {
  flattenRefinementQuery,
  isRangeRefinement,
  isValueRefinement,
  onlyValueRefinement,
} from './refinements'

/** An upper end from here on means that there is none. */
export const kNoUpperEnd = 1000000

// A small number such as 0.0000001 would otherwise be written with an exponent.
const decimal = (value: number) => {
  const text = String(value)
  return text.includes('e') ? value.toFixed(20).replace(/\.?0+$/, '') : text
}

function pieces(facet: string, refinement: ValueRefinement | RangeRefinement): string[] {
  if (isValueRefinement(refinement)) {
    return Object.values(refinement.values)
      .filter((list) => list.length > 0)
      .map((list) => `${facet}|${list.map((value) => value.replaceAll("'", "''")).join('~')}`)
  }
  if (!isRangeRefinement(refinement)) return []
  return [`${facet}|${writeRange(refinement)}`]
}

const writeRange = ({ from = 0, to = kNoUpperEnd }: RangeRefinement) => `${decimal(from)}-${decimal(to)}`

/** The filters as the search service takes them: `Brand|Acme~Bolt,Price|25-1000000`. */
export function convertRefinementsToFilterString(refinements?: RefinementQuery): string | undefined {
  const filter = Object.entries(refinements ?? {})
    .flatMap(([facet, refinement]) => pieces(facet, refinement))
    .join(',')
  return filter || undefined
}

const readNumber = (text = '') => {
  const value = Number(text)
  return text.trim() !== '' && Number.isFinite(value) ? value : undefined
}

/** Links bring any text: a range without a single number is none. */
function readRange(text: string): RangeRefinement | undefined {
  const [from, to] = text.split('-').map(readNumber)
  return from === undefined && to === undefined ? undefined : { from: from ?? 0, to }
}

const readRangeText = (text: string) => {
  const range = readRange(text)
  return range ? writeRange(range) : ''
}

/** For one range or date that is none, the service refuses the whole listing. */
const kTextReaders: Partial<Record<SearchFacet, (text: string) => string>> = {
  [SearchFacet.createDate]: (text) => (Number.isNaN(Date.parse(text)) ? '' : text),
  [SearchFacet.discount]: readRangeText,
  [SearchFacet.oneDayPageViewVelocity]: readRangeText,
}

function readValues(facet: SearchFacet, text: string): ValueRefinement | undefined {
  const values = (kTextReaders[facet]?.(text) ?? text).split('~').filter(Boolean)
  return values.length > 0 ? { values: { [facet]: values } } : undefined
}

/** Reads the filters of a link. Those that are none are left out. */
export function convertFilterStringToRefinements(filter?: string): RefinementQuery {
  const refinements: RefinementQuery = {}
  for (const piece of filter?.split(',') ?? []) {
    const [facet, text] = piece.split('|')
    if (text === undefined || !isValueOf(SearchFacet, facet)) continue
    const refinement = facet === SearchFacet.price ? readRange(text) : readValues(facet, text)
    if (refinement) refinements[facet] = refinement
  }
  return refinements
}

/** What still holds of the filters of a link, in the words of a link. */
export function keepHeldFilters(
  filter: string | undefined,
  held: RefinementQuery = {},
  own: RefinementQuery = {},
): string | undefined {
  const kept = (filter?.split(',') ?? []).flatMap((piece) => {
    const [[facet, asked] = []] = Object.entries(convertFilterStringToRefinements(piece))
    // The listing's own choice may hold again in place of the link's.
    if (!facet || (isEqual(held[facet], own[facet]) && !isEqual(asked, own[facet]))) return []
    if (!isValueRefinement(asked)) return isEqual(asked, held[facet]) ? [piece] : []
    const chosen = onlyValueRefinement(held[facet])?.values[facet] ?? []
    // Both brand types together are no filter.
    if (facet === SearchFacet.brandType && new Set(chosen).size > 1) return []
    const values = flattenRefinementQuery(asked.values).filter((value) => chosen.includes(value))
    return values.length > 0 ? [`${facet}|${values.join('~')}`] : []
  })
  return kept.join(',') || undefined
}

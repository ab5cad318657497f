import { translate } from '@/i18n'
import type { ProductIndexQuery, RangeFacet, Refinement, RefinementQuery, ValueFacet } from '@/types'
import { SearchFacet } from '@/types'
import { asList, asNumber, asText, readList, required } from '@/utils/answers'
import type { SearchFacetAnswer } from './searchAnswer'

/** The order in which filters are shown, in lower case. */
export const prioritizedRefinements = ['category/handle', 'brand', 'price', 'size', 'color', 'brandtype']

/** The facets and values that can be read. */
export const readFacets = (facets?: SearchFacetAnswer[]): SearchFacetAnswer[] | undefined =>
  asList(facets) &&
  readList(facets, ({ handle, label, values }) => ({
    handle: required(asText(handle), 'handle of a facet'),
    label: asText(label),
    values: readList(required(asList(values), 'values of a facet'), ({ value, count, from }) => ({
      value: required(asText(value), 'value of a facet'),
      count: asNumber(count) ?? 0,
      from: asNumber(from),
    })),
  }))

/** Whether a facet is worth a filter: a choice of one is none, unless it was made. */
export function isRefinableFacet(
  handle: string,
  values: SearchFacetAnswer['values'],
  selected: RefinementQuery = {},
  total = 0,
): boolean {
  if (handle.toLowerCase().startsWith('fzy_')) return false
  if (handle in selected) return true
  if (handle === SearchFacet.price && total <= 0) return false
  return values.length >= 2
}

const titleOf = ({ handle, label }: SearchFacetAnswer) =>
  label === 'Price Range' ? translate('filter.price') : label || handle

export const getRefinementValues = (values: SearchFacetAnswer['values']): ValueFacet['values'] =>
  values
    .filter(({ value }) => value !== 'undefined')
    .map(({ value, count }) => ({ title: value, value, count }))

export const getRefinement = (facet: SearchFacetAnswer): ValueFacet => ({
  id: facet.handle,
  title: titleOf(facet),
  values: getRefinementValues(facet.values),
})

export const getRangeRefinement = (facet: SearchFacetAnswer): RangeFacet => ({
  id: facet.handle,
  title: titleOf(facet),
  from: 0,
  to: Math.max(0, ...facet.values.map(({ from = 0 }) => from)),
})

function priority(handle: string) {
  const name = handle.toLowerCase()
  const place = prioritizedRefinements.indexOf(name.includes('size') ? 'size' : name)
  return place < 0 ? prioritizedRefinements.length : place
}

/** The filters that a page offers, and the order to show them in. The category comes first even when absent. */
export function getRefinementData(
  facets: SearchFacetAnswer[] | undefined,
  query: ProductIndexQuery,
  total?: number,
): { refinements: Record<string, Refinement>; refinementOrder: string[] } | undefined {
  if (!facets) return undefined
  const refinements: Record<string, Refinement> = {}
  for (const facet of facets) {
    if (!isRefinableFacet(facet.handle, facet.values, query.refinements, total)) continue
    refinements[facet.handle] =
      facet.handle === SearchFacet.price ? getRangeRefinement(facet) : getRefinement(facet)
  }
  const others = Object.keys(refinements).filter((handle) => handle !== SearchFacet.category)
  others.sort((one, other) => priority(one) - priority(other))
  return { refinements, refinementOrder: [SearchFacet.category, ...others] }
}

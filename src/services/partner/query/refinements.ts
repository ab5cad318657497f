import {
  PIPBrandType,
  type ProductIndexQuery,
  type RangeRefinement,
  type RefinementQuery,
  SearchFacet,
  type ValueRefinement,
} from '@/types'
import { uniqueId } from '@/utils/async'

type AnyRefinement = ValueRefinement | RangeRefinement

export const isValueRefinement = (refinement?: AnyRefinement): refinement is ValueRefinement =>
  refinement !== undefined && 'values' in refinement

export const isRangeRefinement = (refinement?: AnyRefinement): refinement is RangeRefinement => {
  const { from, to } = (refinement ?? {}) as RangeRefinement
  return typeof from === 'number' || typeof to === 'number'
}

export const onlyValueRefinement = (refinement?: AnyRefinement) =>
  isValueRefinement(refinement) ? refinement : undefined

export const onlyRangeRefinement = (refinement?: AnyRefinement) =>
  isRangeRefinement(refinement) ? refinement : undefined

/** All values of all lists. */
export const flattenRefinementQuery = (values: ValueRefinement['values'] = {}): string[] =>
  Object.values(values).flat()

export const buildRefinementQueryValue = (list: string[], key = uniqueId('refinement-')) => ({ [key]: list })

/** The listing's own category. It holds again when the category chosen beside it is given up. */
export const getPrimaryCategoryRefinementQuery = (categoryId: string): ValueRefinement => ({
  values: { categoryId: [categoryId] },
})

export const getPrimaryCategory = (query: ProductIndexQuery): string | undefined =>
  onlyValueRefinement(query.refinements?.[SearchFacet.category])?.values.categoryId?.[0]

/** Any other brand type than the two known ones, or none, asks for both. */
export const getBrandTypeRefinement = (brandType?: string): ValueRefinement => {
  const types: string[] = Object.values(PIPBrandType)
  return { values: { luxe: brandType !== undefined && types.includes(brandType) ? [brandType] : types } }
}

const mapLists = (values: ValueRefinement['values'], change: (list: string[]) => string[]) =>
  Object.fromEntries(Object.entries(values).map(([key, list]) => [key, change(list)]))

const copyRefinement = (refinement: AnyRefinement): AnyRefinement =>
  isValueRefinement(refinement)
    ? { values: mapLists(refinement.values, (list) => [...list]) }
    : { ...refinement }

export const copyRefinements = (refinements: RefinementQuery = {}): RefinementQuery =>
  Object.fromEntries(Object.entries(refinements).map(([facet, entry]) => [facet, copyRefinement(entry)]))

/** Lists of the same facet and key are joined; anything else is replaced. */
export function addRefinementsToQuery<Q extends ProductIndexQuery>(query: Q, additions: RefinementQuery): Q {
  if (Object.keys(additions).length === 0) return query
  const refinements = copyRefinements(query.refinements)
  for (const [facet, addition] of Object.entries(additions)) {
    const present = refinements[facet]
    if (isValueRefinement(present) && isValueRefinement(addition)) {
      for (const [key, list] of Object.entries(addition.values)) {
        present.values[key] = [...new Set([...(present.values[key] ?? []), ...list])]
      }
    } else {
      refinements[facet] = copyRefinement(addition)
    }
  }
  return { ...query, refinements }
}

/** Without a list under `key` the value is taken out of all lists. */
export function removeRefinement<Q extends ProductIndexQuery>(
  query: Q,
  facet: string,
  value: string,
  key?: string,
): Q {
  const refinement = query.refinements?.[facet]
  if (!isValueRefinement(refinement)) return query
  const without = (list: string[]) => list.filter((entry) => entry !== value)

  const { values } = refinement
  const own = key === undefined ? undefined : values[key]
  if (own && !own.includes(value)) return query
  const next = own
    ? { ...values, [key as string]: without(own) }
    : Object.fromEntries(Object.entries(mapLists(values, without)).filter(([, list]) => list.length > 0))
  return { ...query, refinements: { ...copyRefinements(query.refinements), [facet]: { values: next } } }
}

/** Sets the list that the shopper has chosen; the facet's other lists stay. A range is left alone. */
export function setRefinement<Q extends ProductIndexQuery>(query: Q, facet: string, values: string[]): Q {
  const present = query.refinements?.[facet]
  if (isRangeRefinement(present)) return query
  const others = onlyValueRefinement(present)?.values
  return {
    ...query,
    refinements: { ...query.refinements, [facet]: { values: { ...others, [facet]: [...values] } } },
  }
}

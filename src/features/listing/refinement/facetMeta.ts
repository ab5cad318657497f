import { translate } from '@/i18n'
import {
  flattenRefinementQuery,
  isLuxeOnly,
  kNoUpperEnd,
  onlyRangeRefinement,
  onlyValueRefinement,
} from '@/services/partner/query'
import {
  type CommerceData,
  type ProductIndexQuery,
  type RangeFacet,
  type RangeRefinement,
  type Refinement,
  type RefinementQuery,
  SearchFacet,
  type ValueRefinement,
} from '@/types'
import { isEqual } from '@/utils/isEqual'
import { describeLinkValues } from './linkFacets'
import { luxeFilterOptions } from './luxeFilterOptions'
import { isRangeFacet, isValueFacet } from './types'

/** The facets that the bar can show, in its order. */
export const FixedFilters = {
  category: SearchFacet.category,
  brand: SearchFacet.brand,
  price: SearchFacet.price,
  size: 'Size',
  condition: SearchFacet.condition,
  brandType: SearchFacet.brandType,
  color: SearchFacet.color,
} as const

/** One chip of the bar. */
export type FacetMeta = {
  id: string
  label: string
  isSelected: boolean
  /** The facets that a chip stands for, when they are not its own. */
  represents?: string[]
}

type Titles = Record<string, string>
type AnySelection = ValueRefinement | RangeRefinement | undefined

const selectedValues = (selected: AnySelection) =>
  flattenRefinementQuery(onlyValueRefinement(selected)?.values)

/** The first value, and how many there are beside it. */
function getSelectedFilterLabel([first, ...others]: string[], titles: Titles = {}) {
  if (first === undefined) return undefined
  const name = Object.hasOwn(titles, first) ? titles[first] : first
  return others.length > 0 ? `${name} + ${others.length}` : name
}

function getValueFacetMeta(offered: Refinement | undefined, selected: AnySelection, titles?: Titles) {
  if (!isValueFacet(offered)) return undefined
  const values = selectedValues(selected)
  const label = getSelectedFilterLabel(values, titles) ?? offered.title
  return { id: offered.id, label, isSelected: values.length > 0 }
}

const dollars = (value: number | string) => translate('filter.priceRangeValue', { value })

function getRangeFacetMeta({ id, title, from, to }: RangeFacet, selected?: RangeRefinement): FacetMeta {
  if (!selected) return { id, label: title, isSelected: false }
  const lowest = Math.max(selected.from ?? from, from)
  // Nothing is found there, and the scale ends before it.
  if (lowest > to) return { id, label: getChosenRangeLabel(selected), isSelected: true }
  const highest = selected.to === undefined || selected.to > to ? `${to}+` : selected.to
  return { id, label: `${dollars(lowest)} - ${dollars(highest)}`, isSelected: true }
}

export const isSizeFacet = (id: string) => id.toLowerCase().includes('size')

/** The sizes of a whole department say nothing: they show once a category in it has been chosen. */
function isSizeFacetRenderable({ refinementOrder = [], selectedRefinements }: CommerceData, category = '') {
  const isWholeDepartment =
    ['women', 'men'].includes(category.toLowerCase()) &&
    selectedValues(selectedRefinements?.[SearchFacet.category]).length === 1
  return refinementOrder.some(isSizeFacet) && !isWholeDepartment
}

/** One chip for all size facets, which are called differently for shoes, clothes ... */
function getCombinedSizeFacetMeta(selectedRefinements: RefinementQuery = {}): FacetMeta {
  const represents = Object.keys(selectedRefinements).filter(
    (id) => isSizeFacet(id) && selectedValues(selectedRefinements[id]).length > 0,
  )
  const values = represents.flatMap((id) => selectedValues(selectedRefinements[id]))
  return {
    id: FixedFilters.size,
    label: getSelectedFilterLabel(values) ?? translate('filter.size'),
    isSelected: values.length > 0,
    represents,
  }
}

function getLuxeFacetMeta(selected: AnySelection): FacetMeta {
  const labels = selectedValues(selected).flatMap(
    (value) => luxeFilterOptions.find((option) => option.value === value)?.label ?? [],
  )
  return {
    id: FixedFilters.brandType,
    label: getSelectedFilterLabel(labels) ?? translate('filter.luxe'),
    isSelected: labels.length > 0,
  }
}

/** What was chosen beside the listing's own category. */
function withoutOwnCategory(selected: AnySelection): AnySelection {
  const { categoryId: _, ...values } = onlyValueRefinement(selected)?.values ?? {}
  return { values }
}

export type BarInputs = {
  commerceData: CommerceData
  /** Titles of categories by their handles */
  navTitleMap: Titles
  /** The listing's own category */
  primaryCategory?: string
  isBrandsTab?: boolean
  customColorFilter?: string
  isColorSearch?: boolean
  /** Offers the brand type as a facet. */
  shouldRenderLuxe?: boolean
  /** A switch beside the bar stands for luxury alone. */
  hasLuxeSwitch?: boolean
  /** What the listing is without any filter, which its title tells. */
  ownQuery?: ProductIndexQuery
}

/** The chips of the bar for a loaded page. */
export function getRefinementBarFacets(inputs: BarInputs): FacetMeta[] {
  const fixed: string[] = Object.values(FixedFilters)
  const others = Object.keys(inputs.commerceData.selectedRefinements ?? {}).filter(
    (id) => !fixed.includes(id) && !isSizeFacet(id),
  )
  const facets = [...fixed, ...others].flatMap((id) => facetOf(id, inputs) ?? chosenFacetOf(id, inputs) ?? [])
  if (!inputs.customColorFilter) return facets
  const label = translate('productIndex.customColorFilterLabel')
  return [...facets, { id: FixedFilters.color, label, isSelected: true }]
}

function getChosenRangeLabel({ from = 0, to = kNoUpperEnd }: RangeRefinement) {
  return to < kNoUpperEnd ? `${dollars(from)} - ${dollars(to)}` : dollars(`${from}+`)
}

/**
 * A chip for what is asked for of a facet that the page doesn't offer, as when nothing is found: nothing narrows a
 * listing that can't be seen and given up. What the listing itself is about needs none.
 */
function chosenFacetOf(id: string, inputs: BarInputs): FacetMeta | undefined {
  const { selectedRefinements } = inputs.commerceData
  const selected = selectedRefinements?.[id]
  if (isEqual(selected, inputs.ownQuery?.refinements?.[id])) return undefined
  const range = onlyRangeRefinement(selected)
  if (range) return { id, label: getChosenRangeLabel(range), isSelected: true }

  if (id === FixedFilters.brandType) {
    // Both brand types together are no filter.
    const narrows = new Set(selectedValues(selected)).size === 1
    const isSwitchedOn = inputs.hasLuxeSwitch && isLuxeOnly(selectedRefinements)
    return narrows && !isSwitchedOn ? getLuxeFacetMeta(selected) : undefined
  }
  const label =
    id === FixedFilters.category
      ? getSelectedFilterLabel(selectedValues(withoutOwnCategory(selected)), inputs.navTitleMap)
      : getSelectedFilterLabel(describeLinkValues(id, selectedValues(selected)))
  return label === undefined ? undefined : { id, label, isSelected: true }
}

function facetOf(id: string, inputs: BarInputs): FacetMeta | undefined {
  const { refinements, refinementOrder, selectedRefinements } = inputs.commerceData
  if (id === FixedFilters.size) {
    const sizes = getCombinedSizeFacetMeta(selectedRefinements)
    return sizes.isSelected || isSizeFacetRenderable(inputs.commerceData, inputs.primaryCategory)
      ? sizes
      : undefined
  }
  if (!refinementOrder?.includes(id)) return undefined

  const offered = refinements?.[id]
  const selected = selectedRefinements?.[id]
  const count = isValueFacet(offered) ? offered.values.length : 0
  switch (id) {
    case FixedFilters.brandType:
      return inputs.shouldRenderLuxe ? getLuxeFacetMeta(selected) : undefined
    case FixedFilters.category:
      return getValueFacetMeta(offered, withoutOwnCategory(selected), inputs.navTitleMap)
    case FixedFilters.brand:
      return inputs.isBrandsTab && count < 2 ? undefined : getValueFacetMeta(offered, selected)
    case FixedFilters.color:
      return inputs.isColorSearch || inputs.customColorFilter
        ? undefined
        : getValueFacetMeta(offered, selected)
    default:
      return isRangeFacet(offered)
        ? getRangeFacetMeta(offered, onlyRangeRefinement(selected))
        : getValueFacetMeta(offered, selected)
  }
}

import { ScrollView } from 'react-native'
import { AppTabs, ModalName } from '@/navigation/names'
import { useAppNavigation } from '@/navigation/useAppNavigation'
import {
  flattenRefinementQuery,
  onlyRangeRefinement,
  onlyValueRefinement,
  setQueryCustomColor,
  setQueryFilter,
  setQueryFilters,
  setQueryPriceFilter,
} from '@/services/partner/query'
import type { RangeRefinement, RefinementValue } from '@/types'
import { noop } from '@/utils/async'
import { ConditionFilter } from './ConditionFilter'
import { type BarInputs, FixedFilters, getRefinementBarFacets } from './facetMeta'
import { LuxeFilter } from './LuxeFilter'
import { PriceFilter } from './PriceFilter'
import { RefinementFacet } from './RefinementFacet'
import { $refinementBar } from './styles'
import { isRangeFacet, isValueFacet, type SetQuery } from './types'
import { useFilter } from './useFilter'

type Props = Omit<BarInputs, 'isBrandsTab'> & { setQuery: SetQuery; isImageSearch?: boolean }

/** A chip for each facet by which a listing can be narrowed. */
export function RefinementBar({ setQuery, isImageSearch, ...inputs }: Props) {
  const { commerceData, primaryCategory, customColorFilter, isColorSearch } = inputs
  const { getActiveTab, showModal } = useAppNavigation()
  const price = useFilter<{ priceRange: RangeRefinement; currentPriceRange: RangeRefinement }>()
  const condition = useFilter<{ conditions: RefinementValue[]; selectedRefinements: string[] }>()
  const luxe = useFilter<{ selectedRefinements: string[] }>()
  const facets = getRefinementBarFacets({ ...inputs, isBrandsTab: getActiveTab() === AppTabs.BRANDS_TAB })
  if (facets.length === 0) return null

  const { refinements = {}, selectedRefinements = {} } = commerceData
  const open = (name: ModalName, params: object) => {
    // A filter that is left without a choice changes nothing.
    showModal(name, { setQuery, ...params }).catch(noop)
  }

  const handlePress = (id: string) => {
    const offered = refinements[id]
    const values = isValueFacet(offered) ? offered.values : undefined
    const lists = onlyValueRefinement(selectedRefinements[id])?.values
    const selected = lists?.[id]
    switch (id) {
      case FixedFilters.category:
        open(ModalName.CategoryFilter, {
          navMenu: commerceData.navMenu.data,
          fromCategoryLink: primaryCategory,
        })
        break
      case FixedFilters.brand:
        // Brands that a search suggestion brought stand in a list of their own.
        open(ModalName.BrandFilter, {
          brands: values,
          selectedRefinements: lists && flattenRefinementQuery(lists),
        })
        break
      case FixedFilters.size:
        open(ModalName.SizeFilter, { refinements, selectedRefinements })
        break
      case FixedFilters.color:
        open(ModalName.ColorFilter, {
          colors: values,
          selectedRefinements: selected,
          hideColorHex: isImageSearch,
          initialColor: customColorFilter,
          initialTab: selected?.length ? 1 : 0,
        })
        break
      case FixedFilters.condition:
        condition.setFilterState({ visible: true, conditions: values, selectedRefinements: selected })
        break
      case FixedFilters.brandType:
        luxe.setFilterState({ visible: true, selectedRefinements: selected })
        break
      case FixedFilters.price: {
        if (!isRangeFacet(offered)) break
        const { from = offered.from, to = offered.to } = onlyRangeRefinement(selectedRefinements[id]) ?? {}
        price.setFilterState({ visible: true, priceRange: offered, currentPriceRange: { from, to } })
      }
    }
  }

  const handleClear = (id: string, represents: string[] = []) => {
    if (id === FixedFilters.price) setQuery(setQueryPriceFilter())
    else if (id === FixedFilters.color && customColorFilter) setQuery(setQueryCustomColor())
    else if (represents.length === 0) setQuery(setQueryFilter(id, []))
    else setQuery(setQueryFilters(Object.fromEntries(represents.map((facet) => [facet, []]))))
  }

  return (
    <>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={$refinementBar.container}
        contentContainerStyle={[$refinementBar.content, isColorSearch && $refinementBar.afterColor]}
      >
        {facets.map(({ id, label, isSelected, represents }) => (
          <RefinementFacet
            key={id}
            facetId={id}
            label={label}
            isSelected={isSelected}
            representsFacets={represents}
            colorSwatch={id === FixedFilters.color ? customColorFilter : undefined}
            onPress={handlePress}
            onClear={handleClear}
          />
        ))}
      </ScrollView>
      <PriceFilter {...price.filterState} setQuery={setQuery} onClose={price.handleFilterClose} />
      <ConditionFilter {...condition.filterState} setQuery={setQuery} onClose={condition.handleFilterClose} />
      <LuxeFilter {...luxe.filterState} setQuery={setQuery} onClose={luxe.handleFilterClose} />
    </>
  )
}

import { type ComponentRef, useRef } from 'react'
import { type LayoutChangeEvent, ScrollView } from 'react-native'
import { AppTabs, ModalName } from '@/navigation/names'
import { useAppNavigation } from '@/navigation/useAppNavigation'
import { useAppSize } from '@/platform/appSize'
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
import { type BarInputs, FixedFilters, getRefinementBarFacets } from './facetMeta'
import { laterSheets } from './laterSheets'
import { RefinementFacet } from './RefinementFacet'
import { $refinementBar } from './styles'
import { isRangeFacet, isValueFacet, type SetQuery } from './types'
import { useFilter } from './useFilter'

type Props = Omit<BarInputs, 'isBrandsTab'> & {
  setQuery: SetQuery
  isImageSearch?: boolean
  /** The facet whose filter was opened last. The caller keeps it: the bar is made anew with each answer. */
  lastFacet?: string
  onOpenFacet?: (id: string) => void
}

/** A chip for each facet by which a listing can be narrowed. */
export function RefinementBar({
  commerceData,
  navTitleMap,
  primaryCategory,
  setQuery,
  customColorFilter,
  isColorSearch,
  isImageSearch,
  shouldRenderLuxe,
  hasLuxeSwitch,
  ownQuery,
  lastFacet,
  onOpenFacet,
}: Props) {
  const row = useRef<ComponentRef<typeof ScrollView>>(null)
  const { width } = useAppSize()
  const { getActiveTab, showModal } = useAppNavigation()
  const sheets = laterSheets.useValue()
  const price = useFilter<{ priceRange: RangeRefinement; currentPriceRange: RangeRefinement }>()
  const condition = useFilter<{ conditions?: RefinementValue[]; selectedRefinements?: string[] }>()
  const luxe = useFilter<{ selectedRefinements?: string[] }>()
  const { setFilterState: openPrice } = price
  const { setFilterState: openCondition } = condition
  const { setFilterState: openLuxe } = luxe
  const facets = getRefinementBarFacets({
    commerceData,
    navTitleMap,
    primaryCategory,
    isBrandsTab: getActiveTab() === AppTabs.BRANDS_TAB,
    customColorFilter,
    isColorSearch,
    shouldRenderLuxe,
    hasLuxeSwitch,
    ownQuery,
  })
  if (facets.length === 0) return null

  const { refinements = {}, selectedRefinements = {} } = commerceData
  const open = (name: ModalName, params: object) => {
    // A filter that is left without a choice changes nothing.
    showModal(name, { setQuery, ...params }).catch(noop)
  }

  const bringIntoView = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    row.current?.scrollTo({ x: Math.max(layout.x - (width - layout.width) / 2, 0), animated: false })

  const handlePress = (id: string) => {
    onOpenFacet?.(id)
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
        openCondition({ conditions: values, selectedRefinements: selected })
        break
      case FixedFilters.brandType:
        openLuxe({ selectedRefinements: selected })
        break
      case FixedFilters.price:
        if (isRangeFacet(offered)) {
          const applied = onlyRangeRefinement(selectedRefinements[id])
          openPrice({
            priceRange: offered,
            currentPriceRange: { from: applied?.from ?? offered.from, to: applied?.to ?? offered.to },
          })
        }
        break
      default:
        // It came with a link and has no filter to open.
        handleClear(id)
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
        ref={row}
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
            onLayout={id === lastFacet && isSelected ? bringIntoView : undefined}
            onPress={handlePress}
            onClear={handleClear}
          />
        ))}
      </ScrollView>
      {sheets && (
        <>
          <sheets.PriceFilter {...price.filterState} setQuery={setQuery} onClose={price.handleFilterClose} />
          <sheets.ConditionFilter
            {...condition.filterState}
            setQuery={setQuery}
            onClose={condition.handleFilterClose}
          />
          <sheets.LuxeFilter {...luxe.filterState} setQuery={setQuery} onClose={luxe.handleFilterClose} />
        </>
      )}
    </>
  )
}

import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { PillSelector, TopBar } from '@/components'
import {
  FilterActions,
  FilterRow,
  isSizeFacet,
  isValueFacet,
  type SetQuery,
  toggled,
} from '@/features/listing/refinement'
import { translate } from '@/i18n'
import { type ModalName, type ModalProps, makeModal } from '@/navigation'
import { flattenRefinementQuery, onlyValueRefinement, setQueryFilter } from '@/services/partner/query'
import { iconRegistry, spacing, utilityStyles } from '@/theme'
import type { Refinement, RefinementQuery, ValueFacet } from '@/types'

type Props = ModalProps & {
  /** The facets that the listing offers */
  refinements?: Record<string, Refinement>
  /** The filters in force */
  selectedRefinements?: RefinementQuery
  setQuery: SetQuery
}

declare module '@/navigation/params' {
  interface Modals {
    [ModalName.SizeFilter]: Props
  }
}

/** First the kinds of sizes, such as those of shoes, then the sizes of one kind. */
function SizeFilterModal({ refinements = {}, selectedRefinements = {}, setQuery, resolve }: Props) {
  const [focused, setFocused] = useState<ValueFacet>()
  const sizes = Object.entries(refinements).flatMap(([id, facet]) =>
    isSizeFacet(id) && isValueFacet(facet) ? [facet] : [],
  )
  if (focused) {
    const { id, values } = focused
    const chosen = flattenRefinementQuery(onlyValueRefinement(selectedRefinements[id])?.values)
    return (
      <SizeValues
        facet={focused}
        initialSelection={chosen.filter((size) => values.some(({ value }) => value === size))}
        onBack={() => setFocused(undefined)}
        onApply={(selection) => {
          setQuery(setQueryFilter(id, selection))
          resolve()
        }}
      />
    )
  }
  return (
    <>
      <TopBar titleTx="filter.size" withGrabber withSeparator onPressLeftIcon={() => resolve()} />
      <ScrollView style={utilityStyles.flex}>
        {sizes.map((facet) => (
          <FilterRow
            key={facet.id}
            title={facet.title}
            accessibilityLabel={translate('a11y.product.filter', { title: facet.title })}
            leadsOn
            onPress={() => setFocused(facet)}
          />
        ))}
      </ScrollView>
    </>
  )
}

type SizeValuesProps = {
  facet: ValueFacet
  initialSelection: string[]
  onBack: () => void
  onApply: (selection: string[]) => void
}

function SizeValues({ facet, initialSelection, onBack, onApply }: SizeValuesProps) {
  const [selection, setSelection] = useState(initialSelection)
  const isEmpty = selection.length === 0
  return (
    <>
      <TopBar
        title={facet.title}
        leftIcon={iconRegistry.back}
        onPressLeftIcon={onBack}
        withGrabber
        withSeparator
      />
      <View style={$sizeFilter.sizes}>
        <PillSelector
          pills={facet.values}
          selectedPills={selection}
          onPillPress={(size) => setSelection(toggled(selection, size))}
        />
      </View>
      <FilterActions
        onApply={() => onApply(selection)}
        onClear={() => setSelection([])}
        applyDisabled={isEmpty}
        clearDisabled={isEmpty}
      />
    </>
  )
}

const $sizeFilter = StyleSheet.create({
  sizes: { flex: 1, paddingTop: spacing.large, paddingHorizontal: spacing.extraSmall },
})

export const SizeFilter = makeModal(SizeFilterModal)

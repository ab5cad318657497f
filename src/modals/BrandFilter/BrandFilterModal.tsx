import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { PillSelector, SearchBar, Text, TopBar } from '@/components'
import { FilterActions, type SetQuery, toggled } from '@/features/listing/refinement'
import { translate } from '@/i18n'
import { type ModalName, type ModalProps, makeModal } from '@/navigation'
import { setQueryFilter } from '@/services/partner/query'
import { spacing } from '@/theme'
import { type RefinementValue, SearchFacet } from '@/types'

type Props = ModalProps & {
  brands?: RefinementValue[]
  /** The brands in force */
  selectedRefinements?: string[]
  setQuery: SetQuery
}

declare module '@/navigation/params' {
  interface Modals {
    [ModalName.BrandFilter]: Props
  }
}

const kSearchField = { autoCorrect: false, autoCapitalize: 'none', returnKeyType: 'go' } as const

function BrandFilter({ brands = [], selectedRefinements = [], setQuery, resolve }: Props) {
  const [search, setSearch] = useState('')
  const [selection, setSelection] = useState(selectedRefinements)
  const visible = brands.filter(({ title }) => title.toLowerCase().includes(search.toLowerCase()))

  const apply = () => {
    setQuery(setQueryFilter(SearchFacet.brand, selection))
    resolve()
  }
  return (
    <>
      <TopBar titleTx="filter.brands" withGrabber withSeparator onPressLeftIcon={() => resolve()} />
      <SearchBar
        placeholder={translate('filter.brandSearchPlaceholder')}
        inputProps={kSearchField}
        onChange={setSearch}
        onCancel={() => setSearch('')}
        style={$brandFilter.search}
      />
      <View style={$brandFilter.brands}>
        {visible.length > 0 ? (
          <PillSelector
            pills={visible}
            selectedPills={selection}
            onPillPress={(brand) => setSelection(toggled(selection, brand))}
          />
        ) : (
          <Text center tx="filter.notFound" style={$brandFilter.notFound} />
        )}
      </View>
      <FilterActions
        onApply={apply}
        onClear={() => setSelection([])}
        clearDisabled={selection.length === 0}
      />
    </>
  )
}

const $brandFilter = StyleSheet.create({
  search: { marginVertical: spacing.medium, marginHorizontal: spacing.large },
  brands: { flex: 1, paddingHorizontal: spacing.extraSmall },
  notFound: { marginTop: spacing.large },
})

export const BrandFilterModal = makeModal(BrandFilter)

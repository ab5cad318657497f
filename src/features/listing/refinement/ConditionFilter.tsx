import { StyleSheet, View } from 'react-native'
import { ModalComponent } from '@/components/ModalComponent'
import { PillSelector } from '@/components/PillSelector'
import { setQueryFilter } from '@/services/partner/query'
import { spacing } from '@/theme/layout'
import { type RefinementValue, SearchFacet } from '@/types'
import { FilterActions } from './FilterActions'
import { toggled } from './toggled'
import type { FilterSheetProps } from './types'
import { useHandedIn } from './useHandedIn'

const kHeight = 500

type Props = FilterSheetProps & {
  conditions?: RefinementValue[]
  /** The conditions in force */
  selectedRefinements?: string[]
}

export function ConditionFilter({ visible, conditions, selectedRefinements, setQuery, onClose }: Props) {
  const [pills = []] = useHandedIn(conditions)
  const [selection = [], setSelection] = useHandedIn(selectedRefinements)
  const apply = (values: string[]) => setQuery(setQueryFilter(SearchFacet.condition, values))

  const clear = () => {
    setSelection([])
    apply([])
    onClose()
  }
  return (
    <ModalComponent
      visible={visible}
      onRequestClose={onClose}
      canDragToDismiss
      withRoundCorners
      topBarTitleTx="filter.condition"
      topBarWithSeparator
      height={kHeight}
    >
      <View style={$conditionFilter.conditions}>
        <PillSelector
          pills={pills}
          selectedPills={selection}
          onPillPress={(condition) => setSelection(toggled(selection, condition))}
        />
      </View>
      <FilterActions
        onApply={() => apply(selection)}
        onClear={clear}
        clearDisabled={selection.length === 0}
      />
    </ModalComponent>
  )
}

const $conditionFilter = StyleSheet.create({
  conditions: { flex: 1, paddingTop: spacing.large, paddingHorizontal: spacing.extraSmall },
})

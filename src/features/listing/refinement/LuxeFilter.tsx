import { StyleSheet, View } from 'react-native'
import { ModalComponent } from '@/components/ModalComponent'
import { Radio } from '@/components/Radio'
import { setQueryLuxeFilter } from '@/services/partner/query'
import { spacing } from '@/theme/layout'
import { FilterActions } from './FilterActions'
import { luxeFilterOptions } from './luxeFilterOptions'
import type { FilterSheetProps } from './types'
import { useHandedIn } from './useHandedIn'

const kHeight = 380

/** `selectedRefinements`: the brand types in force */
type Props = FilterSheetProps & { selectedRefinements?: string[] }

export function LuxeFilter({ visible, selectedRefinements, setQuery, onClose }: Props) {
  const [selection, setSelection] = useHandedIn(selectedRefinements)
  const chosen = selection?.length === 1 ? selection[0] : undefined

  const clear = () => {
    setSelection(undefined)
    setQuery(setQueryLuxeFilter())
    onClose()
  }
  return (
    <ModalComponent
      visible={visible}
      onRequestClose={onClose}
      canDragToDismiss
      withRoundCorners
      topBarTitleTx="filter.luxe"
      topBarWithSeparator
      height={kHeight}
    >
      <View style={$luxeFilter.options} accessibilityRole="radiogroup">
        {luxeFilterOptions.map(({ label, value }) => (
          <Radio
            key={value}
            checked={value === chosen}
            renderLabel={label}
            labelProps={{ type: value === chosen ? 'bodyMedium' : 'body', style: $luxeFilter.label }}
            onPress={() => setSelection([value])}
            style={$luxeFilter.option}
          />
        ))}
      </View>
      <FilterActions
        onApply={() => setQuery(setQueryLuxeFilter(selection))}
        onClear={clear}
        clearDisabled={chosen === undefined}
      />
    </ModalComponent>
  )
}

const $luxeFilter = StyleSheet.create({
  options: { flexGrow: 1, paddingHorizontal: spacing.large, paddingTop: spacing.medium },
  option: { flexDirection: 'row-reverse', justifyContent: 'space-between', paddingVertical: spacing.medium },
  label: { marginLeft: 0 },
})

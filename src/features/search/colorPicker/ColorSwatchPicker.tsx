import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { FilterActions } from '@/features/listing/refinement'
import { useAppSize } from '@/platform/appSize'
import { spacing, utilityStyles } from '@/theme/layout'
import type { SwatchColor } from '@/types'
import { ColorSwatchSelect } from './ColorSwatchSelect'

const kCellWidth = 66

type Props = {
  colors: SwatchColor[]
  /** What is chosen at the start */
  selectedRefinements?: SwatchColor[]
  onSubmit: (colors: SwatchColor[]) => void
  /** How many can be chosen; one more takes the place of the oldest. */
  presetLimit?: number
}

export function ColorSwatchPicker({ colors, selectedRefinements = [], onSubmit, presetLimit }: Props) {
  const { width } = useAppSize()
  const [columns] = useState(() => Math.max(Math.floor((width - 2 * spacing.medium) / kCellWidth), 1))
  const [selection, setSelection] = useState(selectedRefinements)

  const press = (color: SwatchColor, wasSelected: boolean) => {
    if (wasSelected) {
      setSelection(selection.filter(({ value }) => value !== color.value))
      return
    }
    const isFull = presetLimit !== undefined && selection.length >= presetLimit
    setSelection([...(isFull ? selection.slice(1) : selection), color])
  }
  return (
    <View style={utilityStyles.flex}>
      <ScrollView style={utilityStyles.flex} contentContainerStyle={$colorSwatchPicker.grid}>
        {colors.map((color) => (
          <View key={color.value} style={{ width: `${100 / columns}%` }}>
            <ColorSwatchSelect
              color={color}
              selected={selection.some(({ value }) => value === color.value)}
              onColorPress={press}
            />
          </View>
        ))}
      </ScrollView>
      <FilterActions
        onApply={() => onSubmit(selection)}
        onClear={() => setSelection([])}
        applyDisabled={selection.length === 0}
        clearDisabled={selection.length === 0}
      />
    </View>
  )
}

const $colorSwatchPicker = StyleSheet.create({
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    rowGap: spacing.medium,
    paddingTop: spacing.extraLarge,
    paddingHorizontal: spacing.medium,
  },
})

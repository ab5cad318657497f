import { ScrollView, StyleSheet, View } from 'react-native'
import { Icon } from '@/components/Icon'
import { ModalComponent } from '@/components/ModalComponent'
import { Text } from '@/components/Text'
import { FormTextInput } from '@/components/TextInput'
import { translate } from '@/i18n'
import { useAppSize } from '@/platform/appSize'
import { setQueryPriceFilter } from '@/services/partner/query'
import { spacing, utilityStyles } from '@/theme/layout'
import type { RangeRefinement } from '@/types'
import { FilterActions } from './FilterActions'
import {
  clampPriceRange,
  getPriceFilter,
  getPriceMaxStr,
  orderedRange,
  readMaxPrice,
  toPriceFilterValue,
} from './priceRange'
import { RangeSlider } from './RangeSlider'
import type { FilterSheetProps } from './types'
import { useHandedIn } from './useHandedIn'

/** Half of a low screen would not show the buttons. */
const kLeastHeight = 400

type Props = FilterSheetProps & {
  /** The scale that the listing offers */
  priceRange?: RangeRefinement
  /** The range in force */
  currentPriceRange?: RangeRefinement
}

export function PriceFilter({ visible, priceRange, currentPriceRange, setQuery, onClose }: Props) {
  const { width, height } = useAppSize()
  const [offered] = useHandedIn(priceRange)
  const scale = { lowest: offered?.from ?? 0, highest: offered?.to ?? 1000 }
  const [edited, setEdited] = useHandedIn(currentPriceRange)
  const range = clampPriceRange(edited ?? { from: scale.lowest, to: scale.highest }, scale)
  const shown = orderedRange(range, scale)

  const apply = (from?: number, to?: number) => {
    setQuery(setQueryPriceFilter(from, to))
    onClose()
  }
  const applyRange = () => {
    const { from, to } = getPriceFilter(range, scale)
    apply(from, to)
  }
  return (
    <ModalComponent
      visible={visible}
      height={Math.max(height / 2, kLeastHeight)}
      onRequestClose={onClose}
      canDragToDismiss
      withRoundCorners
      topBarTitleTx="filter.price"
      topBarWithSeparator
    >
      <ScrollView keyboardShouldPersistTaps="handled" style={utilityStyles.flex}>
        <View style={$priceFilter.content}>
          <View style={$priceFilter.heading}>
            <Text
              type="h3SemiBold"
              tx="filter.priceRangeValue"
              txOptions={{ value: range.from ?? scale.lowest }}
            />
            <Text
              type="h3SemiBold"
              tx="filter.priceRangeValue"
              txOptions={{ value: getPriceMaxStr(range.to ?? scale.highest, scale) }}
            />
          </View>
          <RangeSlider
            minimum={scale.lowest}
            maximum={scale.highest}
            low={shown.from}
            high={shown.to}
            length={width - 2 * spacing.large}
            labels={[translate('a11y.filter.lowestPrice'), translate('a11y.filter.highestPrice')]}
            describe={(value) => translate('filter.priceRangeValue', { value: getPriceMaxStr(value, scale) })}
            onChange={(from, to) => setEdited({ from, to })}
          />
          <View style={$priceFilter.fields}>
            <FormTextInput
              formFieldName="minPrice"
              titleTx="filter.minPrice"
              value={String(range.from ?? '')}
              onChangeText={(text) => setEdited({ ...range, from: toPriceFilterValue(text, scale) })}
              keyboardType="number-pad"
              autoCapitalize="none"
              containerStyles={$priceFilter.field}
            />
            <Icon icon="dash" size={16} />
            <FormTextInput
              formFieldName="maxPrice"
              titleTx="filter.maxPrice"
              value={range.to === undefined ? '' : getPriceMaxStr(range.to, scale)}
              onChangeText={(text) => setEdited({ ...range, to: readMaxPrice(text, range.to, scale) })}
              keyboardType="number-pad"
              autoCapitalize="none"
              containerStyles={$priceFilter.field}
            />
          </View>
        </View>
        <FilterActions onApply={applyRange} onClear={() => apply()} />
      </ScrollView>
    </ModalComponent>
  )
}

const $priceFilter = StyleSheet.create({
  content: { paddingHorizontal: spacing.large, paddingTop: 28 },
  heading: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: spacing.small },
  fields: { flexDirection: 'row', alignItems: 'center', gap: spacing.small, marginTop: spacing.extraSmall },
  field: { flex: 1, width: 'auto' },
})

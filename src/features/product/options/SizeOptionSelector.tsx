import { use } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { translate } from '@/i18n'
import { ProductOptionsContext } from '@/store/productOptions'
import { spacing } from '@/theme/layout'
import { ProductOptionButton } from './ProductOptionButton'
import { QuantityStepper } from './QuantityStepper'

type Props = { containerStyle?: StyleProp<ViewStyle> }

/** The chosen size, and how many pieces of it. */
export function SizeOptionSelector({ containerStyle }: Props) {
  const { sizeOption, selectedOptions, setOptionSelector } = use(ProductOptionsContext)
  if (!sizeOption) return null
  return (
    <View style={[$sizeOptionSelector.container, containerStyle]}>
      <ProductOptionButton
        option={sizeOption}
        title={translate('pdp.size')}
        value={selectedOptions[sizeOption.id]}
        onPress={setOptionSelector}
        style={$sizeOptionSelector.size}
      />
      <QuantityStepper />
    </View>
  )
}

const $sizeOptionSelector = StyleSheet.create({
  container: { flexDirection: 'row', gap: spacing.extraSmall },
  size: { flex: 1 },
})

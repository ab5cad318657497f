import { use } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Stepper } from '@/components/Stepper'
import { translate } from '@/i18n'
import { ProductOptionsContext } from '@/store/productOptions'
import { spacing } from '@/theme/layout'
import { ProductOptionButton } from './ProductOptionButton'

type Props = {
  qty: number
  maxQty: number
  setQty: (quantity: number) => void
  containerStyle?: StyleProp<ViewStyle>
}

/** The chosen size, and how many pieces of it. */
export function SizeOptionSelector({ qty, maxQty, setQty, containerStyle }: Props) {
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
      <Stepper count={qty} minQty={1} maxQty={maxQty} onChange={setQty} />
    </View>
  )
}

const $sizeOptionSelector = StyleSheet.create({
  container: { flexDirection: 'row', gap: spacing.extraSmall },
  size: { flex: 1 },
})

import { use } from 'react'
import { View } from 'react-native'
import { Text } from '@/components'
import { SizeOptions } from '@/components/productDetails'
import { ProductColorSwatches, ProductOptionButton } from '@/components/productOptions'
import { ProductOptionsContext } from '@/store/productOptions'
import { colors } from '@/theme'
import { $pdp } from './styles'

/** Color, size and whatever else there is to choose, and a word when the choice is the last of its kind. */
export function OptionBlock() {
  const { product, otherOptions, selectedOptions, selectedVariant, setOptionSelector } =
    use(ProductOptionsContext)
  const isLast = selectedVariant?.inventory?.stock === 1
  if (!product?.options?.length && !isLast) return null
  return (
    <View style={[$pdp.section, $pdp.options]}>
      <ProductColorSwatches />
      <SizeOptions />
      {otherOptions?.map((option) => (
        <ProductOptionButton
          key={option.id}
          option={option}
          value={selectedOptions[option.id]}
          onPress={setOptionSelector}
        />
      ))}
      {isLast && <Text type="bodySmMedium" tx="pdp.onlyOneLeft" style={{ color: colors.textError }} />}
    </View>
  )
}

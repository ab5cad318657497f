import { use } from 'react'
import { View } from 'react-native'
import { Text } from '@/components'
import { OtherOptions, ProductColorSwatches } from '@/features/product/options'
import { ProductOptionsContext } from '@/store/productOptions'
import { colors } from '@/theme'
import { SizeOptions } from './details'
import { $pdp } from './styles'

/** Color, size and whatever else there is to choose, and a word when the choice is the last of its kind. */
export function OptionBlock() {
  const { product, selectedVariant } = use(ProductOptionsContext)
  const isLast = selectedVariant?.inventory?.stock === 1
  if (!product?.options?.length && !isLast) return null
  return (
    <View style={[$pdp.section, $pdp.options]}>
      <ProductColorSwatches />
      <SizeOptions />
      <OtherOptions />
      {isLast && <Text type="bodySmMedium" tx="pdp.onlyOneLeft" style={{ color: colors.textError }} />}
    </View>
  )
}

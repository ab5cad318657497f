import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { ScreenName } from '@/navigation/names'
import { useAppNavigation } from '@/navigation/useAppNavigation'
import { useVendorCms } from '@/services/dato/sizedQueries'
import { spacing } from '@/theme/layout'
import type { ProductRecord } from '@/types'
import { getVendorCollection } from './getVendorCollection'
import { ProductVendorInfo } from './ProductVendorInfo'

type Props = { product: Pick<ProductRecord, 'vendorId' | 'brandInfo' | 'condition'> }

/** Names the store that a product comes from, and leads to everything that it sells. */
export function ProductShipsAndSold({ product }: Props) {
  const { vendorId } = product
  const { value: vendor } = useVendorCms(vendorId)
  const { push } = useAppNavigation()
  const collection = vendor && getVendorCollection(vendor, product)
  // The name may come after the page, or never. What follows is not to move either way.
  if (!collection?.name) return vendorId ? <Text type="brandSm" aria-hidden text=" " /> : null

  const { collectionId: categoryId, name } = collection
  return (
    <View style={$shipsAndSold.row}>
      <Touchable
        hitSlop={{ bottom: 24 }}
        onPress={() => categoryId && push(ScreenName.ProductIndex, { categoryId })}
        style={$shipsAndSold.store}
      >
        <Text type="brandSm" secondary tx="pdp.shipsAndSold" txOptions={{ brand: name }} />
      </Touchable>
      {vendorId && <ProductVendorInfo vendorId={vendorId} />}
    </View>
  )
}

const $shipsAndSold = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.tiny },
  store: { flexShrink: 1 },
})

import { View } from 'react-native'
import { Icon } from '@/components/Icon'
import { Link } from '@/components/Link'
import { Text } from '@/components/Text'
import { showModal } from '@/navigation/modals'
import { ModalName } from '@/navigation/names'
import type { ProductRecord, VariantRecord } from '@/types'
import { noop } from '@/utils/async'
import { $notice } from './styles'
import { useBopisLocations } from './useBopisLocations'

type Props = { product: ProductRecord; selectedVariant?: Pick<VariantRecord, 'storeAvailability'> }

/** Says that the chosen variant can be collected, and where. */
export function BopisMessage({ product, selectedVariant }: Props) {
  const locations = useBopisLocations(product.vendorId, selectedVariant)
  if (!locations) return null
  return (
    <View style={[$notice.row, $notice.withIcon]}>
      <Icon icon="store" size={25} />
      <View style={$notice.texts}>
        <Text type="bodySm" tx="pdp.bopis.message" />
        <Link
          titleTx="pdp.bopis.cta"
          underline
          onPress={() => showModal(ModalName.PickupLocations, { locations }).catch(noop)}
        />
      </View>
    </View>
  )
}

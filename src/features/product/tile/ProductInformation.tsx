import { View } from 'react-native'
import { Text } from '@/components/Text'
import type { ProductRecord } from '@/types'
import { PIPPrice } from './PIPPrice'
import { PIPPromotion } from './PIPPromotion'
import { $pipItem } from './styles'

export type InformationProps = {
  product: ProductRecord
  /** Keeps the size of all texts whatever text size the shopper has set. */
  fixFontSize?: boolean
  hideAdLabel?: boolean
  hidePercentSavings?: boolean
  hidePromoText?: boolean
}

/** What stands below the picture of a product tile. A screen reader takes it as one piece. */
export function ProductInformation({
  id,
  product,
  fixFontSize,
  hideAdLabel,
  hidePercentSavings,
  hidePromoText,
}: InformationProps & { id: string }) {
  const { brandInfo, promotions, tags, title } = product
  const scaling = { allowFontScaling: !fixFontSize }
  return (
    <View screenReaderFocusable id={id} style={$pipItem.information}>
      {tags?.isAd && !hideAdLabel && <Text {...scaling} type="captionSm" secondary tx="common.sponsored" />}
      {!!brandInfo?.brand && (
        <Text {...scaling} type="brandMdMedium" uppercase text={brandInfo.brand} style={$pipItem.brand} />
      )}
      <Text {...scaling} type="bodySm" numberOfLines={1} text={title} />
      {!hidePromoText && <PIPPromotion promotions={promotions} fixFontSize={fixFontSize} />}
      <PIPPrice product={product} fixFontSize={fixFontSize} hidePercentSavings={hidePercentSavings} />
    </View>
  )
}

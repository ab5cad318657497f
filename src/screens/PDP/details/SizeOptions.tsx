import { use } from 'react'
import { StyleSheet, View } from 'react-native'
import { Link } from '@/components/Link'
import { Text } from '@/components/Text'
import { SizeOptionSelector } from '@/features/product/options'
import { translate } from '@/i18n'
import { ScreenName } from '@/navigation/names'
import { useAppNavigation } from '@/navigation/useAppNavigation'
import { ProductOptionsContext } from '@/store/productOptions'
import { selectCustomerId } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import { spacing } from '@/theme/layout'
import type { ProductOption, ProductRecord } from '@/types'
import { FitPredictor } from './FitPredictor'
import { sizeChartJavaScript } from './sizeChartJavaScript'
import { sizeChartOf } from './sizeChartOf'

/** Everything about the size: advice, chart, choice and how many may be taken. */
export function SizeOptions() {
  const { product, sizeOption, selectedOptions, orderLimit, productQtyInCart } = use(ProductOptionsContext)
  const userId = useAppSelector(selectCustomerId)
  if (!product || !sizeOption) return null
  return (
    <View style={$sizeOptions.container}>
      <FitPredictor
        product={product}
        sizeOption={sizeOption}
        selectedOptions={selectedOptions}
        userId={userId}
      />
      <SizeHeading product={product} sizeOption={sizeOption} />
      <SizeOptionSelector />
      {!!orderLimit && productQtyInCart >= orderLimit && (
        <Text type="bodySm" center tx="pdp.itemLimit" txOptions={{ count: orderLimit }} />
      )}
    </View>
  )
}

function SizeHeading({ product, sizeOption }: { product: ProductRecord; sizeOption: ProductOption }) {
  const chart = sizeChartOf(product, sizeOption)
  const { push } = useAppNavigation()
  const openChart = () =>
    push(ScreenName.WebView, {
      uri: chart,
      title: translate('pdp.sizeGuide'),
      injectedScript: sizeChartJavaScript,
    })
  return (
    <View style={$sizeOptions.heading}>
      <Text type="bodyMedium" style={$sizeOptions.title}>
        {`${translate('pdp.size')} `}
        <Text secondary text={`(${sizeOption.name})`} />
      </Text>
      {chart && <Link titleTx="pdp.sizeGuide" underline allowFontScaling={false} onPress={openChart} />}
    </View>
  )
}

const $sizeOptions = StyleSheet.create({
  container: { gap: spacing.small },
  heading: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: 16 },
  title: { flexShrink: 1 },
})

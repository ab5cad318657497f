import { StyleSheet } from 'react-native'
import { Icon } from '@/components/Icon'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { showModal } from '@/navigation/modals'
import { ModalName } from '@/navigation/names'
import { spacing } from '@/theme/layout'
import type { ProductOption, ProductRecord, SelectedOption } from '@/types'
import { noop } from '@/utils/async'
import { determineLinkText } from './determineLinkText'
import { useFitPredictor } from './useFitPredictor'

type Props = {
  product: ProductRecord
  sizeOption: ProductOption
  selectedOptions: Record<string, SelectedOption>
  userId?: string
}

/** Advice on the size to take, and the way to more of it. */
export function FitPredictor({ product, sizeOption, selectedOptions, userId }: Props) {
  const result = useFitPredictor(product, sizeOption, selectedOptions, userId)
  if (!result?.product?.supported || !result.webview) return null

  const { prediction, webview } = result
  const [lead, link] = determineLinkText(prediction)
  const openAdvice = () => showModal(ModalName.WebView, { uri: webview.url }).catch(noop)
  return (
    <Touchable hitSlop="auto" onPress={openAdvice} style={$fitPredictor.row}>
      <Icon icon="fitPredictor" size={20} style={$fitPredictor.icon} />
      {lead && <Text type="bodySmSemiBold" uppercase text={lead} />}
      <Text type="bodySm" underline allowFontScaling={false} text={link} />
      {prediction?.type === 'size' && <Text type="bodySmSemiBold" text={prediction.size} />}
    </Touchable>
  )
}

const $fitPredictor = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: spacing.tiny },
  icon: { width: 20, marginRight: spacing.tiny },
})

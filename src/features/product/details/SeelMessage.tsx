import { useState } from 'react'
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Icon } from '@/components/Icon'
import { ModalComponent } from '@/components/ModalComponent'
import { Text } from '@/components/Text'
import { translate } from '@/i18n'
import { payVendors } from '@/theme/generated/pictures'
import { spacing } from '@/theme/layout'
import type { ProductRecord } from '@/types'
import { useFontScaledImageSize } from '@/utils/imageSize'

type Props = { products: Pick<ProductRecord, 'shipping'>[]; containerStyle?: StyleProp<ViewStyle> }

/** Says that the right to return what is final sale can be bought at checkout. */
export function SeelMessage({ products, containerStyle }: Props) {
  const [isOpen, setIsOpen] = useState(false)
  const logoSize = useFontScaledImageSize(payVendors.seel)
  if (products.every(({ shipping }) => shipping?.returnable)) return null
  return (
    <View style={[$seelMessage.row, containerStyle]}>
      <Icon icon="shield" />
      <Text type="bodySm" style={$seelMessage.text}>
        {translate('pdp.seelMessage')}
        <Image source={payVendors.seel} style={[logoSize, $seelMessage.logo]} />{' '}
        <Icon
          icon="info"
          accessibilityLabel={translate('a11y.ui.viewMoreInfo', { topic: translate('pdp.returns') })}
          onPress={() => setIsOpen(true)}
          containerStyle={$seelMessage.info}
        />
      </Text>
      <ModalComponent
        visible={isOpen}
        height={160}
        canDragToDismiss
        withRoundCorners
        onRequestClose={() => setIsOpen(false)}
      >
        <Text center tx="pdp.seelTooltip" style={$seelMessage.explanation} />
      </ModalComponent>
    </View>
  )
}

const $seelMessage = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.extraSmall, marginTop: spacing.medium },
  text: { flexShrink: 1, lineHeight: 20 },
  // Pictures stand on the line of the text; these have room below their shapes.
  logo: { marginBottom: -2 },
  info: { top: 3 },
  explanation: { margin: spacing.medium },
})
